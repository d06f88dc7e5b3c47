import { css } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { lookUp } from '~/lib/ownKey';
import { shake } from './animations';
import { colors } from './theme/colors';
import { easings } from './theme/easings';

const { ink, ink400, primary, primary100, primary200, secondary100, secondary200, secondary300 } = colors;
const { danger, danger100, danger300, secondary700, white } = colors;

/** The colours of an input field, by the background that it stands on, the part and the state of the field. */
const colorVariants = {
  onBrightBackground: {
    texts: { normal: ink, active: ink, errors: ink },
    state: { normal: ink400, active: primary, errors: danger },
    hoverBg: { normal: primary100, active: undefined, errors: danger100 },
    ripple: { normal: ink400, active: primary200, errors: danger300 },
  },
  onDarkBackground: {
    texts: { normal: white, active: white, errors: white },
    state: { normal: secondary200, active: secondary100, errors: danger },
    hoverBg: {
      normal: withOpacity(secondary700, 0.25),
      active: withOpacity(secondary700, 0.25),
      errors: withOpacity(danger, 0.25),
    },
    ripple: { normal: secondary200, active: secondary300, errors: danger },
  },
} as const;

export type FieldVariant = keyof typeof colorVariants;

/** What every part of a composite field is told. */
export type FieldState = {
  readonly variant?: FieldVariant;
  readonly hasErrors?: boolean;
  readonly isActive?: boolean;
};

export const DEFAULT_VARIANT: FieldVariant = 'onBrightBackground';
export const DEFAULT_PADDING = '24px 12px 8px';

/** An error wins over the focus. */
export function getColor(
  { variant = DEFAULT_VARIANT, hasErrors, isActive }: FieldState,
  part: 'texts' | 'state' | 'hoverBg' | 'ripple',
): string | undefined {
  const state = hasErrors ? 'errors' : isActive ? 'active' : 'normal';
  return lookUp(colorVariants, variant)?.[part][state];
}

/** A colour value, so an icon takes it through its style: `color` expects a key of the theme. */
export const getTrailingIconColor = ({ variant }: FieldState): string | undefined =>
  getColor({ variant }, 'texts');

export const textColor = css<FieldState>`
  color: ${(props) => getColor(props, 'texts')};
`;

export const caretColor = css<FieldState>`
  caret-color: ${(props) => getColor(props, 'texts')};
`;

/** For labels, icons and assistive texts. */
export const stateColor = css<FieldState>`
  color: ${(props) => getColor(props, 'state')};
`;

/** Only where there is a pointer: after a tap, the colour would stay behind. */
export const bgHoverColor = css<FieldState>`
  @media (hover: hover) {
    &:hover {
      background-color: ${(props) => getColor(props, 'hoverBg')};
    }
  }
`;

/** For the two lines of a `LineRipple`. */
export const rippleColor = css<FieldState>`
  &::before {
    background-color: ${(props) => getColor(props, 'ripple')};
  }
  &::after {
    background-color: ${(props) => getColor(props, 'state')};
  }
`;

const shaking = css`
  animation: ${shake} 0.3s ${easings.easeInOutQuad} both;
`;

export const errorAnimation = ({ hasErrors }: FieldState) => hasErrors && shaking;

export const marginBottom = css`
  margin-bottom: 16px;
`;
