/*
 * Binds the shared form selectors to this form's state and adds those for its address field.
 */
import { selectState, sharedSelectors } from '../pageForm/selectors';
import { STATE_KEY } from './reducer';

type Store = Parameters<typeof select>[0];
const select = selectState(STATE_KEY);

export const { formErrors, touched, isValid } = sharedSelectors(STATE_KEY);
/**
 * `undefined` until something has been typed.
 */
export const addressFieldValue = (state: Store) => select(state).formData.fields.address?.value;
export const addressFieldErrors = (state: Store) => formErrors(state).address;
