import { expect, test } from 'vitest';
import { uriScanner } from './paymentUri';

const BITCOIN = '2N5bicauxrAb5whPy2ynbv6ZYu3PF23nvN5';

// With eight decimals 0.5 becomes 50000000, while 0.000000001 would be a tenth of a unit and is
// refused. Two amounts drop the amount but keep the address.
test.each([
  ['ethereum:0xab?value=1', '0xab?value=1', undefined],
  [`ethereum:bitcoin:${BITCOIN}`, `bitcoin:${BITCOIN}`, undefined],
  [`bitcoin:${BITCOIN}?label=Ann%20B&amount=0.5`, BITCOIN, '50000000'],
  [`bitcoin:${BITCOIN}`, BITCOIN, undefined],
  [`bitcoin:${BITCOIN}?amount=1&amount=2`, BITCOIN, undefined],
  [`bitcoin:${BITCOIN}?amount=0.000000001`, `bitcoin:${BITCOIN}?amount=0.000000001`, undefined],
  [`bitcoin:${BITCOIN}?req-invoice=1`, `bitcoin:${BITCOIN}?req-invoice=1`, undefined],
  ...['', '1,5', 'abc', '1.5.5', '.'].map((amount): [string, string, undefined] => {
    const text = `bitcoin:${BITCOIN}?amount=${amount}`;
    return [text, text, undefined];
  }),
  [`BITCOIN:${BITCOIN}`, `BITCOIN:${BITCOIN}`, undefined],
  ['', '', undefined],
])('"%s" names "%s" and %s base units', async (text, address, value) => {
  const scanned = await uriScanner({ scan: async () => ({ text }) }).scan();
  expect(scanned.address).toBe(address);
  expect(scanned.amount?.value.toFixed()).toBe(value);
});
