/** Tells, at each change, whether a finger is down on the page. Gives back how to stop. */
export function followFingers(tell: (isDown: boolean) => void): () => void {
  const ending = new AbortController();
  const options = { capture: true, passive: true, signal: ending.signal };
  const feel = ({ touches }: TouchEvent) => tell(touches.length > 0);
  const start = (event: TouchEvent) => {
    feel(event);
    // Only what the finger was put on surely hears of its end: it may have left the page by then.
    const touched = event.target as HTMLElement;
    touched.addEventListener('touchend', feel, options);
    touched.addEventListener('touchcancel', feel, options);
  };
  document.addEventListener('touchstart', start, options);
  return () => ending.abort();
}
