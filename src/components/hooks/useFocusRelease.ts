import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

/**
 * Takes the focus away whenever a layer over the page comes or goes, which also closes the phone's keyboard. The Tab key
 * goes on from the layer that came: its element takes the reference, and a `tabIndex` of -1. Once the layer has gone, it
 * goes on from what had the focus before. What the layer is for, as a field, may have the focus at once.
 */
export function useFocusRelease(
  isShown: boolean,
  initialFocus?: RefObject<HTMLElement | null>,
): RefObject<HTMLDivElement | null> {
  const layer = useRef<HTMLDivElement>(null);
  const before = useRef<HTMLElement>(null);
  // The layer may still be on its way: nothing scrolls to where it is now.
  const start = useEffectEvent(() => initialFocus?.current?.focus({ preventScroll: true }));
  useEffect(() => {
    const focused = document.activeElement as HTMLElement | null;
    const next = isShown ? layer.current : before.current;
    before.current = isShown ? focused : null;
    // A field for text would bring the keyboard back.
    if (!next?.matches('input:not([type="checkbox"]), textarea')) next?.focus({ preventScroll: true });
    (document.activeElement as HTMLElement | null)?.blur();
    if (isShown) start();
  }, [isShown]);
  return layer;
}
