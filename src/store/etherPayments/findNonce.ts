import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { getAddress } from '../wallets/selectors';
import { findNonceHolders } from './nonceHolders';

/**
 * The nonce of the wallet's next Ethereum transaction, which must then leave through `signAndSend`: only so is the nonce
 * known as taken. Fails when the network does not answer. A single transaction gets its nonce from `prepareToSend`.
 */
export function* findNonce(): SagaGenerator<number> {
  const [nonce] = yield* findNonces(1);
  return nonce as number;
}

/**
 * The nonces of a series of transactions, in the order in which the network is to execute them.
 *
 * @example
 * const nonces = yield* findNonces(calls.length);
 * const series = calls.map((call, index) => ({ ...call, nonce: nonces[index] }));
 */
export function* findNonces(count: number): SagaGenerator<readonly number[]> {
  const owner = (yield* select(getAddress(ETHEREUM))) ?? '';
  const next = yield* call(ethNetwork.getNonce, owner);
  const taken = new Set((yield* findNonceHolders()).map(({ nonce }) => nonce));
  const free: number[] = [];
  for (let nonce = next; free.length < count; nonce += 1) if (!taken.has(nonce)) free.push(nonce);
  return free;
}
