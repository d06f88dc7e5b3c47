import { type AnimationEvent, useRef, useState } from 'react';
import { css } from 'styled-components';
import { fadeOut, slideOutLeft, standardAnimation } from '~/components/animations';
import { AssetCard } from '~/components/organisms/AssetCard';
import { styled } from '~/components/styled';

type Leaving = {
  readonly runAnimation: boolean;
  /** In pixels: how high the card is when it is sent off. */
  readonly height?: number;
};

/** A card that slides out of its list, which closes up behind it. */
export const LeavingAssetCard = styled(AssetCard)<Leaving>`
  ${({ runAnimation, height = 0 }) =>
    runAnimation &&
    css`
      animation-name: ${slideOutLeft(height)};
      ${standardAnimation}
    `}
`;

/** For what lies beneath the card or beside it. */
export const fadingWithCard = css<{ readonly runAnimation: boolean }>`
  ${({ runAnimation }) =>
    runAnimation &&
    css`
      animation-name: ${fadeOut};
      ${standardAnimation}
    `}
`;

/** Sends a `LeavingAssetCard` off, and tells when it has gone. */
export function useLeaving(onGone: () => void) {
  const ref = useRef<HTMLDivElement>(null);
  const [height, setHeight] = useState<number>();
  const isLeaving = height !== undefined;
  return {
    isLeaving,
    leave: () => setHeight(ref.current!.offsetHeight),
    leavingCard: {
      ref,
      height,
      runAnimation: isLeaving,
      // The ripples of a press end in the card too.
      onAnimationEnd: ({ target, currentTarget }: AnimationEvent) => target === currentTarget && onGone(),
    },
  };
}
