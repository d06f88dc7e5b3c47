import { findBrowser } from './browser';
import { LANES, openLanes } from './lanes';
import { runTool } from './tool';

// The journeys alone, or some of them: npm run journeys -- e2e/start.test.ts
process.env.CHROMIUM_PATH = findBrowser();
const chosen = process.argv.slice(3);
const files = chosen.filter((value) => value.endsWith('.ts')).length;
await openLanes(Math.min(files || LANES, LANES));
const succeeded = await runTool('vitest', 'run', '--project=journeys', ...chosen);
process.exit(succeeded ? 0 : 1);
