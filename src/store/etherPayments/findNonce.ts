import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { answerOrCode } from '~/wallet/ethereumAdapter';
import { isTransfer } from '../history/record';
import { allTransactions } from '../history/selectors';
import { readAgain } from '../historyBtc/refreshes';
import { chooseNonce, type NonceChoice } from '../outbox/nonces';
import { isGivenUp } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import { getAddress } from '../wallets/selectors';

/**
 * The nonce of the wallet's next Ethereum transaction. Fails with an error code when nobody can tell.
 *
 * @param purpose From `purposeOf`, of what must not be paid twice.
 */
export function* findNonce(purpose?: string): SagaGenerator<NonceChoice> {
  // What has arrived after all keeps its nonce.
  if ((yield* select(getNotesOf(ETHEREUM))).some(isGivenUp)) yield* readAgain(ETHEREUM);
  const owner = yield* select(getAddress(ETHEREUM));
  const counted = yield* call(() => answerOrCode(ethNetwork.getNonce(owner ?? '')));
  // A gateway may not have heard yet of what is in a block.
  let next = counted;
  for (const record of Object.values(yield* select(allTransactions)))
    if (record.transactionReceipt && isTransfer(record, owner))
      next = Math.max(next, (record.transaction.nonce ?? 0) + 1);
  return chooseNonce(yield* select(getNotesOf(ETHEREUM)), next, purpose);
}
