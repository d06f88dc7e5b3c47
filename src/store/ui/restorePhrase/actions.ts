import { decorateActionsWithType } from '../../shared/actions';

export const { restoreWallet, formError } = decorateActionsWithType({
  restoreWallet: (password: string, phrase: string) =>
    ({ type: 'UI/RESTORE_PHRASE/RESTORE_WALLET', payload: { password, phrase } }) as const,
  /** The key of a translation, or the text of a failure. Nothing once the user has changed the phrase. */
  formError: (error?: string) => ({ type: 'UI/RESTORE_PHRASE/FORM_ERROR', payload: { error } }) as const,
});
