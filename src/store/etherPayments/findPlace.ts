import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM } from '~/lib/asset';
import { answerOrCode } from '~/wallet/ethereumAdapter';
import { isTransfer } from '../history/record';
import { allTransactions } from '../history/selectors';
import { readAgain } from '../historyBtc/refreshes';
import { isGivenUp } from '../outbox/note';
import { findPlaces, type Place } from '../outbox/places';
import { getNotesOf } from '../outbox/selectors';
import { getAddress } from '../wallets/selectors';

/** Where the wallet's next Ethereum transaction belongs. Fails with an error code when nobody can tell. */
export function* findPlace(): SagaGenerator<Place> {
  // What has arrived after all keeps its nonce.
  if ((yield* select(getNotesOf(ETHEREUM))).some(isGivenUp)) yield* readAgain(ETHEREUM);
  const owner = yield* select(getAddress(ETHEREUM));
  const counted = yield* call(() => answerOrCode(ethNetwork.getNonce(owner ?? '')));
  // A gateway may not have heard yet of what is in a block.
  let next = counted;
  for (const record of Object.values(yield* select(allTransactions)))
    if (record.transactionReceipt && isTransfer(record, owner))
      next = Math.max(next, (record.transaction.nonce ?? 0) + 1);
  const [place] = findPlaces(yield* select(getNotesOf(ETHEREUM)), next, 1);
  return place as Place;
}
