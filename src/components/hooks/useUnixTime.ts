import { useState } from 'react';
import { getUnixTimestamp } from '~/native/clock';
import { useInterval } from './useInterval';

/** The present in Unix seconds, for what changes while somebody looks at it. */
export function useUnixTime(): number {
  const [time, setTime] = useState(getUnixTimestamp);
  useInterval(() => setTime(getUnixTimestamp()));
  return time;
}
