import { css, keyframes } from 'styled-components';
import { withOpacity } from '~/lib/color';
import { getFromColors, ternary } from './mixins';
import { type ColorKey, colors } from './theme/colors';
import { easings } from './theme/easings';

/** Ends where it starts, so it can be played again. */
export const shake = keyframes`
  0%, 100% { transform: translateX(0); }
  10%, 30%, 50%, 70% { transform: translateX(-10px); }
  20%, 40%, 60% { transform: translateX(10px); }
  80% { transform: translateX(8px); }
  90% { transform: translateX(-8px); }
`;

export const vibrate = keyframes`
  0%, 100% { transform: translate(0, 0); }
  20% { transform: translate(-2px, 2px); }
  40% { transform: translate(-2px, -2px); }
  60% { transform: translate(2px, 2px); }
  80% { transform: translate(2px, -2px); }
`;

/** Moves an element of a known height (px) out to the left, then closes the gap that it leaves. */
export const slideOutLeft = (initialHeight: number) => keyframes`
  0% { transform: translateX(0); opacity: 1; height: ${initialHeight}px; }
  80% { transform: translateX(-1000px); opacity: 0; height: ${initialHeight}px; }
  100% { transform: translateX(-1000px); opacity: 0; height: 0; }
`;

/** One turn, counter-clockwise. */
export const rotate = keyframes`
  0% { transform: rotate(0deg); }
  100% { transform: rotate(-360deg); }
`;

/** A ring in the primary colour that grows out from under a white one and fades. */
export const dotBlinking = keyframes`
  0% { box-shadow: 0 0 0 0 ${withOpacity(colors.primary, 0.5)}, 0 0 0 4px white; opacity: 1; }
  100% { box-shadow: 0 0 0 8px ${withOpacity(colors.primary, 0)}, 0 0 0 4px white; opacity: 1; }
`;

export const zoomIn = keyframes`
  0% { transform: scale(0); }
  100% { transform: scale(1); }
`;

export const fadeOut = keyframes`
  0% { opacity: 1; }
  100% { opacity: 0; }
`;

type Running = { readonly runAnimation?: boolean };

/** The timing of an animation that plays once while `runAnimation` is true; the element names the keyframes. */
export const standardAnimation = css<Running>`
  animation-duration: 0.5s;
  animation-timing-function: ${easings.easeInOutQuad};
  animation-play-state: ${ternary('runAnimation', 'running', 'paused')};
  animation-iteration-count: 1;
  animation-fill-mode: forwards;
  animation-delay: 0s;
`;

/** A line that strikes the element's text through when `runAnimation` becomes true. */
export const strikeThrough = css<Running & { readonly strikeThroughColor?: ColorKey }>`
  display: inline-block;
  position: relative;
  &::after {
    content: '';
    position: absolute;
    top: 50%;
    left: 0;
    width: 100%;
    height: 1px;
    background-color: ${getFromColors('strikeThroughColor')};
    transform-origin: left center;
    animation-name: ${zoomIn};
    ${standardAnimation}
  }
`;
