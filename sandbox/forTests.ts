import { afterAll } from 'vitest';
import { findFreeBase } from '../scripts/ports';
import { startSandbox } from '.';
import { inBrowser } from './devices/inNode';
import { order } from './order';
import { publicKeys } from './signatures';

export { order };

/**
 * A sandbox of its own for a test that runs without a browser, and a device with nothing stored. The application fixes
 * its addresses when it is loaded, so this import must come first; a comment with an empty line behind it keeps the
 * others from being sorted before it.
 *
 * @example
 * import { order } from '../../sandbox/forTests';
 *
 * // The sandbox stands before the application is loaded.
 *
 * import { vault } from '~/wallet/vault';
 */
const basePort = await findFreeBase();
process.env.ZORVA_PORT = String(basePort);
process.env.ZORVA_SIGNATURE_KEYS = publicKeys();
inBrowser();

const at = (port: number) => `http://127.0.0.1:${basePort + port}`;
export const GATEWAY = at(1);
export const SERVICES = at(3);
export const NODE = at(5);

const sandbox = await startSandbox({ basePort, lively: false });
afterAll(() => sandbox.close());

/** Whether this request hands a signed transaction to a gateway. */
export const isBroadcast = (url: unknown): boolean => /\/(transaction\/raw|broadcast)$/.test(String(url));

const { fetch } = globalThis;
const broadcasts: Promise<unknown>[] = [];
globalThis.fetch = (url, request) => {
  const answer = fetch(url, request);
  if (isBroadcast(url)) broadcasts.push(answer);
  return answer;
};

/** The network forgets a payment. The second gateway may still be passing it on when the first one has taken it. */
export async function drop(hash: string): Promise<void> {
  await Promise.allSettled(broadcasts);
  await order('DELETE', `/transactions/${hash}`);
}
