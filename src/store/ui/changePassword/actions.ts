/*
 * Carries the page's requests to the workflow and the result of the old password check back to the
 * reducer. A new check or a cleanup ends the check before it.
 */
import { decorateActionsWithType } from '../../shared/actions';

const NAMESPACE = 'UI/PASSWORD';

export const { changePassword, checkOldPassword, oldPasswordIsValid, oldPasswordIsNotValid, cleanup } =
  decorateActionsWithType({
    // The new password comes first here, whereas `changeVaultPassword` takes the old one first.
    changePassword: (password: string, oldPassword: string) =>
      ({ type: `${NAMESPACE}/CHANGE`, payload: { password, oldPassword } }) as const,
    checkOldPassword: (password: string) =>
      ({ type: `${NAMESPACE}/CHECK_OLD`, payload: { password } }) as const,
    oldPasswordIsValid: () => ({ type: `${NAMESPACE}/OLD_PASSWORD_IS_VALID`, payload: {} }) as const,
    /** `error` in the user's language. */
    oldPasswordIsNotValid: (error: string) =>
      ({ type: `${NAMESPACE}/OLD_PASSWORD_IS_NOT_VALID`, payload: { error } }) as const,
    /** The page has left the screen. */
    cleanup: () => ({ type: `${NAMESPACE}/CLEAN` }) as const,
  });
