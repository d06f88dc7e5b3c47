import { isPlainRecord } from '~/lib/equality';
import { get } from '~/lib/path';
import type { AppVersions, Rehydrate } from '../core/actions';

/**
 * What a slice does with the stored state: its initial state, with every stored field laid over it. A slice that takes
 * back less, or something else, says so with `choose`.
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
      const stored = get(payload.state, stateKey);
      return {
        ...initialState,
        ...choose((isPlainRecord(stored) ? stored : {}) as Partial<State>, payload.appVersion),
      };
    } catch (error) {
      console.error(error);
      return initialState;
    }
  };
