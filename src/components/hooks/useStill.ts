import { useEffect, useRef, useState } from 'react';
import { followFingers } from '../fingers';

/** In milliseconds: the click of a tap comes a moment after the finger has gone. */
const CLICK_DELAY = 100;

/** The value; but as long as a finger is down, the one that it was put on. What is drawn of it stays under the finger. */
export function useStill<Value>(value: Value): Value {
  const [isHeld, setIsHeld] = useState(false);
  const still = useRef(value);
  if (!isHeld) still.current = value;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unfollow = followFingers((isDown) => {
      clearTimeout(timer);
      if (isDown) setIsHeld(true);
      else timer = setTimeout(() => setIsHeld(false), CLICK_DELAY);
    });
    return () => {
      clearTimeout(timer);
      unfollow();
    };
  }, []);
  return still.current;
}
