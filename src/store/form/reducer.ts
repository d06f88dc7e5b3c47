import { buildReducerForActions } from '../shared/reducer';
import { CHANGE, type Change, DROP, REFUSE, type Refuse } from './actions';
import type { ContactErrors, ContactValues } from './contactForm';

export const STATE_KEY = 'form';

/** The contact that is being edited. A page that covers the form takes nothing of it away. */
export type FormState = {
  /** What has been entered, over what the contact has. */
  readonly changes: ContactValues;
  /** The user wanted to save, and could not: every field may tell what is wrong with it. */
  readonly isRefused: boolean;
  readonly submitErrors: ContactErrors;
};
export const INITIAL_STATE: FormState = { changes: {}, isRefused: false, submitErrors: {} };

/** Nothing of it outlives the run of the application. */
export default buildReducerForActions(INITIAL_STATE, {
  [CHANGE]: (state, { payload: { field, value } }: Change) => ({
    ...state,
    changes: { ...state.changes, [field]: value },
    submitErrors: {},
  }),
  [REFUSE]: (state, { payload: { errors } }: Refuse) => ({ ...state, isRefused: true, submitErrors: errors }),
  [DROP]: () => INITIAL_STATE,
});
