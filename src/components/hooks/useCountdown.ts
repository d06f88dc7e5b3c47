import { useEffect, useState } from 'react';
import { type Countdown, toCountdown } from '~/lib/countdown';
import { now } from '~/native/clock';

/** The time that is left until a moment, in milliseconds since 1970, counted every second. */
export function useCountdown(endTime: number): Countdown {
  const [delta, setDelta] = useState(() => endTime - now());
  useEffect(() => {
    const timer = setInterval(() => setDelta(endTime - now()), 1000);
    return () => clearInterval(timer);
  }, [endTime]);
  return toCountdown(delta);
}
