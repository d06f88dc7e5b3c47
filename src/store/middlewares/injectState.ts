/*
 * Swaps the state inside the rehydrate action before the reducers see it, provided that
 * INJECTED_JSON_STATE is set. Other actions pass on as the same object. The injected JSON is
 * copied by deepMap, while readLeaf restores the numbers that JSON holds as text.
 */
import type { Middleware } from 'redux';
import { BigNumber } from '~/lib/bigNumber';
import { type Rehydrate, rehydrate } from '../core/actions';

type Leaf = (leaf: unknown, key: string, parent: object) => unknown;
type Injected = { readonly INJECTED_JSON_STATE?: object };

/** While developing, a state that the page defines takes the place of the stored one. */
export const injectState: Middleware = () => (next) => (action) => {
  const { INJECTED_JSON_STATE } = globalThis as Injected;
  const { type, payload, meta } = action as Rehydrate & { meta?: { logs?: readonly string[] } };
  if (INJECTED_JSON_STATE === undefined || type !== rehydrate.type) return next(action);
  return next({
    type,
    payload: { ...payload, state: deepMap(INJECTED_JSON_STATE, readLeaf) },
    meta: { ...meta, logs: [...(meta?.logs ?? []), 'state injected by middleware'] },
  });
};

/**
 * '123' becomes a BigNumber; '12a', '-5' and '1.5' stay text.
 */
const readLeaf: Leaf = (leaf) =>
  typeof leaf === 'string' && /^\d+$/.test(leaf) ? new BigNumber(leaf) : leaf;

/** The same records and lists, each value in them replaced. */
export const deepMap = (object: object, replace: Leaf): object => {
  // To typeof null is an object too, so it is sorted out here and goes to replace as a leaf.
  const map = (value: unknown, key: string) =>
    typeof value === 'object' && value !== null ? deepMap(value, replace) : replace(value, key, object);
  return Array.isArray(object)
    ? object.map((value, index) => map(value, String(index)))
    : Object.fromEntries(Object.entries(object).map(([key, value]) => [key, map(value, key)]));
};
