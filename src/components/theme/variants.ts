import { css, type DefaultTheme } from 'styled-components';
import type { ButtonVariant } from '~/lib/buttonVariants';
import { lookUp } from '~/lib/ownKey';
import type { ColorKey } from './colors';

type Variant = {
  readonly color: ColorKey;
  readonly bg: ColorKey;
  /** While the element is pressed. */
  readonly activeBg?: ColorKey;
  readonly activeColor?: ColorKey;
  readonly border?: ColorKey;
  readonly ripple?: ColorKey;
  readonly disabledBg?: ColorKey;
  readonly disabledColor?: ColorKey;
  readonly disabledActiveBg?: ColorKey;
  readonly disabledActiveColor?: ColorKey;
};

/** The colours of buttons and chips. */
export const variants: Readonly<Record<ButtonVariant, Variant>> = {
  primary: { color: 'white', bg: 'primary', activeBg: 'primary600', ripple: 'white' },
  primaryText: { color: 'primary500', bg: 'primary100', activeBg: 'primary100', ripple: 'white' },
  secondary: { color: 'white', bg: 'secondary', activeBg: 'secondary900' },
  transparent: {
    color: 'primary',
    bg: 'transparent',
    activeColor: 'primary600',
    disabledBg: 'transparent',
    disabledColor: 'transparent',
    disabledActiveBg: 'transparent',
    disabledActiveColor: 'transparent',
  },
  white: { color: 'primary', bg: 'white', activeColor: 'primary600', ripple: 'primary' },
  outline: {
    color: 'primary',
    bg: 'transparent',
    activeBg: 'primary100',
    activeColor: 'primary500',
    border: 'primary',
  },
  outlineWhite: {
    color: 'white',
    bg: 'transparent',
    activeBg: 'primary',
    activeColor: 'white',
    border: 'primary',
  },
  danger: { color: 'white', bg: 'danger500', activeBg: 'danger800', ripple: 'danger200' },
  outlineDanger: {
    color: 'danger',
    bg: 'transparent',
    activeBg: 'danger100',
    activeColor: 'danger500',
    border: 'danger300',
  },
};

/** The ripple of a pressed button or chip. */
export const getRippleColor = (variant: ButtonVariant): ColorKey =>
  lookUp(variants, variant)?.ripple ?? 'white';

type VariantState = { readonly theme: DefaultTheme; readonly isDisabled?: boolean };

/** The styles of one entry of `variants`, for an element that knows whether it is disabled. */
export const variantStyles = (variant: Variant) => {
  const paint =
    (enabled: ColorKey | undefined, disabled: ColorKey) =>
    ({ theme, isDisabled }: VariantState) =>
      lookUp(theme.colors, isDisabled ? disabled : enabled);
  const { border, disabledBg = 'secondary200', disabledColor = 'secondary900' } = variant;
  const { disabledActiveBg = 'ink300', disabledActiveColor = 'secondary900' } = variant;

  // The border is there while disabled too, or the element would change its size.
  return css`
    background-color: ${paint(variant.bg, disabledBg)};
    color: ${paint(variant.color, disabledColor)};
    border: ${border ? '1px solid' : '0 none'};
    border-color: ${paint(border ?? 'transparent', 'transparent')};
    @media (hover: hover) {
      &:hover {
        filter: ${({ isDisabled }: VariantState) => (isDisabled ? 'none' : 'brightness(0.94)')};
      }
    }
    &:active {
      background-color: ${paint(variant.activeBg, disabledActiveBg)};
      color: ${paint(variant.activeColor, disabledActiveColor)};
    }
  `;
};

/** The same for an element that names the entry. A name from a remote record may be unknown and has no look. */
export function variantLook({ variant }: { readonly variant: ButtonVariant }) {
  const entry = lookUp(variants, variant);
  return entry && variantStyles(entry);
}
