import type { PageForm } from '../pageForm/form';
import { sharedSelectors } from '../pageForm/selectors';
import { STATE_KEY } from './reducer';

type Store = Parameters<typeof formValues>[0];
type Messages = PageForm['formErrors']['email'];

export const { formErrors, formValues, touched, isValid } = sharedSelectors(STATE_KEY);

export const descriptionFieldValue = (state: Store): string | undefined =>
  formValues(state).description?.value;
export const emailFieldValue = (state: Store): string | undefined => formValues(state).email?.value;
export const descriptionFieldErrors = (state: Store): Messages => formErrors(state).description;
export const emailFieldErrors = (state: Store): Messages => formErrors(state).email;

/** The last check has found nothing wrong in what it looked at, which may be one field. */
export const readyToSend = (state: Store): boolean =>
  touched(state) && Object.keys(formErrors(state)).length === 0;
