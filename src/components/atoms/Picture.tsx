import type { ComponentProps, SyntheticEvent } from 'react';
import { withOpacity } from '~/lib/color';
import { getPictureAddress } from '~/lib/picture';
import { styled } from '../styled';
import { colors } from '../theme/colors';
import { iconRegistry } from './Icon/iconRegistry';

const Image = styled.img`
  flex: none;
  object-fit: contain;
`;

/** A picture that data names. Many tokens have none: a quiet sign stands in for one that is missing. */
export const Picture = ({ src, ...others }: ComponentProps<typeof Image>) => (
  <Image key={src} src={src ? getPictureAddress(src) : MISSING} alt="" onError={showMissing} {...others} />
);

/** A token on a disc, pale enough for bright and dark pages. */
const MISSING = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" fill="${colors.secondary500}"><circle cx="20" cy="20" r="20" fill="${withOpacity(colors.secondary500, 0.2)}"/><path transform="translate(8 8)" d="${iconRegistry.token}"/></svg>`,
)}`;

/** In place of the browser's sign for a broken picture. */
export const showMissing = ({ currentTarget }: SyntheticEvent<HTMLElement>): void =>
  currentTarget.setAttribute('src', MISSING);
