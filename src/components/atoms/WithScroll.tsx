import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { styled } from '../styled';
import { Flex } from './Flex';

/** In milliseconds after the last scroll event. */
const PAUSE = 50;

type WithScrollHandler = { readonly withScrollHandler?: (position: Record<string, number>) => void };

/**
 * Gives a component its `scrollTop`: how far it has moved above the top of the screen. After each pause in scrolling
 * the owner hears, under `scrollName`, the offset that brings it back there.
 */
export const WithScroll =
  <Props extends object>(
    Component: ComponentType<Props & { scrollTop?: number }>,
    scrollName = 'lastScrollTop',
  ) =>
  (props: Props & WithScrollHandler) => (
    <ScrollPosition onChange={(position) => props.withScrollHandler?.({ [scrollName]: position })}>
      {(scrollTop) => <Component scrollTop={scrollTop} {...props} />}
    </ScrollPosition>
  );

const Box = styled(Flex)`
  width: 100%;
`;

type ScrollPositionProps = {
  readonly children: (scrollTop: number) => ReactNode;
  readonly onChange: (position: number) => void;
};

function ScrollPosition({ children, onChange }: ScrollPositionProps) {
  const box = useRef<HTMLDivElement>(null);
  const [scrollTop, setScrollTop] = useState(0);

  const updateScrollPosition = useEffectEvent(() => {
    const { top } = box.current!.getBoundingClientRect();
    setScrollTop(-top);
    onChange(box.current!.offsetTop - top);
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => updateScrollPosition(), PAUSE);
    };
    updateScrollPosition();
    // Scroll events of inner areas do not rise: only on their way down do they pass the window.
    window.addEventListener('scroll', wait, true);
    return () => {
      window.removeEventListener('scroll', wait, true);
      clearTimeout(timer);
    };
  }, []);

  return <Box ref={box}>{children(scrollTop)}</Box>;
}
