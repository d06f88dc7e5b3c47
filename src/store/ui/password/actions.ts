/*
 * Makes the payload-free actions of the password input; typing again clears the error flag that
 * the reducer beside it keeps.
 */
import { decorateActionsWithType } from '../../shared/actions';

export const { updatePassword, invalidPasswordError } = decorateActionsWithType({
  /** The user types again. */
  updatePassword: () => ({ type: 'UI/WIDGET/PASSWORD/TYPE', payload: {} }) as const,
  invalidPasswordError: () => ({ type: 'UI/WIDGET/PASSWORD/INVALID', payload: {} }) as const,
});
