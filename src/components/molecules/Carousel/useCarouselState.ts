import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { nearestSpot, slideAt } from '~/lib/slides';
import { isHorizontal } from '~/lib/swipe';
import { followDrags } from '../../drags';

/** Of a change of slides, in milliseconds. */
export const DURATION = 250;
/** How long a slide stays when they advance by themselves. */
const AUTO_PLAY_INTERVAL = 5000;

/** The share of the width that a swipe must cover. */
const MIN_SWIPE = 0.2;
/** How much a slide follows the finger where there is no other one. */
const EDGE_FRICTION = 0.35;

export type PostChange = (change: { readonly activeIndex: number }) => void;

type Settings = {
  readonly box: RefObject<HTMLElement | null>;
  readonly index: number;
  readonly onPostChange: PostChange;
  readonly slideCount: number;
  readonly swipeable: boolean;
  readonly autoPlay: boolean;
  readonly wraps: boolean;
};

/** Where a carousel stands: `position` counts on without end when it wraps, and `dragged` is what a finger adds. */
export function useCarouselState({
  box,
  index,
  onPostChange,
  slideCount,
  swipeable,
  autoPlay,
  wraps,
}: Settings) {
  const [lastPosition, setPosition] = useState(0);
  const [dragged, setDragged] = useState(0);
  const within = (target: number): number => (wraps ? target : Math.max(Math.min(target, slideCount - 1), 0));
  // The owner may have taken slides away.
  const position = within(lastPosition);
  const activeIndex = wraps ? slideAt(position, slideCount) : position;
  const moveTo = (target: number): void => setPosition(within(target));

  const follow = useEffectEvent((target: number) =>
    moveTo(wraps ? nearestSpot(target, slideCount, position) : target),
  );
  // Before anything else happens: the timer below would take a slide that lags behind for the user's choice.
  useLayoutEffect(() => follow(index), [index]);

  const handleChange = useEffectEvent((shown: number) => {
    if (shown !== index) onPostChange({ activeIndex: shown });
  });
  useEffect(() => {
    const timer = setTimeout(() => handleChange(activeIndex), DURATION);
    return () => clearTimeout(timer);
  }, [activeIndex]);

  const drag = useEffectEvent((x: number) =>
    setDragged(within(position - Math.sign(x)) === position ? x * EDGE_FRICTION : x),
  );
  const letGo = useEffectEvent((x: number) => {
    setDragged(0);
    if (Math.abs(x) > box.current!.clientWidth * MIN_SWIPE) moveTo(position - Math.sign(x));
  });
  useEffect(() => {
    if (!swipeable) return;
    return followDrags(
      box.current!,
      {
        onMove: (delta) => isHorizontal(delta) && drag(delta[0]),
        onEnd: (delta) => letGo(isHorizontal(delta) ? delta[0] : 0),
      },
      { byMouse: false },
    );
  }, [box, swipeable]);

  const isDragging = dragged !== 0;
  const advance = useEffectEvent(moveTo);
  useEffect(() => {
    if (!autoPlay || isDragging) return;
    const timer = setTimeout(() => advance(position + 1), AUTO_PLAY_INTERVAL);
    return () => clearTimeout(timer);
  }, [autoPlay, isDragging, position]);

  return { position, activeIndex, dragged, moveTo };
}
