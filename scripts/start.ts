/*
 * Runs the sandbox and the development server in one process. Whatever is thrown here reaches
 * `scripts/run.cjs`, which prints the message alone and exits with 1.
 */
import { createServer } from 'vite';
import { startSandbox } from '../sandbox';
import { findPortInUse } from './ports';
import { viteConfig } from './viteConfig';

const basePort = Number(process.env.ZORVA_PORT ?? 4200);

/**
 * This comes before the sandbox starts, as its own ports would otherwise be found in use.
 */
const portInUse = await findPortInUse(basePort);
if (portInUse) throw new Error(`Port ${portInUse} is in use. Choose others: ZORVA_PORT=5200 npm start`);

await startSandbox({ basePort, lively: true }).catch((error: Error) => {
  throw new Error(`The sandbox did not start: ${error.message}`);
});
const server = await createServer({
  ...viteConfig('development'),
  server: { host: '127.0.0.1', port: basePort, strictPort: true },
});
await server.listen();
console.log(`\n  Zorva: http://127.0.0.1:${basePort}/\n`);
