import { withOpacity } from '~/lib/color';
import { lookUp } from '~/lib/ownKey';
import { styled } from '../styled';
import { colors } from '../theme/colors';

export const ON_WHITE = 'onWhite';
export const ON_SECONDARY = 'onSecondary';

const VARIANTS = { [ON_WHITE]: colors.white, [ON_SECONDARY]: colors.secondary } as const;

/** In pixels. */
const GRADIENT_HEIGHT = 64;

type WithFadingTopProps = {
  readonly variant?: keyof typeof VARIANTS;
  readonly gradientHeight?: number;
};

/** An area at the bottom of a screen, such as its buttons, under which the content above seems to run out. */
export const WithFadingTop = styled.div<WithFadingTopProps>`
  margin-top: -${({ gradientHeight = GRADIENT_HEIGHT }) => gradientHeight}px;
  & > div + div {
    margin-top: 1em;
  }
  &::before {
    content: '';
    display: block;
    position: relative;
    width: 100%;
    height: ${({ gradientHeight = GRADIENT_HEIGHT }) => gradientHeight}px;
    background: ${({ variant = ON_WHITE }) => gradientTo(lookUp(VARIANTS, variant) ?? colors.white)};
    pointer-events: none;
  }
`;

// Not from "transparent": older web views would fade through black.
const gradientTo = (color: string): string => `linear-gradient(${withOpacity(color, 0)}, ${color})`;
