/*
 * Turns the path strings of one slice into functions that read the whole state through `get`. Each
 * entry passes through `toSelector`, which decides by its kind, and then `mark`, whose symbol lets
 * a later `initSelectors` call recognise the result and reuse it.
 */
import { get } from '~/lib/path';

type State = unknown;
export type Selector = (state: State) => unknown;
type Entry = string | Selector | ((...values: never[]) => string);

const MARK = Symbol('selector');

type SelectorsOf<Entries> = {
  [Name in keyof Entries]: Entries[Name] extends string
    ? Selector
    : Entries[Name] extends (...values: infer Values) => string
      ? (...values: Values) => Selector
      : Entries[Name];
};

/**
 * Turns paths below one slice into selectors, and functions that build such a path into selector factories.
 *
 * @example
 * const { byId } = initSelectors({ byId: (id: string) => `byId.${id}` }, 'historyTokens');
 * byId('7')(state);
 */
export function initSelectors<Entries extends Record<string, Entry>>(
  entries: Entries,
  nodeName: string,
): SelectorsOf<Entries> {
  const selectors = Object.entries(entries).map(([name, entry]) => [
    name,
    mark(toSelector(name, entry, nodeName)),
  ]);
  return Object.fromEntries(selectors);
}

function toSelector(name: string, entry: Entry, nodeName: string): unknown {
  const read = (path: string) => (state: State) => get(state, `${nodeName}.${path}`);
  if (typeof entry === 'string') return read(entry);
  if (typeof entry !== 'function') throw new Error(`Invalid selector ${name}`);
  // This has to come before the last line, which takes any function for a path builder. A marked
  // selector would otherwise be called for a path instead of being kept. Factories carry the mark,
  // but the selectors they return do not.
  if (MARK in entry) return entry;
  return (...values: never[]) => read((entry as (...values: never[]) => string)(...values));
}

const mark = (selector: unknown): unknown =>
  MARK in (selector as object) ? selector : Object.defineProperty(selector as object, MARK, { value: true });
