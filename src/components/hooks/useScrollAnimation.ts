import { type RefObject, useLayoutEffect, useRef } from 'react';
import { scrollAnimations } from '../scrollAnimations';

/** Lets the scrolling of an element drive the animated elements of its page. */
export function useScrollAnimation(scrollableRef: RefObject<HTMLElement | null>): void {
  useLayoutEffect(() => {
    const element = scrollableRef.current;
    if (!element) return;
    const update = () => scrollAnimations.update(element.scrollTop);
    element.addEventListener('scroll', update);
    update();
    return () => element.removeEventListener('scroll', update);
  }, [scrollableRef]);
}

/** Gives the reference for an element that moves as its page scrolls. */
export function useScrollAnimatedElement<
  Element extends HTMLElement = HTMLDivElement,
>(): RefObject<Element | null> {
  const ref = useRef<Element>(null);
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    scrollAnimations.add(element);
    return () => scrollAnimations.remove(element);
  }, []);
  return ref;
}
