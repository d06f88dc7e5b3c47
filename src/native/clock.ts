let read = (): number => Date.now();

/** Milliseconds since 1970. */
export const now = (): number => read();

/** Whole seconds since 1970, as the chains and most services count. */
export const getUnixTimestamp = (): number => Math.floor(now() / 1000);

/** Lets tests choose the time; without an argument the device's clock counts again. */
export function setClock(clock: () => number = () => Date.now()): void {
  read = clock;
}

export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

type Scheduler = {
  postTask<Result>(
    work: () => Promise<Result>,
    options: { readonly priority: 'background' },
  ): Promise<Result>;
};

/**
 * Runs long work that pauses now and then for the page. Without a word Chromium would go on with it before it draws the
 * next frame.
 */
export const inBackground = <Result>(work: () => Promise<Result>): Promise<Result> =>
  (globalThis as { scheduler?: Partial<Scheduler> }).scheduler?.postTask?.(work, {
    priority: 'background',
  }) ?? work();

/** Milliseconds of work that leave time for everything else in a frame. */
const STEP = 8;

/** Goes through the steps of long work, and lets the page draw in between. */
export async function inSteps<Result>(work: Generator<void, Result>): Promise<Result> {
  for (;;) {
    const start = performance.now();
    do {
      const { done, value } = work.next();
      if (done) return value;
    } while (performance.now() - start < STEP);
    await wait(0);
  }
}
