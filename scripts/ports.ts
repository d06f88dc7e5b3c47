import { createServer, type Server } from 'node:net';

/** The application's port and the sandbox's behind it. */
const PORTS_IN_USE = 8;
/** Bases lie ten apart; the last port of each ten tells that they are taken. */
const SPACING = 10;

export async function findPortInUse(base: number): Promise<number | undefined> {
  for (let port = base; port < base + PORTS_IN_USE; port += 1) {
    const probe = await listen(port);
    if (!probe) return port;
    await new Promise((resolve) => probe.close(resolve));
  }
  return undefined;
}

/**
 * A base from which all ports are free, and are left alone by others who look for one, as long as this process lives. It
 * lies at a random place, so that runs side by side rarely meet.
 */
export async function findFreeBase(): Promise<number> {
  for (let tries = 0; tries < 100; tries += 1) {
    const base = 20_000 + SPACING * Math.floor(Math.random() * 1_200);
    const claim = await listen(base + SPACING - 1);
    if (claim && !(await findPortInUse(base))) {
      claim.unref();
      return base;
    }
    claim?.close();
  }
  throw new Error(`Found no ${PORTS_IN_USE} free ports in a row.`);
}

const listen = (port: number): Promise<Server | undefined> =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(undefined));
    server.listen(port, '127.0.0.1', () => resolve(server));
  });
