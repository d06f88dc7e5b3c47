/*
 * Takes the password prompt from opening to closing. A password given for checking comes back from
 * the workflow as validated, which closes the prompt, or is answered by the payments' error, which
 * leaves it as it is.
 */
import { decorateActionsWithType } from '../../shared/actions';

/** The password prompt of the older pages. */
export const { openPasswordModal, closePasswordModal, validatePassword, passwordValidated } =
  decorateActionsWithType({
    openPasswordModal: () => ({ type: 'UI/WIDGET/PASSWORD_PROMPT/OPEN', payload: {} }) as const,
    closePasswordModal: () => ({ type: 'UI/WIDGET/PASSWORD_PROMPT/CLOSE', payload: {} }) as const,
    validatePassword: (password: string) =>
      ({ type: 'UI/WIDGET/PASSWORD_PROMPT/VALIDATE_PASSWORD', payload: { password } }) as const,
    passwordValidated: (password: string) =>
      ({ type: 'UI/WIDGET/PASSWORD_PROMPT/VALID_PASSWORD', payload: { password } }) as const,
  });
