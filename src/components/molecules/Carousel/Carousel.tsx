import { Children, type ReactElement, type ReactNode, useMemo, useRef } from 'react';
import { nearestSpot } from '~/lib/slides';
import { isDesktop, isDevelopmentBrowser } from '~/native/device';
import { translate } from '~/translations';
import { Flex } from '../../atoms/Flex';
import { innerFocusRing } from '../../focus';
import { styled } from '../../styled';
import { easings } from '../../theme/easings';
import { elevationOffset8 } from '../../theme/elevationOffsets';
import { DURATION, type PostChange, useCarouselState } from './useCarouselState';

const Box = styled(Flex)`
  position: relative;
  width: 100%;
  overflow: hidden;
  /* Hidden content can still be scrolled, by a search for a text in it for one. Newer web views forbid that too. */
  overflow: clip;
  touch-action: pan-y;
  user-select: none;
  -webkit-touch-callout: none;
`;

/** As wide as one slide. The others lie beside it, outside of its box. */
const Track = styled.div<{ readonly isDragging: boolean }>`
  display: grid;
  grid-template-columns: 100%;
  transition: ${({ isDragging }) => (isDragging ? 'none' : `transform ${DURATION}ms ${easings.easeInOutQuint}`)};
  will-change: transform;
`;

const Slide = styled.div<{ readonly gutter: number }>`
  display: grid;
  grid-template-columns: 100%;
  grid-area: 1 / 1;
  min-height: 1px;
  padding: 0 ${({ gutter }) => gutter / 2}px;
  line-height: 0;
`;

const Arrow = styled.button`
  position: absolute;
  z-index: ${elevationOffset8};
  top: 0;
  bottom: 0;
  padding: 0;
  border: none;
  background: transparent;
  outline: none;
  &:focus-visible {
    ${innerFocusRing}
  }
`;

type CarouselProps = {
  readonly children: ReactNode;
  /** The slide that the owner wants to be shown. */
  readonly index?: number;
  /** Told when anything but `index` has brought another slide. */
  readonly onPostChange?: PostChange;
  /** How much of the slides at both sides is to be seen, in pixels. */
  readonly siblingVisibleSize?: number;
  /** Between two slides, in pixels. */
  readonly gutter?: number;
  readonly swipeable?: boolean;
  readonly autoPlay?: boolean;
  /** After the last slide comes the first. */
  readonly infinite?: boolean;
  readonly className?: string;
};

/** Slides side by side, one of them in the middle. */
export function Carousel({
  children,
  index = 0,
  onPostChange = ignore,
  siblingVisibleSize = 0,
  gutter = 8,
  swipeable = true,
  autoPlay = false,
  infinite = false,
  className = '',
}: CarouselProps) {
  // An entry that shows nothing is no slide, yet keeps the room at the sides.
  const isSingle = Children.count(children) === 1;
  const slides = useMemo(() => Children.toArray(children) as ReactElement[], [children]);
  const wraps = infinite && slides.length > 1;
  const box = useRef<HTMLDivElement>(null);
  const { position, activeIndex, dragged, moveTo } = useCarouselState({
    box,
    index,
    onPostChange,
    slideCount: slides.length,
    swipeable: swipeable && slides.length > 1,
    autoPlay,
    wraps,
  });

  // Two slides are each other's neighbours on both sides, so some slides are there more than once.
  const rounds = wraps ? Math.ceil(FEWEST_IN_A_ROUND / slides.length) : 1;
  const places = Array.from({ length: rounds * slides.length }, (_, place) => place);
  const strip = isSingle ? 0 : siblingVisibleSize;
  const hasArrows = strip > 0 && (isDesktop() || isDevelopmentBrowser());
  return (
    <Box ref={box} data-hook="carousel" className={className}>
      <Track
        isDragging={dragged !== 0}
        style={{
          margin: `0 ${strip}px`,
          transform: `translate3d(calc(${-100 * position}% + ${dragged}px), 0, 0)`,
        }}
      >
        {places.map((place) => {
          const slide = slides[place % slides.length]!;
          const spot = wraps ? nearestSpot(place, places.length, position) : place;
          return (
            <Slide
              key={`${Math.floor(place / slides.length)} ${slide.key}`}
              gutter={isSingle ? 2 * gutter : gutter}
              inert={spot !== position}
              // Older web views do not know the other one.
              aria-hidden={spot !== position}
              style={{ transform: `translateX(${100 * spot}%)` }}
            >
              {slide}
            </Slide>
          );
        })}
      </Track>
      {hasArrows && (
        <>
          <Arrow
            type="button"
            aria-label={translate('shared.go_back')}
            disabled={!wraps && activeIndex === 0}
            style={{ left: 0, width: strip, cursor: 'w-resize' }}
            onClick={() => moveTo(position - 1)}
          />
          <Arrow
            type="button"
            aria-label={translate('shared.next')}
            disabled={!wraps && activeIndex === slides.length - 1}
            style={{ right: 0, width: strip, cursor: 'e-resize' }}
            onClick={() => moveTo(position + 1)}
          />
        </>
      )}
    </Box>
  );
}

/** So many that the slides on both sides of a movement are still there. */
const FEWEST_IN_A_ROUND = 5;

const ignore = (): void => {};
