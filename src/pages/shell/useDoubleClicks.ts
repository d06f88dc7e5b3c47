import { type MouseEvent, useRef } from 'react';

/**
 * The second press of a double click is not meant for what the first one has brought: it marks no word there, and opens
 * nothing that a page or a dialog has left beneath it.
 */
export function useDoubleClicks() {
  /** Weak: its page may hold a password, and is not to outlive the lock. */
  const lastPressed = useRef<WeakRef<Element>>(undefined);
  const isStray = useRef(false);
  return {
    onMouseDownCapture(event: MouseEvent): void {
      const target = event.target as Element;
      const surface = target.closest('[tabindex]') ?? target;
      const pressed = lastPressed.current?.deref();
      const isElsewhere = event.detail > 1 && surface !== pressed;
      if (isElsewhere) event.preventDefault();
      isStray.current = isElsewhere && !isOnScreen(pressed);
      if (!isStray.current) lastPressed.current = new WeakRef(surface);
    },
    onClickCapture(event: MouseEvent): void {
      if (isStray.current && event.detail > 1) event.stopPropagation();
    },
  };
}

const isOnScreen = (element?: Element): boolean =>
  Boolean(element?.isConnected && getComputedStyle(element).visibility === 'visible');
