import { put, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { getUnixTimestamp } from '~/native/clock';
import { createEthTransaction, type SentTransaction } from '~/wallet/ethereumTransaction';
import { setTransactions } from '../readings/actions';
import { supervised } from '../shared/supervisor';
import { getAddress, getLatestBlock } from '../wallets/selectors';

/**
 * Shows a transaction that was just sent, long before the network tells of it. Whatever goes wrong here, the transaction
 * is on its way, so that nothing is thrown.
 */
export const showSent = supervised(function* (tx: SentTransaction) {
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
