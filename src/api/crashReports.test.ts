/*
 * Sends crash reports over real HTTP to the sandbox's own collector and reads back what arrived.
 * The reporter keeps its configuration, user, traces and context between calls, so everything is
 * one test whose steps depend on their order.
 */
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import { serve } from '../../sandbox/http';
import { createReports } from '../../sandbox/reports';
import {
  crashReportCaptureException,
  crashReportConfig,
  crashReporter,
  crashReportUserConfig,
} from './crashReports';

/**
 * Port 0 lets the system choose a free port, so the address is known only once the server listens.
 */
let server: Awaited<ReturnType<typeof serve>>;
let address: string;

beforeAll(async () => {
  server = await serve(0, createReports().routes);
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => server.close());

const reported = async () => (await fetch(`${address}/control/reports`)).json();

test('reports what happened, to whom and after what, once the build has a project', async () => {
  const settings = { release: '2.9.1', environment: 'production' };
  // Changed in place, since the reporter reads the same object.
  Object.assign(environment, { errorTrackingApiKey: `${address}/crashes/zorva` });
  crashReportCaptureException(new Error('before it is configured'));
  crashReportConfig(settings);
  Object.assign(environment, { errorTrackingApiKey: '' });
  // Neither this error nor the one before the configuration may arrive: exactly two reports are
  // awaited below.
  crashReportCaptureException(new Error('without a project'));

  Object.assign(environment, { errorTrackingApiKey: `${address}/crashes/zorva` });
  crashReportUserConfig({ id: 'installation' });
  // Sixty traces, of which a report carries fifty, the last being STEP/59.
  for (let step = 0; step < 60; step += 1) crashReporter.leaveTrace(`STEP/${step}`);
  crashReporter.setContext(() => ({ state: { ready: true } }));
  crashReportCaptureException(new TypeError('first'));
  // `JSON.stringify` throws on an object that contains itself, yet the report has to arrive. The
  // first report must still show the earlier context, so that has to be read at the moment of
  // capture.
  const circle: Record<string, unknown> = {};
  circle.circle = circle;
  crashReporter.setContext(() => circle);
  crashReportCaptureException('a message alone');

  // Capturing returns before the report is delivered, hence the polling.
  await vi.waitFor(async () => expect(await reported()).toHaveLength(2));
  const reports = (await reported()).map(({ report }: { report: { error: object } }) => report);
  // Found by its name, not its place, as the two may arrive in either order; a bare message has no
  // name.
  const first = reports.find(({ error }: { error: { name?: string } }) => error.name);
  expect(first).toMatchObject({
    ...settings,
    user: { id: 'installation' },
    error: { name: 'TypeError', message: 'first' },
    context: { state: { ready: true } },
  });
  expect([first.trace.length, first.trace.at(-1)]).toEqual([50, 'STEP/59']);
  expect(reports).toContainEqual(expect.objectContaining({ error: { message: 'a message alone' } }));
});
