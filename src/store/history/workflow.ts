import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { getUnixTimestamp } from '~/native/clock';
import { createEthTransaction, type SentTransaction } from '~/wallet/ethereumTransaction';
import { SEND_TRANSACTION_SUCCESS, type sendTransactionSuccess } from '../etherPayments/actions';
import { setTransactions } from '../historyBtc/actions';
import { supervised, takeEvery } from '../shared/supervisor';
import { getAddress, getLatestBlock } from '../wallets/selectors';

export default function* history(): SagaGenerator<void> {
  yield* takeEvery(SEND_TRANSACTION_SUCCESS, (action: ReturnType<typeof sendTransactionSuccess>) =>
    onSendTransactionSuccess(action),
  );
}

type Sent = { readonly payload: { readonly tx: SentTransaction } };

/**
 * Shows a transaction that was just sent, long before the network tells of it. Whatever goes wrong here, the transaction
 * is on its way, so that nothing is thrown. What leaves through `signAndSend` has been here already.
 */
export const onSendTransactionSuccess = supervised(function* ({ payload: { tx } }: Sent) {
  if (!tx.hash) {
    console.error('Invalid transaction', tx);
    return;
  }
  const owner = (yield* select(getAddress(ETHEREUM))) ?? '';
  const latestBlock = yield* select(getLatestBlock(ETHEREUM));
  // As the network will write it.
  const [from, to] = [tx.from.toLowerCase(), tx.to?.toLowerCase()];
  const sent = createEthTransaction(
    { transaction: { ...tx, from, to, value: toBigNumber(tx.value) } },
    owner,
  );
  yield* put(setTransactions([sent], getUnixTimestamp(), latestBlock?.id));
});
