import type { KeyboardEvent, MouseEvent, MouseEventHandler } from 'react';
import { css } from 'styled-components';
import { colors } from './theme/colors';

/** Enter and Space press an element that is no native control, once for each time that the key goes down. */
export function pressWithKeys(event: KeyboardEvent<HTMLElement>): void {
  if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
  // Space would scroll the page.
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click();
}

/**
 * For the start of a press: a field keeps the focus until the press ends. When the field loses it, it may tell what is
 * wrong with its text, and what is pressed would move away before the click.
 */
export function keepFieldFocused(event: MouseEvent<HTMLElement>): void {
  const field = document.activeElement;
  if (!field?.matches('input, textarea')) return;
  event.preventDefault();
  event.currentTarget.addEventListener('mouseup', () => (field as HTMLElement).blur(), { once: true });
}

/** Shows the focus around an element, over its neighbours. One of its two tones stands out from any background. */
export const focusRing = css`
  z-index: 1;
  outline: 2px solid ${colors.white};
  outline-offset: 0;
  box-shadow: 0 0 0 4px ${colors.primary};
`;

/** The same within the element, where nothing around it is to be seen. */
export const innerFocusRing = css`
  outline: 2px solid currentColor;
  outline-offset: -2px;
`;

/** Makes a button of an element that is none. Its click may be that of an element around it. */
export const asButton = { role: 'button', tabIndex: 0, onKeyDown: pressWithKeys } as const;

/** The same for a surface that only sometimes has a click. */
export const pressable = <Target extends HTMLElement>(onClick: MouseEventHandler<Target> | undefined) =>
  onClick && { onClick, ...asButton };

/** Makes the title of a page of a text that does not look like one. */
export const asTitle = { role: 'heading', 'aria-level': 1 } as const;
