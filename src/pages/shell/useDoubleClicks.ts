import { type MouseEvent, useRef } from 'react';

/**
 * The second press of a double click is not meant for what the first one has brought: it marks no word there, and opens
 * nothing that a page or a dialog has left beneath it.
 */
export function useDoubleClicks() {
  const pressed = useRef<Element>(undefined);
  const isStray = useRef(false);
  return {
    onMouseDownCapture(event: MouseEvent): void {
      const target = event.target as Element;
      const surface = target.closest('[tabindex]') ?? target;
      const isElsewhere = event.detail > 1 && surface !== pressed.current;
      if (isElsewhere) event.preventDefault();
      isStray.current = isElsewhere && !isOnScreen(pressed.current);
      if (!isStray.current) pressed.current = surface;
    },
    onClickCapture(event: MouseEvent): void {
      if (isStray.current && event.detail > 1) event.stopPropagation();
    },
  };
}

const isOnScreen = (element?: Element): boolean =>
  Boolean(element?.isConnected && getComputedStyle(element).visibility === 'visible');
