/** The looks of buttons and chips. Remote dialogs and banners name them too. */
export const BUTTON_VARIANTS = [
  'primary',
  'primaryText',
  'secondary',
  'transparent',
  'white',
  'outline',
  'outlineWhite',
  'danger',
  'outlineDanger',
] as const;

export type ButtonVariant = (typeof BUTTON_VARIANTS)[number];
