/*
 * Hands out the form's state object itself, not a copy.
 */
import type { FormState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]: FormState };

export const getContactForm = (state: Store): FormState => state.form;
