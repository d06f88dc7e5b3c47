/*
 * Keeps under `app`, the key that both actions carry, the accepted versions and the latest one. An
 * acceptance writes both, news of a version only `latest`. No case handles a reset, so what was
 * agreed to outlives it.
 */
import { set } from '~/lib/path';
import { now } from '~/native/clock';
import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { ACCEPT_TOS, type acceptAppToS, SET_LATEST_VERSION, type setLatestVersion } from './actions';

export const STATE_KEY = 'termsOfService';

/** A record of what the user agreed to, and when. It only grows. */
export type TermsOfServiceState = {
  readonly app: {
    /** By version; the time as "2026-12-19T15:28:41.123Z". */
    readonly accepted?: Readonly<Record<string, { readonly accepted_time: string }>>;
    readonly latest?: string;
  };
};
export const INITIAL_STATE: TermsOfServiceState = { app: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [ACCEPT_TOS]: (state, { payload: { key, version } }: ReturnType<typeof acceptAppToS>) => {
    const acceptance = { accepted_time: new Date(now()).toISOString() };
    // The path is a list, so that '2.1' stays one key and is not read as two steps. Accepting a
    // version again replaces its time.
    return set(set(state, [key, 'accepted', version], acceptance), [key, 'latest'], version);
  },
  [SET_LATEST_VERSION]: (state, { payload: { key, version } }: ReturnType<typeof setLatestVersion>) =>
    set(state, [key, 'latest'], version),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
});
