import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { findFreeBase } from '../scripts/ports';
import { type Sandbox, startSandbox } from '.';

let sandbox: Sandbox;
let gateway: string;

beforeAll(async () => {
  const basePort = await findFreeBase();
  gateway = `http://127.0.0.1:${basePort + 1}`;
  sandbox = await startSandbox({ basePort, lively: true });
});
afterAll(() => sandbox.close());

async function ask(path: string, body?: unknown) {
  const response = await fetch(gateway + path, body ? { method: 'POST', body: JSON.stringify(body) } : {});
  return response.json();
}

test('a new Ethereum wallet finds coins and tokens, once', async () => {
  const account = '/api/v1/account/0x00000000000000000000000000000000000000aa';
  const balances = await Promise.all([ask(`${account}/balance`), ask(`${account}/balance`)]);
  expect(balances).toEqual(Array(2).fill({ balance: '10000000000000000000' }));
  expect(Object.keys((await ask(`${account}/tokens`)).tokens)).toHaveLength(6);
});

test('a new coin wallet finds coins at its first address, and never more', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const unspent = async (...addresses: string[]) => {
    const { data } = await ask('/api/btc-explorer/addresses/utxos', { addresses });
    return data.map(({ spendableby }: { spendableby: string }) => spendableby);
  };
  const first = '2MsFDzHRUAMpjHxKyoEHU3aMCMsVtMqs1PV';
  expect(await unspent(first, 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn')).toEqual([first]);
  vi.advanceTimersByTime(120_000);
  expect(await unspent(first)).toEqual([first]);
  expect(await unspent('tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx')).toEqual([]);

  vi.advanceTimersByTime(120_000);
  const ofAnother = 'tb1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3q0sl5k7';
  expect(await unspent(ofAnother)).toEqual([ofAnother]);
  vi.useRealTimers();
});

test('a malformed address is refused', async () => {
  expect((await fetch(`${gateway}/api/v1/account/%zz/balance`)).status).toBe(400);
});
