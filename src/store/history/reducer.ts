/*
 * Holds the known Ethereum transactions by hash, together with a log of how their status changed.
 * News from the network goes through update, which merges it into the stored record and then
 * judges the status. Handlers that concern stored records only go through evaluate, which picks
 * some of them and changes those. Both paths hand over to updateEntries and set a status through
 * the helpers of the status module, so that field and log change together. Time and block height
 * come with the payload; no clock is read here.
 */
import { ETHEREUM } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import { setIfChanged } from '~/lib/path';
import type { Transaction } from '~/wallet/transaction';
import { rehydrate, reset } from '../core/actions';
import { noteGivenUp, noteTaken } from '../outbox/actions';
import {
  SET_TRANSACTION_RATE,
  SET_TRANSACTIONS,
  setLostTransactions,
  type setTransactions,
  UPDATE_TRANSACTIONS_SUCCESS,
  updateStatuses,
  type updateTransactionsSuccess,
} from '../readings/actions';
import { setRate, takeBackHistory, updateEntries } from '../shared/historyEntries';
import { buildReducerForActions } from '../shared/reducer';
import { WALLET_REPLACED } from '../wallets/actions';
import type { EtherDetails, EtherRecord, EtherRecords, EtherStatus } from './record';
import { immutableSetNewStatus, setStatus } from './status';

export const STATE_KEY = 'history';

export type HistoryState = {
  /** By transaction hash, in the order in which they became known. */
  readonly byId: EtherRecords;
  /** By address. Nobody writes it today. */
  readonly lastRefresh: Readonly<Record<string, unknown>>;
};

export const INITIAL_STATE: HistoryState = { byId: {}, lastRefresh: {} };

/**
 * As a function declaration, update can be named here, above its own code. The constants evaluate
 * and move do not exist yet when this call runs, so they may be used only inside the bodies of
 * handlers.
 */
