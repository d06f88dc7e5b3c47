import { call, delay, put, race, type SagaGenerator, take } from 'typed-redux-saga';
import { getTransactionInfo, type TransactionInfo } from '~/api/cards';
import { translate } from '~/translations';
import { type Dialog, showDialog } from '../notifications/actions';
import { supervised } from '../shared/supervisor';
import { NEW_BLOCK, WALLET_REPLACED } from '../wallets/actions';
import {
  type ActivationType,
  START_TRANSACTION_STATUS_UPDATER,
  STOP_TRANSACTION_STATUS_UPDATER,
  type startTransactionStatusUpdater,
  stopTransactionStatusUpdater,
} from './actions';
import { refreshPreOrderCard } from './preOrder';

/** Milliseconds between two tries to look the transaction up, and how long they go on. */
const PAUSE_AFTER_FAILURE = 10_000;
const PATIENCE = 60_000;

type Start = ReturnType<typeof startTransactionStatusUpdater>;

/** Follows one transaction at a time. */
export function* watchUpgrades(): SagaGenerator<never> {
  while (true) {
    const { payload } = (yield* take(START_TRANSACTION_STATUS_UPDATER)) as Start;
    yield* race({
      ended: call(supervised(tellOutcome), payload),
      stopped: take([STOP_TRANSACTION_STATUS_UPDATER, WALLET_REPLACED]),
    });
  }
}

/** The user looks at a dialog that cannot be closed: another one has to take its place in every case. */
function* tellOutcome({ hash, activationType }: Start['payload']): SagaGenerator<void> {
  const dialogs = makeDialogs(activationType);
  const hasSucceeded = yield* waitForOutcome(hash);
  yield* refreshPreOrderCard();
  yield* put(showDialog(hasSucceeded ? dialogs.success : dialogs.failure));
  yield* put(stopTransactionStatusUpdater());
}

/** Asks at each new block of any chain. An empty answer says that nobody knows the transaction. */
function* waitForOutcome(hash: string): SagaGenerator<boolean> {
  while (true) {
    const { found } = yield* race({ found: call(lookUp, hash), isLate: delay(PATIENCE) });
    if (!found?.info) return false;
    const result = found.info.receipt?.result;
    if (result !== undefined && result !== null) return isSuccess(result);
    yield* take(NEW_BLOCK);
  }
}

/** One lost answer says nothing about the transaction. */
function* lookUp(hash: string): SagaGenerator<{ readonly info: TransactionInfo | undefined }> {
  while (true) {
    try {
      return { info: yield* call(getTransactionInfo, hash) };
    } catch (error) {
      console.warn(`The transaction ${hash} was not looked up.`, error);
      yield* delay(PAUSE_AFTER_FAILURE);
    }
  }
}

/** A node says "0x0" of a transaction that was reverted. */
const isSuccess = ({ status }: NonNullable<NonNullable<TransactionInfo['receipt']>['result']>): boolean =>
  Boolean(status) && Number(status) !== 0;

function makeDialogs(activationType: ActivationType): Readonly<Record<'success' | 'failure', Dialog>> {
  const texts = (outcome: 'success' | 'failure') => ({
    title: translate(`preorder_card_${activationType}.${outcome}.title`),
    text: translate(`preorder_card_${activationType}.${outcome}.text`),
    primaryButton: { text: translate('shared.proceed') },
  });
  return {
    success: { variant: 'success', ...texts('success') },
    failure: { variant: 'danger', icon: 'access_time', ...texts('failure') },
  };
}
