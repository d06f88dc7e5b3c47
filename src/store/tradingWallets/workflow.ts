import { call, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import { translate } from '~/translations';
import { WRONG_PASSWORD } from '~/wallet/errorCodes';
import { extractTradingWalletAddress } from '~/wallet/tradingWalletAddress';
import { APP_READY } from '../core/actions';
import { signAndSend } from '../etherPayments/signAndSend';
import { type EtherRecord, isConfirmed, isLost } from '../history/record';
import { detailsFor } from '../history/selectors';
import { UPDATE_TRANSACTIONS_SUCCESS } from '../historyBtc/actions';
import { addSnackbar, showDialog } from '../notifications/actions';
import { noteTaken } from '../outbox/actions';
import { UPDATE_CONFIG_SUCCESS } from '../remoteConfig/actions';
import { takeEvery, takeLatest } from '../shared/supervisor';
import { requirePassword } from '../vault/requirePassword';
import { NEW_BLOCK, type newBlock, WALLET_REPLACED } from '../wallets/actions';
import { getActiveAccount } from '../wallets/selectors';
import {
  type ContractKey,
  generateTradingWalletFailure,
  generateTradingWalletSuccess,
  UPDATE_INTENTS,
  UPDATE_TRADING_WALLET_REQUEST,
  updateTradingWalletFailure,
  type updateTradingWalletRequest,
  updateTradingWalletSuccess,
  updateTradingWalletTxConfirmed,
  updateTradingWalletTxFailed,
} from './actions';
import { getExchangeInfo, getTradingWalletLogicInfo, restoreTradingWallet } from './contracts';
import { activationTransactionHash, tradingWalletAddress, updateTradingWalletTransaction } from './selectors';

/** Finds the trading wallet, knows its contracts and upgrades them. */
export default function* tradingWallets(): SagaGenerator<void> {
  yield* takeEvery(NEW_BLOCK, untilReplaced(onNewBlock));
  yield* takeLatest(APP_READY, untilReplaced(getTradingWalletLogicInfo));
  yield* takeLatest(UPDATE_CONFIG_SUCCESS, untilReplaced(getExchangeInfo));
  yield* takeEvery(APP_READY, () => watchUpdate('logic'));
  yield* takeEvery(APP_READY, () => watchUpdate('exchange'));
  yield* takeEvery(UPDATE_TRADING_WALLET_REQUEST, updateTradingWallet);
  yield* takeEvery(noteTaken.type, untilReplaced(followUpdate));
  yield* takeEvery(UPDATE_TRANSACTIONS_SUCCESS, untilReplaced(checkForTradingWalletActivation));
}

/** What is under way for the former wallet would write into the new one. */
const untilReplaced = <Values extends unknown[]>(work: (...values: Values) => SagaGenerator<void>) =>
  function* (...values: Values): SagaGenerator<void> {
    yield* race({ done: call(work, ...values), replaced: take(WALLET_REPLACED) });
  };

function* onNewBlock({ payload }: ReturnType<typeof newBlock>): SagaGenerator<void> {
  if (payload.blockchain === ETHEREUM && !(yield* select(tradingWalletAddress)))
    yield* restoreTradingWallet();
}

/** The transaction that makes the trading wallet tells its address, once it is in a block. */
function* checkForTradingWalletActivation(): SagaGenerator<void> {
  const hash = yield* select(activationTransactionHash);
  if (!hash || (yield* select(tradingWalletAddress))) return;
  const account = yield* select(getActiveAccount);
  const record = yield* select(detailsFor(hash));
  if (hasFailed(record)) {
    yield* put(generateTradingWalletFailure(account));
    return;
  }
  const wallet = extractTradingWalletAddress(record);
  if (!wallet) return;
  yield* put(generateTradingWalletSuccess(account, wallet));
  yield* getExchangeInfo();
  yield* getTradingWalletLogicInfo();
}

/** Sends an upgrade. Whoever asked for it hears as soon as it is on its way. */
function* updateTradingWallet({ payload, meta }: ReturnType<typeof updateTradingWalletRequest>) {
  const { key, transaction, password } = payload;
  const account = yield* select(getActiveAccount);
  try {
    yield* requirePassword(password);
    const { hash } = yield* signAndSend(transaction, password, { intent: UPDATE_INTENTS[key] });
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
      yield* put(addSnackbar(translate(`exchange.trading_wallet_${key}_update.snackbar_success`)));
      // A still newer contract may have appeared meanwhile.
      yield* key === 'logic' ? getTradingWalletLogicInfo() : getExchangeInfo();
      return;
    }
  }
});

const hasFailed = (record: EtherRecord | undefined): boolean =>
  isLost(record) || record?.transactionReceipt?.status === 0;
