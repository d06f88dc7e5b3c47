import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { DIGITS, type Key } from '~/lib/keypad';

/**
 * Lets whoever sits at a computer type on a keypad's keys with their own: not while a dialog, a sheet or the loader
 * covers it. The keypad takes the reference.
 */
export function useTypedKeys(onPress: (key: Key) => void): RefObject<HTMLDivElement | null> {
  const keypad = useRef<HTMLDivElement>(null);
  const hear = useEffectEvent((event: KeyboardEvent) => {
    const key = toKey(event.key);
    const isMeant = !event.ctrlKey && !event.metaKey && !event.altKey && !isField(event.target);
    if (key && isMeant && isOnTop(keypad.current!)) onPress(key);
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => hear(event);
    window.addEventListener('keydown', listener);
    return () => window.removeEventListener('keydown', listener);
  }, []);
  return keypad;
}

function toKey(name: string): Key | undefined {
  if (name === 'Backspace') return 'backspace';
  // Many keyboards have a comma where the point is expected.
  if (name === '.' || name === ',') return '.';
  return ([...DIGITS, '0'] as const).find((digit) => digit === name);
}

const isField = (target: EventTarget | null): boolean =>
  target instanceof Element && target.matches('input, textarea');

function isOnTop(element: HTMLElement): boolean {
  const { left, top, width } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top + 1));
}
