import { type UIEvent, useState } from 'react';

/** In screens, on either side of the one in view: a quick finger gets no further before they are drawn. */
const MARGIN = 2;

/**
 * Tells which rows of a long list are worth drawing. All are equally high, and lie in a box that scrolls; the space of
 * the others is left free.
 *
 * @example
 * const { first, last, onScroll } = useRowsInView(trades.length, 48);
 * // <div style={{ overflowY: 'auto' }} onScroll={onScroll}>, with 48 * first px free above trades.slice(first, last)
 */
export function useRowsInView(count: number, rowHeight: number) {
  const [screen, setScreen] = useState(0);
  const perScreen = Math.ceil(window.innerHeight / rowHeight);
  // A list that has become shorter scrolls back by itself, but tells only later.
  const current = Math.min(screen, Math.floor(count / perScreen));
  return {
    first: Math.max(current - MARGIN, 0) * perScreen,
    last: Math.min((current + MARGIN + 2) * perScreen, count),
    onScroll: ({ currentTarget }: UIEvent) =>
      setScreen(Math.floor(currentTarget.scrollTop / rowHeight / perScreen)),
  };
}
