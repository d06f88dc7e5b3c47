import { type RefObject, useEffect, useRef } from 'react';

/**
 * Takes the focus away whenever a layer over the page comes or goes, which also closes the phone's keyboard. The Tab key
 * goes on from the layer that came: its element takes the reference, and a `tabIndex` of -1.
 */
export function useFocusRelease(isShown: boolean): RefObject<HTMLDivElement | null> {
  const layer = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (isShown) layer.current?.focus({ preventScroll: true });
    (document.activeElement as HTMLElement | null)?.blur();
  }, [isShown]);
  return layer;
}
