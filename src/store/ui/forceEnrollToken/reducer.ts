/*
 * Holds the one-field form for a token's address. Typing stores the text, and the errors change
 * only when the form is validated, a lookup finds no token or the page is cleaned up.
 */
import { isAddress } from '~/lib/ethereumAddress';
import { setIfChanged } from '~/lib/path';
import { buildReducerForActions } from '../../shared/reducer';
import type { PageForm } from '../pageForm/form';
import { formErrors } from '../pageForm/reducer';
import { change, cleanup, saveError, validate } from './actions';

export const STATE_KEY = 'forceEnrollToken';

/** The address of the token's contract. */
export const INITIAL_STATE: PageForm = {
  formData: { touched: false, fields: { address: {} } },
  formErrors: { address: undefined },
};

export default buildReducerForActions(INITIAL_STATE, {
  [cleanup.type]: () => INITIAL_STATE,
  // The inner call stores the text and the outer one marks its result as touched, so one action
  // changes both. Existing errors are left alone.
  [change.type]: (state, { payload }: ReturnType<typeof change>) =>
    setIfChanged(
      setIfChanged(state, 'formData.fields.address.value', payload.value),
      'formData.touched',
      true,
    ),
  [validate.type]: (state) => {
    // A valid address yields an empty record, which stands for a form without errors.
    const error = findError(state.formData.fields.address?.value);
    return formErrors(state, error ? { address: [error] } : {});
  },
  [saveError.type]: (state) => formErrors(state, { address: ['Address is not a token'] }),
});

function findError(address: string | undefined): string | undefined {
  // An empty text counts as missing, like one never entered, and does not reach the format check.
  if (!address) return 'Missing address';
  return isAddress(address) ? undefined : 'Invalid address';
}
