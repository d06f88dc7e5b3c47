import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import type { EtherDetails } from '../history/record';
import { addBalances } from '../personalBalances/actions';
import { UPDATE_TRANSACTIONS_SUCCESS, type updateTransactionsSuccess } from '../readings/actions';
import { takeEvery } from '../shared/supervisor';
import { getAddress } from '../wallets/selectors';
import { setNewTransfers } from './actions';
import { byIcoLogsTokenExtractor, byTransferSignature, withIds } from './extraction';
import { allTransfers, byTransaction } from './selectors';

/** Looks through the Ethereum transactions of every reading for tokens that came or went. */
export default function* historyTokens(): SagaGenerator<void> {
  yield* takeEvery(UPDATE_TRANSACTIONS_SUCCESS, onUpdateTransactions);
}

export function* onUpdateTransactions({
  payload: { transactions },
}: ReturnType<typeof updateTransactionsSuccess>): SagaGenerator<void> {
  const owner = yield* select(getAddress(ETHEREUM));
  // A reading brings the transactions of one blockchain.
  if (!owner || transactions[0]?.blockchain !== ETHEREUM) return;
  const read = yield* select(byTransaction);
  const unread = transactions
    .map(({ raw }) => raw as EtherDetails)
    .filter(({ transaction }) => !Object.hasOwn(read, transaction.hash));

  const transfers = byTransferSignature(unread, owner);
  const tokens = new Set(transfers.map(({ token }) => token));
  const candidates = byIcoLogsTokenExtractor(unread, owner).filter((contract) => !tokens.has(contract));
  if (tokens.size > 0) yield* put(addBalances(0, ETHEREUM, [...tokens]));
  if (candidates.length > 0) yield* put(addBalances(0, ETHEREUM, candidates));
  if (transfers.length > 0) yield* put(setNewTransfers(withIds(transfers, yield* select(allTransfers))));
}
