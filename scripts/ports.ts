import { createServer } from 'node:net';

/** The application's port and the sandbox's behind it. */
export const PORTS_IN_USE = 8;

export const isFree = (port: number): Promise<boolean> =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

/** The first base from which all ports are free. It starts at a random place, so that runs side by side rarely meet. */
export async function findFreeBase(): Promise<number> {
  for (let tries = 0; tries < 100; tries += 1) {
    const base = 20_000 + 10 * Math.floor(Math.random() * 1_200);
    const free = await Promise.all(
      Array.from({ length: PORTS_IN_USE }, (_, offset) => isFree(base + offset)),
    );
    if (free.every(Boolean)) return base;
  }
  throw new Error(`Found no ${PORTS_IN_USE} free ports in a row.`);
}
