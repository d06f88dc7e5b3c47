/*
 * Shows a picture or a registry drawing, chosen by how the reference begins. A text that starts
 * with data:, http or asset: becomes an img, and showMissing handles a failed load; any other is
 * looked up as a name and drawn as an svg path in the box's text colour. Both use the same box and
 * the same props, so size, margins and button behaviour do not depend on the kind.
 */
import type { ComponentProps } from 'react';
import { css } from 'styled-components';
import { lookUp } from '~/lib/ownKey';
import { getPictureAddress } from '~/lib/picture';
import { rotate } from '../../animations';
import { pressable } from '../../focus';
import {
  type ColorProps,
  colorsMixin,
  getFromFonts,
  type MarginProps,
  marginsMixin,
  ternary,
} from '../../mixins';
import { nameOfIcon } from '../../names';
import { styled } from '../../styled';
import type { FontKey } from '../../theme/fonts';
import { showMissing } from '../Picture';
import { iconRegistry } from './iconRegistry';

export type IconName = keyof typeof iconRegistry;

/** A drawing by its name, or the address of a picture; "asset:" names one that comes with the application. */
export type IconReference = IconName | `data:${string}` | `http${string}` | `asset:${string}`;

/** For texts from remote records: one that is no icon shows an empty box of the icon's size. */
export const asIcon = (text: string): IconReference => text as IconReference;

/**
 * The font size sets the width and height of the box. autoWidth or autoHeight frees one side, for
 * pictures that are not square.
 */
type Look = ColorProps &
  MarginProps & {
    readonly fontSize?: FontKey;
    readonly rotating?: boolean;
    readonly isGreyScale?: boolean;
    readonly autoWidth?: boolean;
    readonly autoHeight?: boolean;
  };

/**
 * As a button, the box widens its tap area to at least 40px through ::after. For a 24px icon the
 * inset is 50% - 20px = 12 - 20 = -8px on each side, so 24 + 16 = 40px; for a 48px icon it would
 * be 4px, and min keeps it at 0.
 */
const Box = styled.span<Look>`
  ${marginsMixin}
  ${colorsMixin}
  display: inline-block;
  flex: none;
  width: ${ternary('autoWidth', 'auto', getFromFonts('fontSize'))};
  height: ${ternary('autoHeight', 'auto', getFromFonts('fontSize'))};
  object-fit: contain;
  ${({ rotating }) =>
    rotating &&
    css`
      animation: ${rotate} 5s linear infinite both;
    `}
  ${({ isGreyScale }) => isGreyScale && 'filter: grayscale(100%); opacity: 0.25;'}

  &[role='button'] {
    position: relative;
    cursor: pointer;
    &:active {
      opacity: 0.6;
    }
    /* It takes a thumb, and no more room than the drawing. */
    &::after {
      content: '';
      position: absolute;
      inset: min(0px, 50% - 20px);
    }
  }
  & > svg {
    display: block;
    width: 100%;
    height: 100%;
    fill: currentColor;
    stroke: none;
  }
`;

type IconProps = Omit<ComponentProps<typeof Box>, 'children'> & { readonly icon: IconReference };

/** With a click, it is a button that its drawing names. */
export function Icon({ icon, fontSize = 'sizeIconBase', color = 'white', ...others }: IconProps) {
  // Without a click handler this is undefined, and spreading it below adds nothing.
  const button = others.onClick && { ...pressable(others.onClick), 'aria-label': nameOfIcon(icon) };
  // The order decides who wins: the caller's props replace those of the button, such as its
  // aria-label. fontSize and color were taken out of the others for their defaults, so they must
  // be put back.
  const look = { ...button, ...others, fontSize, color };
  if (/^(data:|http|asset:)/.test(icon))
    return <Box as="img" key={icon} alt="" src={getPictureAddress(icon)} onError={showMissing} {...look} />;
  return (
    <Box {...look}>
      <svg aria-hidden="true" width="24" height="24" viewBox="0 0 24 24">
        <path d={lookUp(iconRegistry, icon)} />
      </svg>
    </Box>
  );
}
