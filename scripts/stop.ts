/**
 * Runs `close` once when the process is asked to end, or when whoever started it is gone: npm does not pass every
 * signal on.
 */
export function onStop(close: () => Promise<void>): void {
  const parent = process.ppid;
  let stopping = false;
  const stop = async (): Promise<void> => {
    if (stopping) return;
    stopping = true;
    await close().catch(console.error);
    process.exit();
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, stop);
  setInterval(() => process.ppid !== parent && stop(), 500).unref();
}
