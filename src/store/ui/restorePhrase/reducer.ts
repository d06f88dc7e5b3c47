/*
 * Keeps the one error of the restore page. Each formError action replaces it, and one without an
 * error clears it.
 */
import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../../shared/reducer';
import { formError } from './actions';

export const STATE_KEY = 'restorePhrase';

/** Why the last attempt failed. */
export type RestorePhraseState = { readonly error?: string };
export const INITIAL_STATE: RestorePhraseState = {};

export default buildReducerForActions(INITIAL_STATE, {
  [formError.type]: (state, { payload }: ReturnType<typeof formError>) =>
    setIfChanged(state, 'error', payload.error),
});
