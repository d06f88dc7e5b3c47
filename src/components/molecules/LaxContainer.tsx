import type { ComponentProps } from 'react';
import { Flex } from '../atoms/Flex';
import { useScrollAnimatedElement } from '../hooks/useScrollAnimation';

type LaxContainerProps = ComponentProps<typeof Flex> & {
  /** Tracks such as "0 1, 23 0": how far the page has scrolled, and the value there. */
  readonly 'data-scroll-opacity'?: string;
  readonly 'data-scroll-scale'?: string;
};

/** A box that fades and shrinks as its page scrolls. */
export const LaxContainer = (props: LaxContainerProps) => (
  <Flex {...props} ref={useScrollAnimatedElement()} />
);
