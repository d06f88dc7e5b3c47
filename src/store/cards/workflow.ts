/*
 * Sets up the upgrade watcher and three listeners, then returns while they go on running. A wallet
 * that has been initialised starts the following of the hosted cards collection, whose deliveries
 * become updateInfo actions. The two request actions each go to a worker of their own, paired with
 * the failure action that answers an error.
 */
import { fork, type SagaGenerator } from 'typed-redux-saga';
import { answerAll } from '../shared/answer';
import { documentsOf, follow } from '../shared/follow';
import type { Services } from '../shared/services';
import { supervised, takeLatest } from '../shared/supervisor';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import {
  FIND_UPGRADE_REQUEST,
  findUpgradeFailure,
  GET_PREORDER_CARD_INFO_REQUEST,
  getPreOrderCardInfoFailure,
  updateInfo,
} from './actions';
import { answerFindUpgrade } from './findUpgrade';
import { fetchPreOrderCard } from './preOrder';
import { readProgramme } from './records';
import { watchUpgrades } from './upgrade';

/** Keeps the card programme and the user's card, and tells how an upgrade ended. */
export default function* cards({ hostedBackend }: Services): SagaGenerator<void> {
  yield* fork(supervised(watchUpgrades));
  yield* takeLatest(INIT_WALLET_SUCCESS, function* watchProgramme() {
    // With no document, at(-1) gives undefined and readProgramme reads an empty object. An error
    // ends this run after the log, and the next INIT_WALLET_SUCCESS starts another.
    try {
      // The programme is one document, whatever its id.
      yield* follow(hostedBackend.collection('cards'), (documents) =>
        updateInfo(readProgramme(documentsOf(documents).at(-1)?.[1] ?? {})),
      );
    } catch (error) {
      console.warn('Cards watcher error', error);
    }
  });
  yield* takeLatest(GET_PREORDER_CARD_INFO_REQUEST, answerAll(getPreOrderCardInfoFailure, fetchPreOrderCard));
  yield* takeLatest(FIND_UPGRADE_REQUEST, answerAll(findUpgradeFailure, answerFindUpgrade));
}
