import { get } from '~/lib/path';
import { decorateActionsWithType } from '../shared/actions';

/** The state as it was written to the device: each slice's part under the slice's key. */
export type StoredState = Readonly<Record<string, unknown>>;

/** The version that runs, and the one that ran before it: "0.0.0" on a device that had none. */
export type AppVersions = { readonly current: string; readonly previous: string };

export const APP_READY = 'CORE/APP_READY';

/** What marks the life of the whole store. */
export const { rehydrate, appReady, reset } = decorateActionsWithType({
  /** Hands every slice what was stored. Dispatched once, before the first page. */
  rehydrate: (state: StoredState, currentAppVersion: string) => ({
    type: 'CORE/REHYDRATE' as const,
    payload: {
      state,
      appVersion: {
        current: currentAppVersion,
        previous: get<string>(state, 'support.appVersion') || '0.0.0',
      } satisfies AppVersions,
    },
  }),
  /** The first page is set. */
  appReady: (appVersion: AppVersions) => ({ type: APP_READY, payload: { appVersion } }) as const,
  /** Returns the resettable slices to their initial state. The contacts stay unless `cleanContacts` is set. */
  reset: (cleanContacts?: boolean) => ({ type: 'CORE/RESET', payload: { cleanContacts } }) as const,
});

export type Rehydrate = ReturnType<typeof rehydrate>;
export type AppReady = ReturnType<typeof appReady>;
export type Reset = ReturnType<typeof reset>;
