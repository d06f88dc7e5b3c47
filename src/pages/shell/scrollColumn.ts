import type { WheelEvent } from 'react';

/**
 * In a wide window the pages keep to a column. A wheel that turns beside it moves what lies in the column at the same
 * height, as it would on a page that fills the window.
 */
export function scrollColumn({ target, currentTarget, clientY, deltaY }: WheelEvent<HTMLElement>): void {
  if (target !== currentTarget) return;
  let box = document.elementFromPoint(currentTarget.clientWidth / 2, clientY);
  while (box && box !== currentTarget && !canScroll(box)) box = box.parentElement;
  if (box !== currentTarget) box?.scrollBy({ top: deltaY, behavior: 'instant' });
}

const canScroll = (box: Element): boolean =>
  box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY);
