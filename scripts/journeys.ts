import { openRun } from './openRun';
import { runTool } from './tool';

// The journeys alone, or some of them: npm run journeys -- e2e/start.test.ts
const run = await openRun();
await run.buildAndServe();
await run.startSandbox();
const succeeded = await runTool('vitest', 'run', '--project=journeys', ...process.argv.slice(3));
process.exit(succeeded ? 0 : 1);
