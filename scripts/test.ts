/*
 * Runs the checks one after another, adds up what passed and failed, and turns the sum into the
 * exit code. A step that fails or throws is counted and does not hold up the next, so one run
 * shows all that is wrong. The steps share the run's folder and the environment variables, which
 * child processes inherit.
 */
import { readFile } from 'node:fs/promises';
import { findBrowser } from './browser';
import { LANES, openLanes } from './lanes';
import { openRun } from './openRun';
import { runTool } from './tool';

type Result = { passed: number; failed: number };

const testRun = await openRun();
/**
 * The elements are awaited in order. The journeys need the step before them, which leaves the
 * ports of the lanes in `ZORVA_LANES`.
 */
const results = [
  await step('Types', () => runTool('tsc', '--project', '.')),
  await step('Lint', () => runTool('biome', 'ci', '.')),
  await step('Unit tests', () => runTests('unit')),
  await step('Build', async () => {
    // Set inside the step, so that an error from `findBrowser` counts as a failed build instead of
    // ending the run.
    process.env.CHROMIUM_PATH = findBrowser();
    await openLanes(LANES);
    return true;
  }),
  await step('Journeys', () => runTests('journeys')),
];

const sum = (part: keyof Result): number => results.reduce((total, result) => total + result[part], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
// Exiting also fires the event on which `openRun` removes the folder.
process.exit(sum('failed') === 0 ? 0 : 1);

/** One part of the run; a part that is no set of tests counts as one. */
async function step(name: string, work: () => Promise<boolean | Result>): Promise<Result> {
  console.log(`\n— ${name}`);
  try {
    const result = await work();
    if (typeof result !== 'boolean') return result;
    return { passed: Number(result), failed: Number(!result) };
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    return { passed: 0, failed: 1 };
  }
}

async function runTests(project: string): Promise<Result> {
  const report = `${testRun.folder}/${project}.json`;
  const succeeded = await runTool(
    'vitest',
    'run',
    `--project=${project}`,
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${report}`,
  );
  // When vitest ended without writing a report, reading it throws, and `step` counts one failure.
  const { numPassedTests, numFailedTests } = JSON.parse(await readFile(report, 'utf8'));
  // A file that does not even load fails the run without failing a test.
  return { passed: numPassedTests, failed: Math.max(numFailedTests, Number(!succeeded)) };
}
