import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { isOpenAfter } from '~/lib/swipe';
import { Flex } from '../atoms/Flex';
import { followDrags } from '../drags';
import { styled } from '../styled';
import { easings } from '../theme/easings';
import { elevationOffset1 } from '../theme/elevationOffsets';

const SwipeArea = styled(Flex)<{ readonly isSwiping: boolean }>`
  position: relative;
  z-index: ${elevationOffset1};
  cursor: pointer;
  touch-action: pan-y;
  transition: transform 0.2s ${easings.easeInOutQuad};
  & > * {
    pointer-events: ${({ isSwiping }) => (isSwiping ? 'none' : 'auto')};
  }
`;

const Content = styled(Flex)`
  position: absolute;
  top: 0;
  left: 0;
  width: 100%;
`;

const INITIAL_POSITION = 0;

type SwipeState = {
  readonly isOpen: boolean;
  /** Where the content is during a swipe, in pixels: 0 when closed, and less the further it is open. */
  readonly swipedTo?: number;
  readonly lastScrollTop: number;
};

const INITIAL_STATE: SwipeState = { isOpen: false, lastScrollTop: 0 };

type WithSwipeProps = ComponentProps<typeof Flex> & {
  /** How far the content moves to the left, in pixels. */
  readonly openPosition?: number;
  /** Moved aside without a swipe, as when the Tab key reaches what lies behind. */
  readonly isUncovered?: boolean;
  /** Where the list around it stands. When that jumps far between two renders, the box closes. */
  readonly scrollTop?: number;
};

/**
 * Content that a swipe to the left moves aside, so that what lies behind it can be pressed. It takes no height: it lies
 * over what follows it in the same positioned parent.
 */
export function WithSwipe({
  children,
  openPosition = 100,
  isUncovered = false,
  scrollTop = 0,
  ...others
}: WithSwipeProps) {
  const area = useRef<HTMLDivElement>(null);
  const [{ isOpen, swipedTo, lastScrollTop }, setState] = useState(INITIAL_STATE);
  const isSwiping = swipedTo !== undefined;
  const pixelsSwiped = swipedTo ?? restOf(isOpen || isUncovered, openPosition);

  if (scrollTop !== lastScrollTop) {
    const jumped = Math.abs(scrollTop - lastScrollTop) > getResetThreshold();
    setState((state) => ({ ...(jumped ? INITIAL_STATE : state), lastScrollTop: scrollTop }));
  }

  useEffect(
    () =>
      followDrags(area.current!, {
        onMove(delta) {
          const [x, y] = delta;
          if (Math.abs(y) >= Math.abs(x)) return;
          setState((state) => {
            // Counted from the latest position, not from the start: the content runs ahead of the finger.
            const position = (state.swipedTo ?? restOf(state.isOpen, openPosition)) + x;
            return { ...state, swipedTo: Math.min(Math.max(position, -openPosition), INITIAL_POSITION) };
          });
        },
        onEnd: (delta) =>
          setState((state) =>
            state.swipedTo === undefined
              ? state
              : { ...state, isOpen: isOpenAfter(state.isOpen, delta, openPosition), swipedTo: undefined },
          ),
      }),
    [openPosition],
  );

  return (
    <SwipeArea
      {...others}
      ref={area}
      isSwiping={isSwiping}
      style={{ ...others.style, transform: `translate3d(${pixelsSwiped}px, 0, 0)` }}
    >
      <Content>{children}</Content>
    </SwipeArea>
  );
}

const restOf = (isOpen: boolean, openPosition: number): number => (isOpen ? -openPosition : INITIAL_POSITION);

let resetThreshold: number | undefined;

/** A quarter of the screen as it was at first: a keyboard makes it smaller for a while. */
function getResetThreshold(): number {
  resetThreshold ??= document.documentElement.clientHeight / 4;
  return resetThreshold;
}
