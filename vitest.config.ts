import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: { alias: { '~': resolve(import.meta.dirname, 'src') } },
  test: {
    // What the application logs while a worker ends would be a message without an answer, and fail the run.
    disableConsoleIntercept: true,
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,sandbox,scripts}/**/*.test.{ts,tsx}'],
          // The first test of a file may load the whole store, on a machine that is busy with the others.
          testTimeout: 60_000,
          hookTimeout: 60_000,
          setupFiles: ['scripts/patience.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['e2e/**/*.test.ts'],
          testTimeout: 120_000,
          hookTimeout: 60_000,
          // What a page is expected to show may take more than the usual second where others use the machine too.
          expect: { poll: { timeout: 10_000 } },
          // The blocks and faults of a sandbox belong to one file at a time: as many run as there are sandboxes.
          setupFiles: ['e2e/lane.ts'],
          maxWorkers: process.env.ZORVA_LANES?.split(' ').length ?? 1,
        },
      },
    ],
  },
});
