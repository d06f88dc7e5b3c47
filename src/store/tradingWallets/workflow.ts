import { call, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import { translate } from '~/translations';
import { WRONG_PASSWORD } from '~/wallet/errorCodes';
import { APP_READY } from '../core/actions';
import { type EtherRecord, isConfirmed, isLost } from '../history/record';
import { detailsFor } from '../history/selectors';
import { addSnackbar, closeDialog, showDialog } from '../notifications/actions';
import { noteTaken } from '../outbox/actions';
import { isUnderWay } from '../outbox/note';
import { signAndSend } from '../payments/signAndSend';
import { UPDATE_TRANSACTIONS_SUCCESS } from '../readings/actions';
import { UPDATE_CONFIG_SUCCESS } from '../remoteConfig/actions';
import { getExchangeAddress } from '../remoteConfig/selectors';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { requirePassword } from '../vault/requirePassword';
import { NEW_BLOCK, type newBlock, WALLET_REPLACED } from '../wallets/actions';
import { getActiveAccount } from '../wallets/selectors';
import {
  type ContractKey,
  GENERATE_TRADING_WALLET_SUCCESS,
  UPDATE_INTENTS,
  UPDATE_TRADING_WALLET_REQUEST,
  updateTradingWalletFailure,
  type updateTradingWalletRequest,
  updateTradingWalletSuccess,
  updateTradingWalletTxConfirmed,
  updateTradingWalletTxFailed,
} from './actions';
import { getExchangeInfo, getTradingWalletLogicInfo } from './contracts';
import { findTradingWallet } from './find';
import {
  activationTransactionHash,
  getActivations,
  tradingWalletAddress,
  updateTradingWalletTransaction,
} from './selectors';
import { isPendingUpdateShowing } from './updateDialogs';

/** Finds the trading wallet, knows its contracts and upgrades them. */
export default function* tradingWallets(): SagaGenerator<void> {
  yield* takeEvery(NEW_BLOCK, untilReplaced(onNewBlock));
  yield* takeLatest(APP_READY, untilReplaced(getTradingWalletLogicInfo));
  yield* takeLatest(UPDATE_CONFIG_SUCCESS, untilReplaced(getExchangeInfo));
  yield* takeEvery(APP_READY, () => watchUpdate('logic'));
  yield* takeEvery(APP_READY, () => watchUpdate('exchange'));
  yield* takeEvery(UPDATE_TRADING_WALLET_REQUEST, updateTradingWallet);
  yield* takeEvery(noteTaken.type, untilReplaced(followUpdate));
  yield* takeEvery(UPDATE_TRANSACTIONS_SUCCESS, untilReplaced(followActivation));
  yield* takeLatest(GENERATE_TRADING_WALLET_SUCCESS, untilReplaced(learnContracts));
}

/** What is under way for the former wallet would write into the new one. */
const untilReplaced = <Values extends unknown[]>(work: (...values: Values) => SagaGenerator<void>) =>
  function* (...values: Values): SagaGenerator<void> {
    yield* race({ done: call(work, ...values), replaced: take(WALLET_REPLACED) });
  };

/**
 * Finds a trading wallet that was made elsewhere, or before a restore. Who has just made one is asked after with each block: the
 * chain may take an activation back, and somebody else's may then get the same address.
 */
function* onNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  if (payload.blockchain !== ETHEREUM || !(yield* select(getExchangeAddress))) return;
  const isSettled = (yield* select(tradingWalletAddress)) && (yield* select(getActivations)).length === 0;
  if (!isSettled) yield* findTradingWallet();
}

/** Whoever waits for the trading wallet hears of it as soon as its activation has ended. */
function* followActivation(): SagaGenerator<void> {
  const hash = yield* select(activationTransactionHash);
  const note = (yield* select(getActivations)).find((note) => note.hash === hash);
  if (hash && !(note && isUnderWay(note))) yield* findTradingWallet();
}

function* learnContracts(): SagaGenerator<void> {
  yield* getExchangeInfo();
  yield* getTradingWalletLogicInfo();
}

/** Sends an upgrade. Whoever asked for it hears as soon as it is on its way. */
function* updateTradingWallet({ payload, meta }: ReturnType<typeof updateTradingWalletRequest>) {
  const { key, transaction, password } = payload;
  const account = yield* select(getActiveAccount);
  try {
    const passwordKey = yield* requirePassword(password);
    const { hash } = yield* signAndSend(transaction, passwordKey, { intent: UPDATE_INTENTS[key] });
    yield* put(updateTradingWalletSuccess(key, account, hash, meta.thunk));
  } catch (error) {
    const message = messageOf(error);
    const told = message === WRONG_PASSWORD ? error : message;
    yield* put(updateTradingWalletFailure(key, account, told, meta.thunk));
  }
}

/** The network may have taken an upgrade of which the application has not heard any more. */
function* followUpdate({ payload: { note } }: ReturnType<typeof noteTaken>): SagaGenerator<void> {
  const key = (['logic', 'exchange'] as const).find((key) => UPDATE_INTENTS[key] === note.intent);
  if (!key || (yield* select(updateTradingWalletTransaction(key))) === note.hash) return;
  yield* put(updateTradingWalletSuccess(key, yield* select(getActiveAccount), note.hash));
  yield* watchUpdate(key);
}

/** Waits for the end of an upgrade, over restarts too, and tells the user of it. */
const watchUpdate = untilReplaced(function* (key: ContractKey): SagaGenerator<void> {
  const account = yield* select(getActiveAccount);
  const hash = yield* select(updateTradingWalletTransaction(key));
  if (!hash) return;
  while (true) {
    yield* take(UPDATE_TRANSACTIONS_SUCCESS);
    const record = yield* select(detailsFor(hash));
    // A rejected transaction is in a block too.
    if (hasFailed(record)) {
      yield* put(updateTradingWalletTxFailed(key, account));
      yield* put(
        showDialog({
          variant: 'danger',
          title: translate(`exchange.trading_wallet_${key}_update.dialog_fail_title`),
          text: translate(`exchange.trading_wallet_${key}_update.dialog_fail_message`),
          primaryButton: { text: translate('shared.ok') },
        }),
      );
      return;
    }
    if (isConfirmed(record)) {
      yield* put(updateTradingWalletTxConfirmed(key, account));
      if (yield* select(isPendingUpdateShowing(key))) yield* put(closeDialog());
      yield* put(addSnackbar(translate(`exchange.trading_wallet_${key}_update.snackbar_success`)));
      // A still newer contract may have appeared meanwhile.
      yield* key === 'logic' ? getTradingWalletLogicInfo() : getExchangeInfo();
      return;
    }
  }
});

const hasFailed = (record: EtherRecord | undefined): boolean =>
  isLost(record) || record?.transactionReceipt?.status === 0;
