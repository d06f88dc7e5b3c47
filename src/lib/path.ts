import { isEqual, isPlainRecord, type PlainRecord } from './equality';

/**
 * Reads and writes nested state without changing it in place: what a write does not touch is shared with the old
 * state, and a write that changes nothing gives the old state back, so that comparing references is enough to see a
 * change.
 *
 * A path is text, its keys joined by "." ("accounts.0.address" or "accounts[0].address"; "\." keeps a dot inside a key), or
 * a list of keys, which is the safe form for keys that come from outside. "$end" is the last element of a list.
 */
export type Path = string | readonly string[];

type Container = PlainRecord | unknown[];

export function get<V = unknown>(target: unknown, path: Path, otherwise?: V): V {
  let value = target;
  for (const key of keysOf(path)) {
    const place = placeIn(value, key);
    if (!isContainer(value) || !Object.hasOwn(value, place)) return otherwise as V;
    value = (value as PlainRecord)[place];
  }
  return (value === undefined ? otherwise : value) as V;
}

export const set = <T>(target: T, path: Path, value: unknown): T => write(target, keysOf(path), value) as T;

/** Joins lists, overlays records, fills what is empty, and leaves anything else alone. */
export function merge<T>(target: T, path: Path, value: unknown): T {
  const current = get(target, path);
  if (Array.isArray(current)) return set(target, path, current.concat(value));
  if (isPlainRecord(current)) return set(target, path, { ...current, ...(value as PlainRecord) });
  return current === null || current === undefined ? set(target, path, value) : target;
}

/** Removes a key or a list's element; a path that leads nowhere gives the target itself. */
export const immutableDelete = <T>(target: T, path: Path): T => remove(target, keysOf(path)) as T;

export const push = <T>(target: T, path: Path, value: unknown): T =>
  set(target, path, [...get<unknown[]>(target, path, []), value]);

/** Appends what the list does not hold yet. */
export const pushAll = <T>(target: T, path: Path, values: readonly unknown[]): T =>
  set(target, path, [...new Set([...get<unknown[]>(target, path, []), ...values])]);

export const setIfChanged = <T>(target: T, path: Path, value: unknown): T =>
  isEqual(get(target, path), value) ? target : set(target, path, value);

/** Makes the record at the path equal to `value`, key by key, so that unchanged branches stay the same objects. */
export function deepSetIfChanged<T>(target: T, path: Path, value: unknown): T {
  const old = get(target, path);
  const next = follow(old, value);
  return next === old ? target : set(target, path, next);
}

/** Overlays the record at the path, unless it equals `value` as a whole. */
export const assign = <T>(target: T, path: Path, value: PlainRecord): T => {
  const current = get<PlainRecord | undefined>(target, path);
  return isEqual(current, value) ? target : set(target, path, { ...current, ...value });
};

export const addToSet = <T>(target: T, path: Path, value: unknown): T =>
  get<unknown[]>(target, path, []).includes(value) ? target : push(target, path, value);

export const setIfEmpty = <T>(target: T, path: Path, value: unknown): T =>
  get(target, path) ? target : set(target, path, value);

export const overlay = <T extends object>(target: T, fields: Partial<T>): T =>
  Object.entries(fields).every(([key, value]) => isEqual(target[key as keyof T], value))
    ? target
    : { ...target, ...fields };

export function deepFreeze<T>(value: T): T {
  if (isContainer(value) && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(deepFreeze);
  }
  return value;
}

const isContainer = (value: unknown): value is Container => Array.isArray(value) || isPlainRecord(value);

const keysOf = (path: Path): readonly string[] =>
  typeof path !== 'string'
    ? path
    : path
        .replace(/\[(\d+)\]/g, '.$1')
        .replaceAll('\\.', '\0')
        .split('.')
        .map((key) => key.replaceAll('\0', '.'));

const placeIn = (container: unknown, key: string): string =>
  key === '$end' && Array.isArray(container) ? String(Math.max(container.length - 1, 0)) : key;

/** Copies what lies along the keys and puts the value at their end. */
function write(target: unknown, keys: readonly string[], value: unknown): unknown {
  const [key, ...rest] = keys;
  if (key === undefined) return value;
  // Assigning this one would exchange the copy's prototype instead of storing a value.
  if (key === '__proto__') return target;
  const container: Container = isContainer(target) ? target : {};
  const place = Array.isArray(container) ? indexIn(container, key) : key;
  const old = Object.hasOwn(container, place) ? (container as PlainRecord)[place] : undefined;
  const copy = (Array.isArray(container) ? [...container] : { ...container }) as PlainRecord;
  copy[place] = write(old, rest, value);
  return copy;
}

function remove(target: unknown, keys: readonly string[]): unknown {
  const [key, ...rest] = keys;
  if (key === undefined || !isContainer(target)) return target;
  const place = Array.isArray(target) ? indexIn(target, key) : key;
  if (!Object.hasOwn(target, place)) return target;
  if (rest.length > 0) {
    const old = (target as PlainRecord)[place];
    const value = remove(old, rest);
    return value === old ? target : write(target, [place], value);
  }
  if (Array.isArray(target)) return target.filter((_, index) => index !== Number(place));
  const { [key]: _, ...others } = target;
  return others;
}

function indexIn(list: readonly unknown[], key: string): string {
  const index = placeIn(list, key);
  if (!/^\d+$/.test(index)) throw new Error(`A list has no element "${key}".`);
  return index;
}

/** The old record where it equals the new one, else a copy with the new one's keys in the old order. */
function follow(old: unknown, value: unknown): unknown {
  if (!isPlainRecord(old) || !isPlainRecord(value)) return isEqual(old, value) ? old : value;
  const kept = Object.keys(old).filter((key) => Object.hasOwn(value, key));
  const added = Object.keys(value).filter((key) => !Object.hasOwn(old, key) && key !== '__proto__');
  const next = Object.fromEntries([...kept, ...added].map((key) => [key, follow(old[key], value[key])]));
  const unchanged =
    added.length === 0 &&
    kept.length === Object.keys(old).length &&
    kept.every((key) => next[key] === old[key]);
  return unchanged ? old : next;
}
