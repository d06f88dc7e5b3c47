import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { wait } from '~/native/clock';

/** What can cover the screen or a part of it, from the bottom up. The older full pages lie even above the loader. */
const LEVELS = ['page', 'sheet', 'dialog', 'loader', 'fullPage'] as const;

type Layer = {
  readonly level: (typeof LEVELS)[number];
  readonly element: HTMLElement;
  /** Gets the focus once the layer is on top. Without it, the layer itself does, or the title of a page. */
  next: Element | null | undefined;
  /** It has been on top. */
  isSeen: boolean;
};

/** Those on the screen, in their order. */
const layers: Layer[] = [];
/** What a page shows beside the sheet on top of it. */
let besideSheet: readonly Element[] = [];

/**
 * Keeps the focus within what lies on top, so that who has the pages read aloud hears what has opened, and nobody reads
 * or presses what lies beneath. The element of the layer takes the reference and, unless it is a page, a `tabIndex` of
 * -1. When the layer goes, the focus returns to where it was. No field for text gets it then, which would open a phone's
 * keyboard: only what a new layer is for may be one, its `initialFocus`, or what a page gives the focus to as it opens.
 *
 * @param shown What the layer shows, as its dialog, or whether it does. The next dialog is told like a new layer.
 */
export function useLayer(
  level: Layer['level'],
  shown: unknown = true,
  initialFocus?: RefObject<HTMLElement | null>,
): RefObject<HTMLDivElement | null> {
  const box = useRef<HTMLDivElement>(null);
  const findFirst = useEffectEvent(() => initialFocus?.current);
  useEffect(() => {
    if (!shown) return;
    const element = box.current!;
    const layer = { level, element, next: findFirst(), isSeen: false };
    layers.push(layer);
    queueMicrotask(settle);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      // A sheet that closes lies in its page for a while.
      if (element.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
      // What has come of the work is shown right after the loader: nobody hears or presses anything else in between.
      if (level === 'loader') wait(0).then(settle);
      else queueMicrotask(settle);
    };
  }, [level, shown]);
  return box;
}

/** Comes after all effects of a change: a page may have gone with its sheet, and another one may be there. */
function settle(): void {
  layers.sort((one, other) => LEVELS.indexOf(one.level) - LEVELS.indexOf(other.level));
  const top = layers.at(-1);
  if (!top) return;
  const focused = document.activeElement;
  // Of a field that was removed with the focus in it, React hears nothing. It would hold the field, and a password in it.
  if (focused === document.body) top.element.dispatchEvent(new FocusEvent('focusout', { bubbles: true }));
  const holder = layers.filter(({ element }) => element.contains(focused)).at(-1);
  if (holder && holder !== top) holder.next = holder.isSeen && focused?.matches(TEXT_FIELDS) ? null : focused;
  for (const layer of layers) {
    // After the loader, another Enter would press the same button again.
    if (top.level === 'loader' && layer.isSeen) layer.next = null;
    const isCovered = !layer.element.contains(top.element);
    layer.element.toggleAttribute('inert', isCovered);
    // Older web views know only this one.
    if (isCovered) layer.element.setAttribute('aria-hidden', 'true');
    else layer.element.removeAttribute('aria-hidden');
  }
  for (const element of besideSheet) element.removeAttribute('aria-hidden');
  besideSheet = findBeside(top);
  for (const element of besideSheet) element.setAttribute('aria-hidden', 'true');
  if (holder !== top) focusWithin(top);
  top.next = null;
  top.isSeen = true;
}

/** Touches and the Tab key do not reach these anyway: the sheet sees to it. */
function findBeside({ element }: Layer): Element[] {
  const page = layers.find((layer) => layer.element.contains(element))!.element;
  const found: Element[] = [];
  for (let inner = element; inner !== page; inner = inner.parentElement!)
    found.push(...Array.from(inner.parentElement!.children).filter((other) => other !== inner));
  return found.filter((other) => !other.hasAttribute('aria-hidden'));
}

const TEXT_FIELDS = 'input:not([type="checkbox"]), textarea';
const HEADINGS = 'h1, h2, h3, h4, h5, h6, [role="heading"]';

/** What is gone or hidden does not take the focus. */
function focusWithin({ level, element, next }: Layer): void {
  if (next && takesFocus(next)) return;
  if (level !== 'page' && level !== 'fullPage') takesFocus(element);
  else
    Array.from(element.querySelectorAll(HEADINGS)).some((title) => {
      title.setAttribute('tabindex', '-1');
      return takesFocus(title);
    });
}

function takesFocus(element: Element): boolean {
  // The layer may still be on its way: nothing scrolls to where it is now.
  (element as HTMLElement).focus({ preventScroll: true });
  return document.activeElement === element;
}
