import type { ComponentProps } from 'react';
import { css } from 'styled-components';
import { lookUp } from '~/lib/ownKey';
import { getPictureAddress } from '~/lib/picture';
import { rotate } from '../../animations';
import {
  type ColorProps,
  colorsMixin,
  getFromFonts,
  type MarginProps,
  marginsMixin,
  ternary,
} from '../../mixins';
import { styled } from '../../styled';
import type { FontKey } from '../../theme/fonts';
import { hideBroken } from '../Picture';
import { iconRegistry } from './iconRegistry';

export type IconName = keyof typeof iconRegistry;

/** A drawing by its name, or the address of a picture; "asset:" names one that comes with the application. */
export type IconReference = IconName | `data:${string}` | `http${string}` | `asset:${string}`;

/** For texts from remote records: one that is no icon shows an empty box of the icon's size. */
export const asIcon = (text: string): IconReference => text as IconReference;

type Look = ColorProps &
  MarginProps & {
    readonly fontSize?: FontKey;
    readonly rotating?: boolean;
    readonly isGreyScale?: boolean;
    readonly autoWidth?: boolean;
    readonly autoHeight?: boolean;
  };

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

  & > svg {
    display: block;
    width: 100%;
    height: 100%;
    fill: currentColor;
    stroke: none;
  }
`;

type IconProps = Omit<ComponentProps<typeof Box>, 'children'> & { readonly icon: IconReference };

export function Icon({ icon, fontSize = 'sizeIconBase', color = 'white', ...others }: IconProps) {
  const look = { ...others, fontSize, color };
  if (/^(data:|http|asset:)/.test(icon))
    return <Box as="img" key={icon} alt="" src={getPictureAddress(icon)} onError={hideBroken} {...look} />;
  return (
    <Box {...look}>
      <svg aria-hidden="true" width="24" height="24" viewBox="0 0 24 24">
        <path d={lookUp(iconRegistry, icon)} />
      </svg>
    </Box>
  );
}
