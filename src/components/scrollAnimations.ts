import { valueAt } from '~/lib/scrollTrack';

/**
 * Moves elements as a page scrolls. An element says itself how, in tracks of `valueAt`: `data-scroll-opacity` and
 * `data-scroll-scale`.
 */
export const scrollAnimations = createScrollAnimations();

function createScrollAnimations() {
  const elements = new Set<HTMLElement>();
  let offset = 0;

  const show = (element: HTMLElement): void => {
    const { scrollOpacity, scrollScale } = element.dataset;
    if (scrollOpacity) element.style.opacity = String(valueAt(scrollOpacity, offset));
    if (scrollScale) element.style.transform = `scale(${valueAt(scrollScale, offset)})`;
  };

  return {
    /** Takes how far the page has scrolled, in pixels. */
    update(scrollTop: number): void {
      offset = scrollTop;
      elements.forEach(show);
    },
    add(element: HTMLElement): void {
      elements.add(element);
      show(element);
    },
    remove(element: HTMLElement): void {
      elements.delete(element);
    },
  };
}