export default buildReducerForActions(INITIAL_STATE, {
  [SET_TRANSACTIONS]: update,
  [UPDATE_TRANSACTIONS_SUCCESS]: update,
  // Takes records that the answer lacks out of their block. With afterBlock 100, a confirmed one
  // in block 120 loses its receipt and block time, while one in block 90 stays. Without a receipt
  // the age decides: pending until LOST_AFTER has passed since the first sight, then lost.
  [setLostTransactions.type]: (state, { payload }: ReturnType<typeof setLostTransactions>) => {
    const { address, afterBlock, currentTime } = payload;
    const known = new Set(payload.knownTransactionsHashes);
    const isGone = ({ transaction, transactionReceipt, status }: EtherRecord): boolean =>
      !known.has(transaction.hash) &&
      // A deep one stays, and an answer may have forgotten it.
      (status === 'pending' || status === 'confirmed') &&
      (transaction.from === address || transaction.to === address) &&
      (status === 'pending' || (transactionReceipt?.blockNumber ?? 0) >= afterBlock);
    return evaluate(state, isGone, (record) =>
      immutableSetNewStatus(setDetails(record, { transaction: record.transaction }), undefined, currentTime),
    );
  },
  // Judges in the order of certainty: a given fate, then a rival with the same nonce, then depth
  // or age. A fate also reaches stable and lost records, which are otherwise left out.
  [updateStatuses.type]: (state, { payload }: ReturnType<typeof updateStatuses>) => {
    const { currentTime, latestBlockNumber, fates } = payload;
    return evaluate(
      state,
      ({ transaction, status }) =>
        status === 'pending' || status === 'confirmed' || Object.hasOwn(fates, transaction.hash),
      (record) => {
        const fate = lookUp(fates, record.transaction.hash);
        // The receipt and block time go too, or the next update by depth would contradict the
        // fate.
        if (fate)
          return setStatus(setDetails(record, { transaction: record.transaction }), fate, currentTime);
        // If nonce 7 of the same sender already has a receipt, another pending 7 is lost at once,
        // without waiting for LOST_AFTER.
        return isReplaced(record, state)
          ? setStatus(record, 'lost', currentTime)
          : immutableSetNewStatus(record, latestBlockNumber, currentTime);
      },
    );
  },
  // What is not expected any more may come back: nobody can take it from all nodes.
  [noteGivenUp.type]: (state, action: ReturnType<typeof noteGivenUp>) =>
    move(state, action, 'pending', 'lost'),
  [noteTaken.type]: (state, action: ReturnType<typeof noteTaken>) => move(state, action, 'lost', 'pending'),
  [SET_TRANSACTION_RATE]: setRate,
  [WALLET_REPLACED]: () => INITIAL_STATE,
  [rehydrate.type]: takeBackHistory(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
});

const evaluate = (
  state: HistoryState,
  isMeant: (record: EtherRecord) => boolean,
  change: (record: EtherRecord) => EtherRecord,
): HistoryState =>
  updateEntries(
    state,
    Object.values(state.byId).filter(isMeant),
    ({ transaction }) => transaction.hash,
    (_, record) => change(record),
  );

/**
 * The check of the old status makes a repeated or late action harmless: a note given up after its
 * transaction was confirmed leaves the record as it is.
 */
const move = (
  state: HistoryState,
  { payload: { note, currentTime } }: ReturnType<typeof noteGivenUp | typeof noteTaken>,
  from: EtherStatus,
  to: EtherStatus,
): HistoryState =>
  evaluate(
    state,
    ({ transaction, status }) => transaction.hash === note.hash && status === from,
    (record) => setStatus(record, to, currentTime),
  );

/** Of the transactions in which a sender uses the same nonce, one gets into a block. */
const isReplaced = ({ transaction: { from, nonce }, status }: EtherRecord, { byId }: HistoryState): boolean =>
  status === 'pending' &&
  nonce !== undefined &&
  Object.values(byId).some(
    ({ transaction, transactionReceipt }) =>
      transactionReceipt && transaction.nonce === nonce && transaction.from === from,
  );

type Update = ReturnType<typeof setTransactions | typeof updateTransactionsSuccess>;

/**
 * A new record gets currentTime as its first sight; a known one keeps its own, since its age is
 * counted from there. Without a receipt even a confirmed record falls back to pending.
 */
function update(state: HistoryState, { payload }: Update): HistoryState {
  const { transactions, currentTime, latestBlockNumber } = payload;
  return updateEntries(state, transactions, hashOf, (record: EtherRecord | undefined, transaction) => {
    const details = detailsOf(transaction);
    const updated = record
      ? setDetails(record, details)
      : { ...details, network: ETHEREUM as typeof ETHEREUM, firstSeenTimestamp: currentTime };
    // A receipt outweighs an earlier "lost", because getTxStatus looks at the receipt first.
    if (details.transactionReceipt) return immutableSetNewStatus(updated, latestBlockNumber, currentTime);
    // The notes may know better than the clock whether it is lost.
    return setStatus(updated, record?.status === 'lost' ? 'lost' : 'pending', currentTime);
  });
}

/** What the network does not tell any more is gone; what it repeats stays the same object. */
const setDetails = (record: EtherRecord, details: EtherDetails): EtherRecord =>
  (['transaction', 'transactionReceipt', 'blockTimestamp'] as const).reduce(
    (current, field) => setIfChanged(current, [field], details[field]),
    record,
  );

/**
 * Other blockchains have no key here and are passed over silently; an Ethereum transaction without
 * a hash is logged as well.
 */
function hashOf(transaction: Transaction): string | undefined {
  if (transaction.blockchain !== ETHEREUM) return undefined;
  const { hash } = detailsOf(transaction).transaction ?? {};
  if (!hash) console.error('Invalid transaction data', transaction.raw);
  return hash;
}

/** The service may write the time of a block as text, the record has it as a number. */
const detailsOf = ({ raw, blockTimestamp }: Transaction): EtherDetails => ({
  ...(raw as EtherDetails),
  blockTimestamp,
});
