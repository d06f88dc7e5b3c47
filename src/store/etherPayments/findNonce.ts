import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { isLost, isTransfer } from '../history/record';
import { allTransactions } from '../history/selectors';
import { getAddress } from '../wallets/selectors';

/** The nonce for the wallet's next Ethereum transaction. Fails when the network does not answer. */
export function* findNonce(): SagaGenerator<number> {
  const [nonce] = yield* findNonces(1);
  return nonce as number;
}

/**
 * The nonces for a series of transactions, in the order in which they will be sent.
 *
 * @example
 * const nonces = yield* findNonces(calls.length);
 * const transactions = calls.map((call, index) => ({ ...call, nonce: nonces[index] }));
 */
export function* findNonces(count: number): SagaGenerator<readonly number[]> {
  const owner = (yield* select(getAddress(ETHEREUM))) ?? '';
  const next = yield* call(ethNetwork.getNonce, owner);
  const own = Object.values(yield* select(allTransactions)).filter(
    (record) => isTransfer(record, owner) && !isLost(record),
  );
  const held = new Set(own.map(({ transaction }) => transaction.nonce));
  const free: number[] = [];
  for (let nonce = next; free.length < count; nonce += 1) if (!held.has(nonce)) free.push(nonce);
  return free;
}
