import { mkdirSync, rmSync } from 'node:fs';
import { startSandbox } from '../sandbox';
import { findBrowser } from './browser';
import { findFreeBase } from './ports';
import { buildAndServe } from './serve';

/**
 * What one run of the tests needs for itself, since several people may test in one checkout at once: free ports, a
 * folder, and on demand the built application and a sandbox. All of it lasts as long as this process.
 */
export async function openRun() {
  const basePort = await findFreeBase();
  const folder = `.test/${basePort}`;
  process.env.ZORVA_PORT = String(basePort);
  mkdirSync(folder, { recursive: true });
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  // A signal would end the process without that event. A run that was stopped has not succeeded.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

  return {
    folder,
    buildAndServe: () => buildAndServe(folder, basePort),
    async startSandbox() {
      process.env.CHROMIUM_PATH = findBrowser();
      await startSandbox({ basePort, lively: false });
    },
  };
}
