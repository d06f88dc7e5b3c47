import { useEffect, useState } from 'react';

/** Tells whether a value was ever set. */
export function useTouched(value: unknown): boolean {
  const [touched, setTouched] = useState(false);
  useEffect(() => {
    if (value) setTouched(true);
  }, [value]);
  return touched;
}
