import { type RefCallback, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { isHorizontal, release, type Vector } from '~/lib/swipe';
import { followDrags } from '../drags';
import { convert } from '../withMotion';
import { useSpring } from './useSpring';

const STIFF = { tension: 210, friction: 20 };

/** In pixels: how far a finger or a mouse slips in a tap. */
const SLIP = 10;

/**
 * A horizontal swipe that locks open. Drawn to the left past `rightThreshold` it uncovers what lies on the right and
 * stays there, and the other way round; drawn back, it closes. `bind` and `style` go to an element `withMotion`.
 */
export function useSwipe(
  rightThreshold = 0,
  leftThreshold = 0,
  rightCallback?: () => void,
  leftCallback?: () => void,
) {
  const [locked, setLocked] = useState(0);
  const { bind, down, delta, direction } = useDrag();
  const deltaX = delta[0] + locked;
  const x = useSpring(down && isHorizontal(direction) ? deltaX : locked, STIFF);

  const wasTapped = useRef(false);
  const letGo = useEffectEvent(() => {
    wasTapped.current = !locked && Math.hypot(...delta) < SLIP;
    const rest = release(locked, deltaX, rightThreshold, leftThreshold);
    setLocked(rest.locked);
    if (rest.side === 'right') rightCallback?.();
    if (rest.side === 'left') leftCallback?.();
  });
  useEffect(() => {
    if (!down) letGo();
  }, [down]);

  const style = { transform: convert(x, (px) => `translate3d(${px}px, 0, 0)`) };
  return {
    bind,
    deltaX,
    down,
    locked,
    resetLocked: () => setLocked(0),
    /** Uncovers a side without a swipe. */
    lock: (side: 'left' | 'right') => setLocked(side === 'right' ? -rightThreshold : leftThreshold),
    /** Whether a click is meant for the closed element, and not the end of a swipe. That of a key has no press. */
    isTap: ({ detail }: { readonly detail: number }) => !locked && (detail === 0 || wasTapped.current),
    style,
    x,
  };
}

type Drag = {
  readonly down: boolean;
  /** Since the press, in pixels. It stays after the end. */
  readonly delta: Vector;
  /** Of the latest movement. */
  readonly direction: Vector;
};

function useDrag() {
  const [drag, setDrag] = useState<Drag>({ down: false, delta: [0, 0], direction: [0, 0] });
  const ref: RefCallback<HTMLElement> = useCallback(
    (element: HTMLElement) =>
      followDrags(element, {
        onPress: () => setDrag({ down: true, delta: [0, 0], direction: [0, 0] }),
        onMove: (delta, direction) => setDrag({ down: true, delta, direction }),
        onEnd: () => setDrag((last) => ({ ...last, down: false })),
      }),
    [],
  );
  return { ...drag, bind: { ref } };
}
