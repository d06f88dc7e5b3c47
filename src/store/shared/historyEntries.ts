import { lookUp } from '~/lib/ownKey';
import { setIfChanged } from '~/lib/path';
import type { setTransactionRate } from '../readings/actions';
import { takeBack } from './takeBack';

/**
 * What the histories of Ether and of the coins do alike: both keep one entry for each transaction, under its id.
 */

type Entries<Entry> = Readonly<Record<string, Entry>>;
type History = { readonly byId: Entries<{ readonly transaction: object }> };

/**
 * Renews the entries that some records belong to, one record after the other, and copies the table once: a first unlock
 * may bring thousands. `update` gives back the entry itself when the record says nothing new; if none does, the whole
 * state stays the same object.
 */
export function updateEntries<Entry, State extends { readonly byId: Entries<Entry> }, Item>(
  state: State & { readonly byId: Entries<Entry> },
  items: readonly Item[],
  /** Records without an id are passed over. */
  idOf: (item: Item) => string | undefined,
  update: (entry: Entry | undefined, item: Item) => Entry,
): State {
  const updated = new Map<string, Entry>();
  for (const item of items) {
    const id = idOf(item);
    if (!id) continue;
    const entry = updated.get(id) ?? lookUp(state.byId, id);
    const next = update(entry, item);
    if (next !== entry) updated.set(id, next);
  }
  return updated.size === 0 ? state : { ...state, byId: { ...state.byId, ...Object.fromEntries(updated) } };
}

/** Keeps what a transaction's asset was worth. Each history knows its own transactions, and ignores all others. */
export const setRate = <State extends History>(
  state: State,
  { payload }: ReturnType<typeof setTransactionRate>,
): State => {
  const { transactionId, currencySymbol, currencyValue } = payload;
  const path = ['byId', transactionId, 'currencyRates', currencySymbol];
  return lookUp(state.byId, transactionId) ? setIfChanged(state, path, currencyValue) : state;
};

/** Earlier versions also kept rates of transactions that they did not know. No list can show such an entry. */
export const takeBackHistory = <State extends History>(stateKey: string, initialState: State) =>
  takeBack(stateKey, initialState, ({ byId = {}, ...others }) => ({
    ...(others as Partial<State>),
    byId: Object.fromEntries(Object.entries(byId).filter(([, entry]) => entry.transaction)),
  }));
