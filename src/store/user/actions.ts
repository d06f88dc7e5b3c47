/*
 * Names and builds the actions about the user of the hosted backend. Plain actions report who is
 * signed in and what the user's document holds; three request triples cover login, logout and
 * anonymous login, and tell how an attempt ended.
 */
import type { HostedUser } from '~/api/hosted/face';
import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'USER';

export const UPDATE_AUTH = `${NAMESPACE}/UPDATE_AUTH`;
/**
 * Built from the key above, which gives 'USER/UPDATE_AUTH/SUCCESS'. The reducer uses this constant
 * as its key.
 */
export const UPDATE_AUTH_SUCCESS = `${UPDATE_AUTH}/SUCCESS`;
export const UPDATE_AUTH_FAILURE = `${UPDATE_AUTH}/FAILURE`;
export const UPDATE_USER_DATA = `${NAMESPACE}/UPDATE_USER_DATA`;

/** The hosted backend reports who is signed in. Whatever follows its collections starts now. */
export const updateAuthSuccess = (authData?: Partial<HostedUser>) =>
  ({ type: UPDATE_AUTH_SUCCESS, payload: { authData } }) as const;
/**
 * The error itself is the payload, marked by `error: true`, and not wrapped in an object as the
 * user is above.
 */
export const updateAuthFailure = (error: unknown) =>
  ({ type: UPDATE_AUTH_FAILURE, payload: error, error: true }) as const;
/**
 * The fields replace the stored ones as a whole; without an argument the reducer empties them.
 */
export const updateUserData = (userData?: Readonly<Record<string, unknown>>) =>
  ({ type: UPDATE_USER_DATA, payload: { userData } }) as const;

// Their successes carry no user: who is signed in is always told by the actions above.

export const {
  key: LOGIN,
  REQUEST: LOGIN_REQUEST,
  SUCCESS: LOGIN_SUCCESS,
  FAILURE: LOGIN_FAILURE,
  request: loginRequest,
  success: loginSuccess,
  failure: loginFailure,
} = requestTriple('newer', NAMESPACE, 'LOGIN', {
  request: (email: string, password: string) => ({ email, password }),
});

/**
 * Nothing describes a payload here, so the request is made without arguments.
 */
export const {
  key: LOGOUT,
  REQUEST: LOGOUT_REQUEST,
  SUCCESS: LOGOUT_SUCCESS,
  FAILURE: LOGOUT_FAILURE,
  request: logoutRequest,
  success: logoutSuccess,
  failure: logoutFailure,
} = requestTriple('newer', NAMESPACE, 'LOGOUT');

export const {
  key: ANONYMOUS_LOGIN,
  REQUEST: ANONYMOUS_LOGIN_REQUEST,
  SUCCESS: ANONYMOUS_LOGIN_SUCCESS,
  FAILURE: ANONYMOUS_LOGIN_FAILURE,
  request: anonymousLoginRequest,
  success: anonymousLoginSuccess,
  failure: anonymousLoginFailure,
} = requestTriple('newer', NAMESPACE, 'ANONYMOUS_LOGIN');
