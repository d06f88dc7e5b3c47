/*
 * Selectors of the shared interface state, all made by one curried reader. While ui or shared is
 * absent from the store, each of them gives undefined instead of throwing.
 */
import type { SharedState } from './shared';

type Store = { readonly ui?: { readonly shared?: SharedState } };

const read =
  <Field extends keyof SharedState>(field: Field) =>
  (state: Store): SharedState[Field] | undefined =>
    state.ui?.shared?.[field];

export const lockedAt = read('lockedAt');
export const dateInfo = read('dateInfo');
export const locale = read('locale');
export const appVersion = read('appVersion');
export const foreground = read('foreground');
export const isDeviceRooted = read('isDeviceRooted');
export const isLoading = read('loading');
