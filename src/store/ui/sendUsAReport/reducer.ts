/*
 * Keeps the report form's fields and what is wrong with them. Changes go through the common form
 * reducer. A check judges the values in the action's payload and not those in the state, so
 * whoever dispatches validate must pass the current ones.
 */
import { overlay } from '~/lib/path';
import { email } from '~/lib/validators';
import type { TranslationKey } from '~/translations';
import { buildReducerForActions } from '../../shared/reducer';
import { EMPTY_FIELD, type Fields, type FormErrors, type PageForm } from '../pageForm/form';
import { change as changeField, formErrors } from '../pageForm/reducer';
import { change, type ReportField, validate } from './actions';

export const STATE_KEY = 'sendUsAReport';

/** What the user wants to tell the support. It stays until the application starts anew. */
export const INITIAL_STATE: PageForm = {
  formData: { touched: false, fields: { description: EMPTY_FIELD, email: EMPTY_FIELD } },
  formErrors: { description: undefined, email: undefined },
  validated: false,
};

export default buildReducerForActions(INITIAL_STATE, {
  [change.type]: changeField,
  /** A field that is not checked now loses what was wrong with it. */
  [validate.type]: (state, { payload }: ReturnType<typeof validate>) =>
    overlay(formErrors(state, findErrors(payload.formValues, payload.fieldName)), { validated: true }),
});

function findErrors({ description, email: address }: Fields, fieldName?: ReportField): FormErrors {
  // Only a failed check adds a key. readyToSend counts keys, so even an undefined entry would keep
  // the form from being ready.
  const errors: Partial<Record<ReportField, readonly TranslationKey[]>> = {};
  if (fieldName !== 'email' && !description?.value)
    errors.description = ['send_us_a_report.missing_description'];
  // A truthy answer of the validator means that the address is refused; an empty address is
  // refused without asking it.
  if (fieldName !== 'description' && (!address?.value || email(address.value)))
    errors.email = ['send_us_a_report.invalid_email'];
  return errors;
}
