import type { KeyboardEvent, MouseEventHandler } from 'react';
import { css } from 'styled-components';
import { colors } from './theme/colors';

/** Enter and Space press an element that is no native control, once for each time that the key goes down. */
export function pressWithKeys(event: KeyboardEvent<HTMLElement>): void {
  if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
  // Space would scroll the page.
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/** Shows the focus around an element. One of its two tones stands out from any background. */
export const focusRing = css`
  outline: 2px solid ${colors.white};
  outline-offset: 0;
  box-shadow: 0 0 0 4px ${colors.primary};
`;

/** Lets keys press a surface that only sometimes has a click, as `WithRipple` does. */
export const pressable = <Target extends HTMLElement>(onClick: MouseEventHandler<Target> | undefined) =>
  onClick && { onClick, onKeyDown: pressWithKeys, tabIndex: 0 };
