/** Tells, at each change, whether a finger is down on the page. Gives back how to stop. */
export function followFingers(tell: (isDown: boolean) => void): () => void {
  const feel = ({ touches }: TouchEvent) => tell(touches.length > 0);
  const ending = new AbortController();
  for (const event of ['touchstart', 'touchend', 'touchcancel'] as const)
    document.addEventListener(event, feel, { capture: true, passive: true, signal: ending.signal });
  return () => ending.abort();
}
