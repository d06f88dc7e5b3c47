/*
 * Draws a loading sign from three diamonds in the same place, which share one endless animation
 * and differ only in their delays of 0.5, 1 and 1.5 seconds.
 */
import type { ComponentProps } from 'react';
import { keyframes } from 'styled-components';
import { styled } from '../styled';

/** Of one cycle, in seconds. */
const duration = 1;
const timing = 'cubic-bezier(0.54, 0.02, 0.43, 1.02)';

/**
 * The shift stands before the rotation, so it runs straight up; after it, the diamond would move
 * along its turned axis.
 */
const diamonds = keyframes`
  0% { transform: translateY(0) rotate(45deg) scale(0); }
  50% { transform: translateY(-24px) rotate(45deg) scale(1); }
  100% { transform: translateY(-40px) rotate(45deg) scale(0); }
`;

const Area = styled.div`
  position: relative;
  width: 100%;
  height: 64px;
`;

/**
 * The scale of 0 hides a diamond until its delay has passed. With reduced motion the three lie
 * still at full size, one over another.
 */
const Diamond = styled.div`
  position: absolute;
  top: 40px;
  left: calc(50% - 8px);
  width: 16px;
  height: 16px;
  border-radius: 2px;
  transform: rotate(45deg) scale(0);
  transition: all 0.5s;
  animation: ${diamonds} ${duration}s ${timing} infinite;
  @media (prefers-reduced-motion: reduce) {
    animation: none;
    transform: translateY(-24px) rotate(45deg);
  }
`;

type SpinnerProps = ComponentProps<typeof Area> & {
  /** A colour value, no key of the theme. */
  readonly diamondColor?: string;
};

/** Three diamonds that rise in turn. */
export const Spinner = ({ diamondColor = 'white', ...others }: SpinnerProps) => (
  <Area {...others}>
    {[1, 2, 3].map((position) => (
      <Diamond
        key={position}
        style={{ backgroundColor: diamondColor, animationDelay: `${(duration / 2) * position}s` }}
      />
    ))}
  </Area>
);
