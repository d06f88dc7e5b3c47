/*
 * Reads the installation's id and app version, each "" as long as the state has no support slice.
 */
import type { STATE_KEY, SupportState } from './reducer';

type Store = { readonly [STATE_KEY]?: SupportState };

export const getInstanceId = (state: Store): string => state.support?.instanceId || '';
export const getAppVersion = (state: Store): string => state.support?.appVersion || '';
