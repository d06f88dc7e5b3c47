import { curry } from './curry';
import * as path from './path';

/**
 * The path operations with the target last. Given fewer arguments than it takes, each waits for the rest, so that
 * updates of one state can be written as a list and applied one after the other.
 *
 * @example
 * compose(set('accounts.0.address', address), merge('flags', { ready: true }))(state);
 */

export type Update = <T>(target: T) => T;

type WithValue = {
  (
    path: path.Path,
  ): {
    (value: unknown): Update;
    <T>(value: unknown, target: T): T;
  };
  (path: path.Path, value: unknown): Update;
  <T>(path: path.Path, value: unknown, target: T): T;
};

type WithoutValue = {
  (path: path.Path): Update;
  <T>(path: path.Path, target: T): T;
};

type Reading = {
  (path: path.Path): (otherwise: unknown) => <V = unknown>(target: unknown) => V;
  (path: path.Path, otherwise: unknown): <V = unknown>(target: unknown) => V;
  <V = unknown>(path: path.Path, otherwise: unknown, target: unknown): V;
};

const withValue = (operation: (target: never, path: path.Path, value: never) => unknown): WithValue =>
  curry(3, (place, value, target) =>
    operation(target as never, place as path.Path, value as never),
  ) as WithValue;

export const get = curry(3, (place, otherwise, target) =>
  path.get(target, place as path.Path, otherwise),
) as Reading;

export const set = withValue(path.set);
export const merge = withValue(path.merge);
export const setIfChanged = withValue(path.setIfChanged);
export const deepSetIfChanged = withValue(path.deepSetIfChanged);
export const push = withValue(path.push);
export const pushAll = withValue(path.pushAll);
export const assign = withValue(path.assign);
export const addToSet = withValue(path.addToSet);
export const setIfEmpty = withValue(path.setIfEmpty);

export const remove = curry(2, (place, target) =>
  path.immutableDelete(target, place as path.Path),
) as WithoutValue;

/** One update made of several, applied from the first to the last. */
export const compose =
  (...updates: readonly Update[]): Update =>
  (target) =>
    updates.reduce((state, update) => update(state), target);
