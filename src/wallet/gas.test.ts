/*
 * Checks how `prepareGasParams` chooses a gas limit and a price from the estimate, the balance and
 * what the request already names, and that it refuses a price above its ceiling.
 */
import { expect, test } from 'vitest';
import { BigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import type { TxParams } from '~/lib/txParams';
import { prepareGasParams } from './gas';

const gwei = (amount: string): BigNumber => toWei(new BigNumber(amount), 'gwei');
const gasPrices = { low: gwei('10'), medium: gwei('20'), high: new BigNumber(0) };

// An estimate of 21,000 gets the least buffer of 20,000, hence 41,000; 90,000 gets a third, hence
// 120,000. With 0.0003 Ether left at 10 gwei, only 30,000 can be paid. A price of zero or none
// skips the balance, and so does a limit that the request names.
test.each<[string, Partial<TxParams>, { estimate?: number; ether?: string }, number, BigNumber | undefined]>([
  ['a payment has room', { priority: 'LOW' }, {}, 41_000, gasPrices.low],
  ['a large call gets a third more', { priority: 'LOW' }, { estimate: 90_000 }, 120_000, gasPrices.low],
  ['the balance is the limit', { priority: 'LOW', value: toWei('0.9997') }, {}, 30_000, gasPrices.low],
  ['nothing left, no gas', { priority: 'LOW', value: toWei('1') }, {}, 0, gasPrices.low],
  ['what is free has no limit', { priority: 'HIGH', value: toWei('1') }, {}, 41_000, gasPrices.high],
  [
    'the chosen price decides',
    { priority: 'LOW', gasPrice: gwei('5') },
    { ether: '0.0002' },
    40_000,
    gwei('5'),
  ],
  ['a chosen limit stays', { priority: 'MEDIUM', gas: 100_000 }, { ether: '0' }, 100_000, gasPrices.medium],
  ['without a priority there is no price', {}, { ether: '0' }, 41_000, undefined],
])('%s', (_, request, { estimate = 21_000, ether = '1' }, gas, gasPrice) =>
  expect(
    prepareGasParams({ from: '0x', ...request }, { gas: estimate, gasPrices }, new BigNumber(toWei(ether))),
  ).toMatchObject({ gas, gasPrice }),
);

// The ceiling is 5000 gwei, and it holds for a price from the estimate as well as for one that the
// request names.
test.each([{ gasPrices: { ...gasPrices, low: gwei('5001') } }, { gasPrice: gwei('5001'), gasPrices }])(
  'nobody pays an absurd price',
  ({ gasPrices, ...request }) => {
    const prepare = () =>
      prepareGasParams({ from: '0x', priority: 'LOW', ...request }, { gas: 21_000, gasPrices }, gwei('1'));
    expect(prepare).toThrow('GENERIC_ERROR');
  },
);
