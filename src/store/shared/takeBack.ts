import { isPlainRecord } from '~/lib/equality';
import { get } from '~/lib/path';
import type { AppVersions, Rehydrate } from '../core/actions';

/**
 * What a slice does with the stored state: its initial state, with every stored field laid over it that is of the same
 * kind as the initial one. A slice that takes back less, or something else, says so with `choose`.
 *
 * @example
 * buildReducerForActions(INITIAL_STATE, {
 *   [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
 *   [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ seenDialogs = [] }) => ({ seenDialogs })),
 * });
 */
export const takeBack =
  <State extends object>(
    stateKey: string,
    initialState: State,
    choose: (stored: Partial<State>, appVersion: AppVersions) => Partial<State> = (stored) => stored,
  ) =>
  (_state: State, { payload }: Rehydrate): State => {
    try {
      const stored = readFields(get(payload.state, stateKey), initialState);
      return { ...initialState, ...choose(stored, payload.appVersion) };
    } catch (error) {
      console.error(error);
      return initialState;
    }
  };

/** A field that some version wrote as something else could stop the application at every start. */
function readFields<State extends object>(stored: unknown, initialState: State): Partial<State> {
  if (!isPlainRecord(stored)) return {};
  const initial = initialState as Readonly<Record<string, unknown>>;
  return Object.fromEntries(
    Object.entries(stored).filter(([name, value]) => isOfKind(initial[name], value)),
  ) as Partial<State>;
}

/** Some versions wrote a list for a record whose keys are numbers, which reads the same. */
const isOfKind = (initial: unknown, value: unknown): boolean =>
  initial === undefined ||
  (typeof value === typeof initial && value !== null && (Array.isArray(value) || !Array.isArray(initial)));
