/*
 * Reads the restore page's error from its place under ui.pages.
 */
import type { RestorePhraseState, STATE_KEY } from './reducer';

type Store = { readonly ui: { readonly pages: { readonly [STATE_KEY]: RestorePhraseState } } };

export const error = (state: Store): string | undefined => state.ui.pages.restorePhrase.error;
