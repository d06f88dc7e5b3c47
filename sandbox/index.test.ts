/*
 * Starts one lively sandbox on free ports and talks to its first gateway over plain HTTP. The
 * tests share that sandbox, so a wallet seen by one request is already known to the next, and each
 * test therefore uses addresses that no other test does.
 */
import { Address, TEST_NETWORK } from '@scure/btc-signer';
import { afterAll, beforeAll, expect, test } from 'vitest';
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
  // Both questions go out together: each answer must show one gift of 10 ether, which is 10 ×
  // 10^18 wei, and not two.
  const balances = await Promise.all([ask(`${account}/balance`), ask(`${account}/balance`)]);
  expect(balances).toEqual(Array(2).fill({ balance: '10000000000000000000' }));
  expect(Object.keys((await ask(`${account}/tokens`)).tokens)).toHaveLength(6);
});

test('each new coin wallet finds coins at its first address, once, and no more where it looks later', async () => {
  // Each address repeats a single byte, so the numbers must stay below 256, and ranges that do not
  // overlap give different wallets.
  const addresses = (from: number, to: number) =>
    Array.from({ length: to - from }, (_, index) =>
      Address(TEST_NETWORK).encode({ type: 'pkh', hash: new Uint8Array(20).fill(from + index) }),
    );
  const unspent = async (addresses: readonly string[]) => {
    const { data } = await ask('/api/btc-explorer/addresses/utxos', { addresses });
    return data.map(({ spendableby }: { spendableby: string }) => spendableby);
  };
  const [first, second] = [addresses(0, 40), addresses(40, 80)];
  for (const wallet of [first, second, first]) expect(await unspent(wallet)).toEqual([wallet[0]]);
  expect(await unspent(addresses(80, 82))).toEqual([]);
});

test('a malformed address is refused', async () => {
  // Goes past `ask`, which gives back the body and drops the status.
  expect((await fetch(`${gateway}/api/v1/account/%zz/balance`)).status).toBe(400);
});
