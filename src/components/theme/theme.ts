import { colors } from './colors';
import { easings } from './easings';
import { fonts } from './fonts';

/** What every styled element receives as its `theme`, through the one provider at the root. */
export const theme = { colors, fonts, easings } as const;

export type Theme = typeof theme;

declare module 'styled-components' {
  export interface DefaultTheme extends Theme {}
}
