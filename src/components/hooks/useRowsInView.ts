import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

type RowsInView<Element> = {
  /** For the element that holds the rows, and leaves the space of all. */
  readonly list: RefObject<Element | null>;
  readonly first: number;
  /** The one after the last. */
  readonly last: number;
};

/**
 * Tells which rows of a long list are worth drawing: those in view, and a screen on either side. All are equally high.
 *
 * @example
 * const { list, first, last } = useRowsInView<HTMLDivElement>(trades.length, 48);
 * // <div ref={list} style={{ height: 48 * trades.length, paddingTop: 48 * first }}>, around trades.slice(first, last)
 */
export function useRowsInView<Element extends HTMLElement>(
  count: number,
  rowHeight: number,
): RowsInView<Element> {
  const list = useRef<Element>(null);
  const perScreen = Math.ceil(window.innerHeight / rowHeight);
  const [screen, setScreen] = useState(0);

  useLayoutEffect(() => {
    const look = () => {
      const { top = 0 } = list.current?.getBoundingClientRect() ?? {};
      setScreen(Math.floor(-top / rowHeight / perScreen));
    };
    look();
    // Scroll events of inner areas do not rise: only on their way down do they pass the window.
    window.addEventListener('scroll', look, true);
    // Rows that come or go, here or in a list above, move all others without any scrolling.
    const resizes = new ResizeObserver(look);
    for (const element of [list.current, list.current?.parentElement]) if (element) resizes.observe(element);
    return () => {
      window.removeEventListener('scroll', look, true);
      resizes.disconnect();
    };
  }, [rowHeight, perScreen]);

  const within = (row: number) => Math.min(Math.max(row, 0), count);
  return { list, first: within((screen - 1) * perScreen), last: within((screen + 3) * perScreen) };
}
