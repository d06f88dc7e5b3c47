export type Vector = readonly [x: number, y: number];

/** A tie counts, and so does no movement at all. */
export const isHorizontal = ([x, y]: Vector): boolean => Math.abs(x) >= Math.abs(y);

type Release = {
  /** Where the element rests from now on. */
  readonly locked: number;
  /** The side on which it has just locked. */
  readonly side?: 'left' | 'right';
};

/**
 * Decides where a swiped element comes to rest when it is let go. Closed, it rests at 0; drawn past a threshold, it
 * locks open there; drawn back from a lock, it closes.
 */
export function release(
  locked: number,
  deltaX: number,
  rightThreshold: number,
  leftThreshold: number,
): Release {
  const [rightLock, leftLock] = [0 - rightThreshold, leftThreshold];
  if (!locked && deltaX < rightLock) return { locked: rightLock, side: 'right' };
  if (!locked && deltaX > leftLock) return { locked: leftLock, side: 'left' };
  const drawnBack =
    (locked === rightLock && deltaX > rightLock) || (locked === leftLock && deltaX < leftLock);
  return { locked: drawnBack ? 0 : locked };
}

/** The share of its way that a box must be swiped to open or close. */
const MIN_DELTA = 0.2;

/**
 * Whether a box that opens to the left is open after a swipe. A short one leaves it as it was: scrolling a list often
 * starts a little askew.
 */
export function isOpenAfter(wasOpen: boolean, [x, y]: Vector, openPosition: number): boolean {
  if (Math.abs(x) < openPosition * MIN_DELTA) return wasOpen;
  return -x > Math.abs(y);
}
