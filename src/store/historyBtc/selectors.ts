/*
 * Turns the stored transactions into list rows and finds a single history entry by its hash. The
 * list depends on both the stored entries and the contacts, so a change of either makes it anew:
 * the transactions are taken out of their entries, sorted, and each joined with the contact name
 * of its other side. The direction decides the sign, the address and the name alike, so a row
 * cannot mix the two sides.
 */
import { createSelector } from 'reselect';
import { withSign } from '~/lib/amount';
import type { Blockchain } from '~/lib/asset';
import type { BigNumber } from '~/lib/bigNumber';
import { keepLatest } from '~/lib/keepLatest';
import { lookUp } from '~/lib/ownKey';
import type { TransactionStatus } from '~/wallet/transaction';
import { type Contacts, findContactName } from '../addressBook/contact';
import { allContacts } from '../addressBook/selectors';
import type { CoinHistoryEntry, HistoryBtcState, STATE_KEY, StoredTransaction } from './reducer';

type Store = { readonly [STATE_KEY]: HistoryBtcState } & Parameters<typeof allContacts>[0];

/** A Bitcoin or Litecoin transaction as the lists show it. */
export type CoinRow = {
  readonly id: string;
  readonly type: Blockchain;
  readonly blockchain: Blockchain;
  /** Its status may move in any way. */
  readonly invalid: false;
  readonly isRejected: false;
  readonly status: TransactionStatus;
  /** The wallet paid. */
  readonly isTransfer: boolean;
  /** In whole units, with a minus sign when the wallet paid. */
  readonly formattedValue: string;
  /** In base units, without a sign. */
  readonly value: BigNumber;
  /** The other side. */
  readonly address: string;
  readonly contactName?: string;
  readonly unitLabel: string;
  /**
   * Links the two amounts: with 8 decimals a `value` of 150000000 is 1.5 whole units.
   */
  readonly unitDecimals: number;
  /** Unix seconds. */
  readonly timestamp?: number;
  readonly multipleRecipients: boolean;
};

export const detailsFor =
  (txHash: string) =>
  (state: Store): CoinHistoryEntry | undefined =>
    lookUp(state.historyBtc.byId, txHash);

/** The newest first. */
export const getOrderedTransactions = createSelector(
  [(state: Store) => state.historyBtc.byId, allContacts],
  (byId, contacts): readonly CoinRow[] =>
    getSortedTransactions(byId).map((transaction) => toRow(transaction, contacts)),
);

/**
 * `map` has made a new array, so sorting in place leaves the state alone. A transaction without a
 * time counts as 0 and goes last: times of 200, none and 300 come out as 300, 200, none.
 */
const getSortedTransactions = (byId: HistoryBtcState['byId']): readonly StoredTransaction[] =>
  Object.values(byId)
    .map(({ transaction }) => transaction)
    .sort((first, second) => (second.timestamp ?? 0) - (first.timestamp ?? 0));

const isTransfer = ({ direction }: StoredTransaction): boolean => direction === 'out';

/**
 * Any direction but 'out' counts as incoming, and the sender is then the other side.
 */
const getCounterpartAddress = (transaction: StoredTransaction): string =>
  isTransfer(transaction) ? transaction.to : transaction.from;

const toRow = keepLatest(
  (transaction: StoredTransaction, contacts: Contacts): CoinRow => ({
    id: transaction.id!,
    type: transaction.blockchain,
    blockchain: transaction.blockchain,
    invalid: false,
    isRejected: false,
    status: transaction.status,
    isTransfer: isTransfer(transaction),
    formattedValue: withSign(transaction.amount.pretty, isTransfer(transaction)),
    value: transaction.amount.value,
    address: getCounterpartAddress(transaction),
    contactName: findContactName(getCounterpartAddress(transaction), contacts),
    unitLabel: transaction.amount.asset.symbol.toLowerCase(),
    unitDecimals: transaction.amount.asset.decimals,
    timestamp: transaction.timestamp,
    multipleRecipients: transaction.multipleRecipients,
  }),
);
