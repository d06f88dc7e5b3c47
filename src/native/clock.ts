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
