import { type ComponentProps, type ReactElement, useEffect, useRef, useState } from 'react';
import { Flex } from '../atoms/Flex';

type LongListProps = Omit<ComponentProps<typeof Flex>, 'children'> & {
  /** Each with a key. */
  readonly children: readonly ReactElement[];
  /** In pixels: what a row is expected to need, and has until it is drawn. */
  readonly rowHeight: number;
  /** In pixels: how far the page is scrolled when it opens. */
  readonly initialScrollTop?: number;
};

/**
 * Rows that are drawn when they come near the view, and then stay: hundreds open as fast as ten. They may be of any height
 * and have a state; for those that are all alike, `useRowsInView` is enough.
 */
export function LongList({ children, rowHeight, initialScrollTop = 0, ...others }: LongListProps) {
  const list = useRef<HTMLDivElement>(null);
  const [drawn, setDrawn] = useState<ReadonlySet<string>>(new Set());
  const [firstTop] = useState(initialScrollTop);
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

  const isInFirstView = (index: number): boolean => {
    const top = index * rowHeight - firstTop;
    return top > -window.innerHeight && top < window.innerHeight;
  };
  return (
    <Flex ref={list} {...others}>
      {children.map((row, index) => {
        const key = keys[index]!;
        const isDrawn = drawn.has(key) || isInFirstView(index);
        return (
          <div key={key} data-row={key} style={{ minHeight: isDrawn ? undefined : rowHeight }}>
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
