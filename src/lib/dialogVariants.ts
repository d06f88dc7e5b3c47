/** What a dialog is about, which decides its colours and its icon. Remote dialogs name it too. */
export const DIALOG_VARIANTS = ['info', 'success', 'danger'] as const;

export type DialogVariant = (typeof DIALOG_VARIANTS)[number];
