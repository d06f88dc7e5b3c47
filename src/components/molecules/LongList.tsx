import { type ComponentProps, type ReactElement, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Flex } from '../atoms/Flex';

type LongListProps = Omit<ComponentProps<typeof Flex>, 'children'> & {
  /** Each with a key. */
  readonly children: readonly ReactElement[];
  /** In pixels: what a row is expected to need. */
  readonly rowHeight: number;
  /** In pixels: how far the page is scrolled when it opens. */
  readonly initialScrollTop?: number;
};

/** In pixels, by the keys of the rows: a list that opens again has its rows where they were. */
const lastHeights = new Map<string, number>();

/**
 * Rows that are drawn when they come near the view, and then stay: hundreds open as fast as ten. They may be of any height
 * and have a state; for those that are all alike, `useRowsInView` is enough.
 */
export function LongList({ children, rowHeight, initialScrollTop = 0, ...others }: LongListProps) {
  const list = useRef<HTMLDivElement>(null);
  const [firstTop] = useState(initialScrollTop);
  const [drawn, setDrawn] = useState<ReadonlySet<string>>(new Set());
  const keys = children.map(({ key }) => String(key));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another row has another place.
  useEffect(() => {
    const observer = new IntersectionObserver(
      (places) => {
        const near = places.flatMap(({ isIntersecting, target }) =>
          isIntersecting ? [(target as HTMLElement).dataset.row!] : [],
        );
        if (near.length > 0) setDrawn((before) => new Set([...before, ...near]));
      },
      { root: findScroller(list.current!), rootMargin: '100%' },
    );
    for (const place of list.current!.children) observer.observe(place);
    return () => observer.disconnect();
  }, [keys.join()]);

  useLayoutEffect(() => {
    const places = list.current!.children as HTMLCollectionOf<HTMLElement>;
    return () => {
      for (const place of places) lastHeights.set(place.dataset.row!, place.offsetHeight);
    };
  }, []);

  let bottom = -firstTop;
  return (
    <Flex ref={list} {...others}>
      {children.map((row, index) => {
        const key = keys[index]!;
        const height = lastHeights.get(key) ?? rowHeight;
        bottom += height;
        const isInFirstView = bottom > -window.innerHeight && bottom < window.innerHeight;
        const isDrawn = isInFirstView || drawn.has(key);
        return (
          <div key={key} data-row={key} style={isDrawn ? undefined : { height }}>
            {isDrawn && row}
          </div>
        );
      })}
    </Flex>
  );
}

/** What an element scrolls in. */
function findScroller(element: HTMLElement): HTMLElement | null {
  const parent = element.parentElement;
  return !parent || /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : findScroller(parent);
}
