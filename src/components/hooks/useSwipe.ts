import { type RefCallback, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { isHorizontal, release, type Vector } from '~/lib/swipe';
import { convert } from '../withMotion';
import { useSpring } from './useSpring';

const STIFF = { tension: 210, friction: 20 };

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

  const letGo = useEffectEvent(() => {
    const rest = release(locked, deltaX, rightThreshold, leftThreshold);
    setLocked(rest.locked);
    if (rest.side === 'right') rightCallback?.();
    if (rest.side === 'left') leftCallback?.();
  });
  useEffect(() => {
    if (!down) letGo();
  }, [down]);

  const style = { transform: convert(x, (px) => `translate3d(${px}px, 0, 0)`) };
  return { bind, deltaX, down, locked, resetLocked: () => setLocked(0), style, x };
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
    (element: HTMLElement) => followDrags(element, setDrag),
    [],
  );
  return { ...drag, bind: { ref } };
}

type Point = { readonly clientX: number; readonly clientY: number };

function followDrags(element: HTMLElement, report: (change: (drag: Drag) => Drag) => void): () => void {
  let start: Point | undefined;
  let last: Point;

  const press = (point: Point) => {
    start = last = point;
    report(() => ({ down: true, delta: [0, 0], direction: [0, 0] }));
  };
  const move = (event: Event, point: Point) => {
    if (!start) return;
    const delta = between(start, point);
    const direction = between(last, point);
    last = point;
    // The page does not scroll under a horizontal swipe.
    if (isHorizontal(direction) && event.cancelable) event.preventDefault();
    report(() => ({ down: true, delta, direction }));
  };
  const end = () => {
    if (start) report((drag) => ({ ...drag, down: false }));
    start = undefined;
  };

  const listening = new AbortController();
  const { signal } = listening;
  element.addEventListener('touchstart', (event) => press(event.touches[0]!), { signal, passive: true });
  // React's own listener is passive, which would let the page scroll.
  element.addEventListener('touchmove', (event) => move(event, event.touches[0]!), {
    signal,
    passive: false,
  });
  element.addEventListener('touchend', end, { signal });
  element.addEventListener('touchcancel', end, { signal });
  element.addEventListener('mousedown', (event) => event.button === 0 && press(event), { signal });
  // The mouse may leave the element during a drag.
  window.addEventListener('mousemove', (event) => move(event, event), { signal });
  window.addEventListener('mouseup', end, { signal });
  // A picture would be dragged away by itself.
  element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  return () => listening.abort();
}

const between = (from: Point, to: Point): Vector => [to.clientX - from.clientX, to.clientY - from.clientY];
