/*
 * Runs updateTos against the sandbox's hosted document and compares the two entries that it leaves
 * in localStorage. A case consists of the version seen before, whether the user is agreeing, and
 * both entries afterwards, while the published version is '2' throughout.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { inBrowser } from '../../../sandbox/devices/inNode';
import { updateTos } from './updateTos';

beforeEach(inBrowser);
afterEach(async () => {
  await order('DELETE', '/faults');
});

const publish = (tosConfig: object) => order('PUT', '/documents/settings/2', { tosConfig });

test.each<[string, string | null, boolean, (string | null)[]]>([
  ['the first look at them', null, false, ['2', 'true']],
  ['the first agreement', null, true, ['2', 'false']],
  ['new terms', '1', false, ['2', 'true']],
  ['terms that changed before the agreement', '1', true, ['2', 'true']],
  ['an agreement to what was seen', '2', true, ['2', 'false']],
  ['terms that are known', '2', false, ['2', null]],
])('%s', async (_, seen, accepted, expected) => {
  await publish({ data: { version: '2' } });
  if (seen) localStorage.setItem('tos-version', seen);
  // The callback comes only after a check that did not throw. If the check failed, this promise
  // would stay open until the test runs out of time.
  await new Promise<void>((resolve) => updateTos(accepted, resolve));
  expect([localStorage.getItem('tos-version'), localStorage.getItem('tos-updated')]).toEqual(expected);
});

test('without a version, or without an answer, nothing is noted and nobody has agreed', async () => {
  const agreed = vi.fn();
  // A version of 10,000 characters is over the limit of 64, so the check throws before it stores
  // anything.
  await publish({ data: { version: 'x'.repeat(10_000) } });
  updateTos(true, agreed);
  await order('POST', '/faults', { kind: 'fail', status: 500, path: '/hosted' });
  updateTos(true, agreed);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect([agreed.mock.calls.length, localStorage.length]).toEqual([0, 0]);
});
