import { decorateActionsWithType } from '../../shared/actions';

/** How the user adds a token that the wallet does not list. */
export const { cleanup, save, saveError, change, validate } = decorateActionsWithType({
  cleanup: () => ({ type: 'UI/REGISTER_TOKEN/CLEAN' }) as const,
  save: () => ({ type: 'UI/REGISTER_TOKEN/SAVE' }) as const,
  /** Nobody knows a token at the address. */
  saveError: () => ({ type: 'UI/REGISTER_TOKEN/SAVE_FAILURE' }) as const,
  change: (value: string) => ({ type: 'UI/REGISTER_TOKEN/FORM/CHANGE', payload: { value } }) as const,
  validate: () => ({ type: 'UI/REGISTER_TOKEN/FORM/VALIDATE' }) as const,
});
