import { openRun } from './openRun';

// The application and a sandbox of its own, for journeys that run beside others. It tells its base port when all stands,
// and lasts until whoever started it ends.
const run = await openRun();
await run.buildAndServe();
await run.startSandbox();
console.log(`ready ${process.env.ZORVA_PORT}`);
