import { createServer } from 'vite';
import { startSandbox } from '../sandbox';
import { isFree } from './ports';
import { onStop } from './stop';
import { viteConfig } from './viteConfig';

const basePort = Number(process.env.ZORVA_PORT ?? 4200);

await start().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});

async function start(): Promise<void> {
  if (!(await isFree(basePort)))
    throw new Error(`Port ${basePort} is in use. Choose another one: ZORVA_PORT=5200 npm start`);
  const sandbox = await startSandbox({ basePort, lively: true }).catch((error: unknown) => {
    throw new Error(`The sandbox did not start: ${error instanceof Error ? error.message : error}`);
  });
  const server = await createServer({
    ...viteConfig('development'),
    server: { host: '127.0.0.1', port: basePort, strictPort: true },
  });
  await server.listen();
  onStop(async () => {
    await server.close();
    await sandbox.close();
  });
  console.log(`\n  Zorva: http://127.0.0.1:${basePort}/\n`);
}
