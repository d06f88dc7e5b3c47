import { useEffect, useEffectEvent } from 'react';

/** Calls the newest callback every so many milliseconds. A new callback does not start the time anew. */
export function useInterval(callback: () => void, interval = 1000): void {
  const tick = useEffectEvent(() => callback());
  useEffect(() => {
    const timer = setInterval(() => tick(), interval);
    return () => clearInterval(timer);
  }, [interval]);
}
