import { mkdir, rm } from 'node:fs/promises';
import { startSandbox } from '../sandbox';
import { findBrowser } from './browser';
import { findFreeBase } from './ports';
import { buildAndServe } from './serve';
import { onStop } from './stop';

/**
 * What one run of the tests needs for itself, since several people may test in one checkout at once: free ports, a
 * folder, and on demand the built application and a sandbox.
 */
export async function openRun() {
  const basePort = await findFreeBase();
  const folder = `.test/${basePort}`;
  process.env.ZORVA_PORT = String(basePort);
  await mkdir(folder, { recursive: true });

  const opened: (() => Promise<unknown>)[] = [() => rm(folder, { recursive: true, force: true })];
  const close = async (): Promise<void> => {
    for (const end of opened.splice(0).reverse()) await end();
  };
  onStop(close);

  return {
    folder,
    close,
    async buildAndServe() {
      opened.push(await buildAndServe(folder, basePort));
    },
    async startSandbox() {
      process.env.CHROMIUM_PATH = findBrowser();
      const sandbox = await startSandbox({ basePort, lively: false });
      opened.push(() => sandbox.close());
    },
  };
}
