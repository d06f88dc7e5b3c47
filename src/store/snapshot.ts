import { isEqual } from '~/lib/equality';
import { lookUp } from '~/lib/ownKey';
import type { StoredState } from './core/actions';
import { STATE_KEY as EXCHANGE } from './exchange/reducer';
import { newsOf, toStored } from './exchange/stored';
import { STATE_KEY as HISTORY } from './history/reducer';
import { STATE_KEY as HISTORY_BTC } from './historyBtc/reducer';
import { STATE_KEY as HISTORY_TOKENS } from './historyTokens/reducer';
import { STATE_KEY as THUNK } from './thunk/reducer';
import { STATE_KEY as WALLETS } from './wallets/reducer';

type Rule = {
  /** What is stored of the slice, if not all of it. */
  readonly toStored?: (slice: never) => unknown;
  /** What starts a write when it changes. The rest is stored along with the next one. */
  readonly newsOf: (slice: never) => unknown;
};

const RULES: Readonly<Record<string, Rule>> = {
  // Nobody takes back how the requests stood.
  [THUNK]: { newsOf: () => undefined },
  // The networks name the latest block at every start.
  [WALLETS]: {
    newsOf: (wallets) =>
      JSON.stringify(wallets, (name, value) => (name === 'latestBlock' ? undefined : value)),
  },
  [EXCHANGE]: { toStored, newsOf },
};

/** The state as it is stored: the slices under these keys, less what is not worth its place. */
export const toSnapshot = (state: StoredState, keys: readonly string[]): StoredState =>
  Object.fromEntries(
    keys.map((key) => [key, lookUp(RULES, key)?.toStored?.(state[key] as never) ?? state[key]]),
  );

/** Strangers can make these as long as they like. Every unlock reads them anew, so that a device without room does without. */
const HISTORIES: readonly string[] = [HISTORY, HISTORY_TOKENS, HISTORY_BTC];

export const withoutHistories = (keys: readonly string[]): readonly string[] =>
  keys.filter((key) => !HISTORIES.includes(key));

/** Tells whether a slice has changed in a way that is worth a write. */
export function hasNews(key: string, slice: unknown, latest: unknown): boolean {
  if (slice === latest) return false;
  const rule = lookUp(RULES, key);
  return !rule || latest === undefined || !isEqual(rule.newsOf(slice as never), rule.newsOf(latest as never));
}
