import type { DefaultTheme } from 'styled-components';
import { ternary } from '../mixins';
import { styled } from '../styled';

/** A colour value, or how to read one from the theme. */
type Paint = string | ((theme: DefaultTheme) => string);

type LineRippleProps = {
  readonly isActive?: boolean;
  readonly color?: Paint;
  readonly activeColor?: Paint;
};

const paint = (color: Paint, theme: DefaultTheme): string =>
  typeof color === 'function' ? color(theme) : color;

/** The underline of a field: a thin line, and one that grows over it from the centre while the field is active. */
export const LineRipple = styled.div<LineRippleProps>`
  position: relative;
  &::before,
  &::after {
    content: '';
    position: absolute;
    right: 0;
    bottom: 0;
    left: 0;
    height: 1px;
  }
  &::before {
    background-color: ${({ theme, color = theme.colors.ink300 }) => paint(color, theme)};
  }
  &::after {
    height: ${ternary('isActive', '2px', '1px')};
    background-color: ${({ theme, activeColor = theme.colors.primary200 }) => paint(activeColor, theme)};
    transform: ${ternary('isActive', 'scaleX(1)', 'scaleX(0)')};
    transition: transform 200ms ease-in-out;
  }
`;
