import type { RemoteConfig } from './settings';

export const NAMESPACE = 'REMOTE_CONFIG';

export const UPDATE_CONFIG = `${NAMESPACE}/UPDATE_CONFIG`;
/** Takes values whose signatures have been checked. */
export const updateConfig = (config: RemoteConfig) => ({ type: UPDATE_CONFIG, payload: config }) as const;

export const UPDATE_CONFIG_SUCCESS = `${UPDATE_CONFIG}/SUCCESS`;
/** All values of a published document have been looked at, whatever came of it. */
export const remoteConfigUpdateSuccess = () => ({ type: UPDATE_CONFIG_SUCCESS, payload: {} }) as const;

export const UPDATE_CONFIG_FAILURE = `${UPDATE_CONFIG}/FAILURE`;
export const remoteConfigUpdateFailure = (error: unknown) =>
  ({ type: UPDATE_CONFIG_FAILURE, payload: error, error: true }) as const;
