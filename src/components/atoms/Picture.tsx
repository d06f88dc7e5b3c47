import type { ComponentProps, SyntheticEvent } from 'react';
import { getPictureAddress } from '~/lib/picture';
import { styled } from '../styled';

const Image = styled.img`
  flex: none;
  object-fit: contain;
`;

/** A picture that data names. One that does not arrive leaves its place empty. */
export const Picture = ({ src, ...others }: ComponentProps<typeof Image>) => (
  <Image key={src} src={src && getPictureAddress(src)} alt="" onError={hideBroken} {...others} />
);

/** In place of the browser's sign for a broken picture. */
export const hideBroken = ({ currentTarget }: SyntheticEvent<HTMLElement>): void => {
  currentTarget.style.visibility = 'hidden';
};
