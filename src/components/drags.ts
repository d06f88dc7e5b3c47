import { isHorizontal, type Vector } from '~/lib/swipe';

type Drag = {
  readonly onPress?: () => void;
  /** Takes the way since the press, and that of the latest movement alone, in pixels. */
  readonly onMove: (delta: Vector, direction: Vector) => void;
  readonly onEnd: (delta: Vector) => void;
};

type Point = { readonly clientX: number; readonly clientY: number };

/** Follows each drag that starts on an element, by finger and by mouse. Gives back how to stop. */
export function followDrags(
  element: HTMLElement,
  { onPress, onMove, onEnd }: Drag,
  { byMouse = true } = {},
): () => void {
  let start: Point | undefined;
  let last: Point;

  const press = (point: Point) => {
    start = last = point;
    onPress?.();
  };
  const move = (event: Event, point: Point) => {
    if (!start) return;
    const direction = between(last, point);
    last = point;
    // The page does not scroll under a horizontal swipe.
    if (isHorizontal(direction) && event.cancelable) event.preventDefault();
    onMove(between(start, point), direction);
  };
  const end = () => {
    if (start) onEnd(between(start, last));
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
  if (byMouse) {
    // The mouse may leave the element during a drag. In a list of hundreds, only one listens to all of it.
    const moveAnywhere = (event: MouseEvent) => move(event, event);
    const endAnywhere = () => {
      window.removeEventListener('mousemove', moveAnywhere);
      end();
    };
    element.addEventListener(
      'mousedown',
      (event) => {
        if (event.button !== 0) return;
        press(event);
        window.addEventListener('mousemove', moveAnywhere, { signal });
        window.addEventListener('mouseup', endAnywhere, { signal, once: true });
      },
      { signal },
    );
    // A picture would be dragged away by itself.
    element.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  }
  return () => listening.abort();
}

const between = (from: Point, to: Point): Vector => [to.clientX - from.clientX, to.clientY - from.clientY];
