export const NAMESPACE = 'TERMS_OF_SERVICE';

export const ACCEPT_TOS = `${NAMESPACE}/ACCEPT_TOS`;
/** The user agrees to a version of the application's terms. */
export const acceptAppToS = (version: string) =>
  ({ type: ACCEPT_TOS, payload: { key: 'app', version } }) as const;

export const SET_LATEST_VERSION = `${NAMESPACE}/SET_LATEST_VERSION`;
export const setLatestVersion = (version: string) =>
  ({ type: SET_LATEST_VERSION, payload: { key: 'app', version } }) as const;
