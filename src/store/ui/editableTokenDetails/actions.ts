import type { Asset } from '~/lib/asset';

export const SAVE = 'UI/TOKEN_DETAIL/SAVE';
/** Keeps what the user says about a token that nobody else vouches for. */
export const save = (token: Asset) => ({ type: SAVE, payload: { token } }) as const;
