import { get } from '~/lib/path';
import { now } from '~/native/clock';
import { randomUUID } from '~/native/random';
import { type AppReady, appReady, rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';

export const STATE_KEY = 'support';

/** `runAt` in Unix seconds, and the same time for human eyes. */
export type MigrationRecord = Readonly<
  Record<string, { readonly runAt: number; readonly runAtFormatted: string }>
>;

export type SupportState = {
  /** The first page is set: from now on the state is written to the device. */
  readonly ready: boolean;
  /** Newest first; `timestamp` in milliseconds. The oldest installations noted bare versions. */
  readonly appVersionHistory: readonly (string | { readonly version: string; readonly timestamp: number })[];
  readonly appVersion: string;
  /** Names this installation, for as long as it lasts. */
  readonly instanceId: string;
  readonly migrations: MigrationRecord;
};

export const INITIAL_STATE: SupportState = {
  ready: false,
  appVersionHistory: [],
  appVersion: '0.0.0',
  instanceId: randomUUID(),
  migrations: {},
};

export default buildReducerForActions(INITIAL_STATE, {
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [appReady.type]: (state, { payload }: AppReady) => {
    const version = payload.appVersion.current;
    const isKnown = state.appVersionHistory.some((entry) => get(entry, 'version', entry) === version);
    if (isKnown && state.ready && state.appVersion === version) return state;
    return {
      ...state,
      ready: true,
      appVersion: version,
      appVersionHistory: isKnown
        ? state.appVersionHistory
        : [{ version, timestamp: now() }, ...state.appVersionHistory],
    };
  },
});
