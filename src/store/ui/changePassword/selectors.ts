/*
 * Reads what the check of the old password found from the page's state.
 */
import type { ChangePasswordState, STATE_KEY } from './reducer';

type Store = { readonly ui: { readonly pages: { readonly [STATE_KEY]: ChangePasswordState } } };

export const error = (state: Store): string | undefined => state.ui.pages.changePassword.error;
/**
 * `undefined` means that there is no result yet, and must not count as valid.
 */
export const oldPasswordIsValid = (state: Store): boolean => error(state) === '';
