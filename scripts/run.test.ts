/*
 * Starts the whole application from outside, as a user would, and looks only at its output and its
 * ports. One test ends npm and waits until the ports are free again; the other makes the start
 * fail and compares all of stderr, so that a stack trace or a second line would fail it too.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { expect, test } from 'vitest';
import { findFreeBase, findPortInUse } from './ports';

const { PATH, HOME } = process.env;

// SIGKILL can be neither caught nor passed on, so in that case the processes below npm have to
// notice by themselves that it is gone.
test.each(['SIGTERM', 'SIGINT', 'SIGKILL'] as const)(
  'once %s has ended npm, nothing is left',
  async (signal) => {
    const base = await findFreeBase();
    const npm = spawn('npm', ['start'], { env: { PATH, HOME, ZORVA_PORT: String(base) } });
    let output = '';
    npm.stdout.on('data', (text) => {
      output += text;
    });
    await expect.poll(() => output, { timeout: 60_000 }).toContain(`http://127.0.0.1:${base}/`);
    npm.kill(signal);
    // The claim from `findFreeBase` is still held on `base + 9`, but only `base` to `base + 7` are
    // probed here, so it does not count as in use.
    await expect.poll(() => findPortInUse(base), { timeout: 30_000 }).toBeUndefined();
  },
  100_000,
);

/** What `npm start` says when it cannot start. */
const complaint = (port: number, ...options: string[]) =>
  spawnSync(process.execPath, [...options, 'scripts/run.cjs', 'start'], {
    env: { PATH, HOME, ZORVA_PORT: String(port) },
    encoding: 'utf8',
    // One that starts after all would go on for ever.
    timeout: 60_000,
  }).stderr;

test('one line tells why it does not start', async () => {
  const base = await findFreeBase();
  // Loaded by `--import`, this runs before `scripts/run.cjs` reads the version: 18 is below 20, so
  // the start ends there.
  const pretence = `Object.defineProperty(process, 'versions', { value: { node: '18.20.1' } })`;
  expect(complaint(base, '--import', `data:text/javascript,${pretence}`)).toBe(
    'Zorva needs Node 20.19 or newer; this is 18.20.1.\n',
  );
  // The fourth of the eight probed ports: the three before it are free, so the message has to name
  // this one.
  const other = createServer().listen(base + 3, '127.0.0.1');
  await once(other, 'listening');
  expect(complaint(base)).toBe(`Port ${base + 3} is in use. Choose others: ZORVA_PORT=5200 npm start\n`);
  other.close();
});
