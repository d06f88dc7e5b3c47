export type Queue = ReturnType<typeof createQueue>;
type Write = { text: string; readonly written: Promise<void> };

/**
 * Runs the operations on one key one after the other, in the order in which they were asked for. A write that still
 * waits when the next one arrives takes over its text: only the newest is worth writing.
 */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  let waiting: Write | undefined;

  function run<Result>(operation: () => Promise<Result>): Promise<Result> {
    // Whatever comes between two writes has to see the first.
    waiting = undefined;
    const result = last.then(operation, operation);
    last = result;
    return result;
  }

  function write(text: string, store: (text: string) => Promise<void>): Promise<void> {
    if (waiting) {
      waiting.text = text;
      return waiting.written;
    }
    const next: Write = {
      text,
      written: run(() => {
        if (waiting === next) waiting = undefined;
        return store(next.text);
      }),
    };
    waiting = next;
    return next.written;
  }

  return { run, write };
}
