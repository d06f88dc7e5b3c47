import { useEffect, useMemo, useRef } from 'react';

type Debounced<Values extends unknown[]> = ((...values: Values) => void) & {
  /** Drops the call that waits. */
  readonly cancel: () => void;
};

/**
 * Calls back once, when nobody has called for `delay` milliseconds, with the values of the last call. What waits when the
 * component leaves the screen is dropped.
 *
 * @example
 * const saveScroll = useDebounced((top: number) => onScroll(top), 200);
 */
export function useDebounced<Values extends unknown[]>(
  callback: (...values: Values) => void,
  delay: number,
): Debounced<Values> {
  const latest = useRef(callback);
  latest.current = callback;
  const debounced = useMemo(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const call = (...values: Values) => {
      clearTimeout(timer);
      timer = setTimeout(() => latest.current(...values), delay);
    };
    return Object.assign(call, { cancel: () => clearTimeout(timer) });
  }, [delay]);
  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
