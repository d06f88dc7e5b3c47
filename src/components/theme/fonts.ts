/**
 * Keeps font families, sizes and weights in one flat table, so `FontKey` admits all three kinds
 * and cannot tell a size from a weight.
 */
export const fonts = {
  primary: 'Roboto, sans-serif',
  secondary: 'Montserrat, sans-serif',
  sizeBase: '16px',
  sizeBody1: '16px',
  sizeBody2: '14px',
  sizeSmall: '12px',
  sizeLarge: '24px',
  sizeExtraLarge: '32px',
  sizeUltraLarge: '48px',
  /** The icon keeps its own size. */
  sizeIconUnset: 'unset',
  sizeIconSmall: '16px',
  sizeIconBase: '24px',
  sizeIconLarge: '32px',
  sizeIconExtraLarge: '48px',
  weightLight: 300,
  weightRegular: 400,
  weightBold: 700,
} as const;

export type FontKey = keyof typeof fonts;
