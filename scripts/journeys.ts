import { spawnSync } from 'node:child_process';
import { openRun } from './openRun';

// The journeys alone, or some of them: npm run journeys -- e2e/start.test.ts
const run = await openRun();
await run.buildAndServe();
await run.startSandbox();
const { status } = spawnSync(
  'node_modules/.bin/vitest',
  ['run', '--project=journeys', ...process.argv.slice(3)],
  { stdio: 'inherit' },
);
await run.close();
process.exit(status ?? 1);
