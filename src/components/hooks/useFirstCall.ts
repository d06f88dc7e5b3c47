import { useMemo, useRef } from 'react';
import { now } from '~/native/clock';

/**
 * Calls back at once, and then not again until nobody has called for `pause` milliseconds.
 *
 * @example
 * const notify = useFirstCall(showSnackbar, DISMISS_DURATION);
 */
export function useFirstCall(callback: () => void, pause: number): () => void {
  const latest = useRef(callback);
  latest.current = callback;
  return useMemo(() => {
    let last = Number.NEGATIVE_INFINITY;
    return () => {
      const isFirst = now() - last >= pause;
      last = now();
      if (isFirst) latest.current();
    };
  }, [pause]);
}
