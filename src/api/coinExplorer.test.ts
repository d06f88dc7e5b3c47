/*
 * Checks which request the explorer makes for each question, not what it reads from the answer. A
 * stub records the calls in place of the network, and its answer is refused once the request is
 * made.
 */
import { expect, test, vi } from 'vitest';
import { type CoinExplorer, createCoinExplorer } from './coinExplorer';
import { type Http, http } from './http';

// One element stands for a get, two for a post with its body. A limit of 0 counts as 5000, so from
// the start it asks for the whole list by get; a start of 10 needs a post.
test.each<[string, (explorer: CoinExplorer) => Promise<unknown>, readonly unknown[]]>([
  ['a whole list', (explorer) => explorer.utxo('2N5b'), ['/btc/address/2N5b/utxo']],
  ['an empty page', (explorer) => explorer.utxo('2N5b', 0, 0), ['/btc/address/2N5b/utxo']],
  [
    'a short page',
    (explorer) => explorer.transactions('2N5b', 0, 100),
    ['/btc/address/2N5b/transactions', { start: 0, limit: 100 }],
  ],
  [
    'a later page',
    (explorer) => explorer.utxo('2N5b', 10),
    ['/btc/address/2N5b/utxo', { start: 10, limit: 5000 }],
  ],
  ['the status', (explorer) => explorer.syncStatus(), ['/btc/']],
  ['a strange address', (explorer) => explorer.summary('../x?y'), ['/btc/address/..%2Fx%3Fy/']],
])('asks for %s', async (_, ask, request) => {
  const send = vi.fn().mockResolvedValue({ data: null });
  // The options of a post, such as its time-out, are not recorded.
  const client: Http = { ...http, get: (url) => send(url), post: (url, body) => send(url, body) };
  await expect(ask(createCoinExplorer(client, '/btc/'))).rejects.toThrow('needs to be');
  expect(send.mock.calls).toEqual([request]);
});
