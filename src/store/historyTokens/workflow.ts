/*
 * Feeds the token balances and the transfer history from each Ethereum reading. Contracts that
 * have moved tokens of the wallet are added as tokens, and those that merely name it are added
 * unless they are known to be something else. As that knowledge may come late, empty balances are
 * cleared again whenever it can have grown.
 */
import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { APP_READY } from '../core/actions';
import type { EtherDetails } from '../history/record';
import { addBalances, dropEmpty } from '../personalBalances/actions';
import { UPDATE_TRANSACTIONS_SUCCESS, type updateTransactionsSuccess } from '../readings/actions';
import { UPDATE_CONFIG } from '../remoteConfig/actions';
import { takeEvery } from '../shared/supervisor';
import { GENERATE_TRADING_WALLET_SUCCESS } from '../tradingWallets/actions';
import { getAddress } from '../wallets/selectors';
import { setNewTransfers } from './actions';
import { byIcoLogsTokenExtractor, byTransferSignature, withIds } from './extraction';
import { getNoTokens } from './noTokens';
import { allTransfers, byTransaction } from './selectors';

/** Looks through the Ethereum transactions of every reading for tokens that came or went. */
export default function* historyTokens(): SagaGenerator<void> {
  yield* takeEvery(UPDATE_TRANSACTIONS_SUCCESS, onUpdateTransactions);
  // Logs may be read before it is known whose they are, and earlier versions took every contract for a token.
  yield* takeEvery([APP_READY, UPDATE_CONFIG, GENERATE_TRADING_WALLET_SUCCESS], function* () {
    yield* put(dropEmpty(0, ETHEREUM, yield* select(getNoTokens)));
  });
}

export function* onUpdateTransactions({
  payload: { transactions },
}: ReturnType<typeof updateTransactionsSuccess>): SagaGenerator<void> {
  // An empty reading ends here too, as it has no first transaction.
  const owner = yield* select(getAddress(ETHEREUM));
  // A reading brings the transactions of one blockchain.
  if (!owner || transactions[0]?.blockchain !== ETHEREUM) return;
  // Holds only transactions in which transfers were found; the others are looked through again
  // whenever a reading brings them.
  const read = yield* select(byTransaction);
  const unread = transactions
    .map(({ raw }) => raw as EtherDetails)
    .filter(({ transaction }) => !Object.hasOwn(read, transaction.hash));

  const transfers = byTransferSignature(unread, owner);
  const tokens = new Set(transfers.map(({ token }) => token));
  // Does not know this reading's transfers yet, which is why `tokens` is checked as well.
  const noTokens = yield* select(getNoTokens);
  const candidates = byIcoLogsTokenExtractor(unread, owner).filter(
    (contract) => !tokens.has(contract) && !noTokens.includes(contract.toLowerCase()),
  );
  if (tokens.size > 0) yield* put(addBalances(0, ETHEREUM, [...tokens]));
  if (candidates.length > 0) yield* put(addBalances(0, ETHEREUM, candidates));
  // The ids are chosen against the transfers stored by now, so a new one does not replace an old
  // one.
  if (transfers.length > 0) yield* put(setNewTransfers(withIds(transfers, yield* select(allTransfers))));
}
