import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { endWithUs } from '../sandbox/endWithUs';

/** A browser, a node and its services keep about two processors busy. */
export const LANES = 4;

/**
 * Opens places where journeys run side by side, each with a build and a sandbox of its own. The journeys find their base
 * ports in `ZORVA_LANES`: a test file takes the place of the worker that runs it.
 */
export async function openLanes(count: number): Promise<void> {
  const ports = await Promise.all(Array.from({ length: count }, openLane));
  process.env.ZORVA_LANES = ports.join(' ');
}

function openLane(): Promise<string> {
  const lane = spawn(process.execPath, ['scripts/run.cjs', 'lane'], { stdio: ['ignore', 'pipe', 'inherit'] });
  endWithUs(lane);
  return new Promise((resolve, reject) => {
    lane.on('exit', () => reject(new Error('The application or its sandbox did not start.')));
    createInterface(lane.stdout).on('line', (line) => {
      const port = /^ready (\d+)$/.exec(line)?.[1];
      if (port) resolve(port);
      else console.log(line);
    });
  });
}
