import { type Asset, ETHEREUM } from '~/lib/asset';
import { keepLatest } from '~/lib/keepLatest';
import { detailsFor as coinDetailsFor } from '../historyBtc/selectors';
import { detailsFor } from './selectors';

/** `date` in Unix seconds. */
export type StatusLogEntry = { readonly state: string; readonly date: number };

type Store = Parameters<ReturnType<typeof detailsFor>>[0] & Parameters<ReturnType<typeof coinDetailsFor>>[0];
type Changes = readonly { readonly current: string; readonly timestamp: number }[];

/** The states that a transaction has been in, the newest first. */
export const toStatusLog = keepLatest((changes: Changes): readonly StatusLogEntry[] =>
  changes
    .map(({ current, timestamp }) => ({ state: current, date: timestamp }))
    .sort((first, second) => second.date - first.date),
);

/** What is known of each change of a transaction's status, in the order in which it became known. */
export const getStatusChanges =
  ({ blockchain }: Pick<Asset, 'blockchain'>, transactionId: string) =>
  (state: Store): Changes =>
    (blockchain === ETHEREUM ? detailsFor : coinDetailsFor)(transactionId)(state)?.statusChanges ?? NONE;

/** When a transaction first got into a block; an empty record when it never did. A token transfer has the id of its transaction. */
export const getFirstConfirmation =
  (asset: Pick<Asset, 'blockchain'>, transactionId: string) =>
  (state: Store): StatusLogEntry | { readonly [Field in keyof StatusLogEntry]?: undefined } =>
    findFirstConfirmation(getStatusChanges(asset, transactionId)(state)) ?? NOTHING;

const findFirstConfirmation = keepLatest((changes: Changes): StatusLogEntry | undefined => {
  const confirmations = toStatusLog(changes).filter(({ state }) => state === 'confirmed');
  return confirmations.find(({ date }) => date === confirmations.at(-1)?.date);
});

const NONE: Changes = [];
const NOTHING = {};
