/*
 * Checks how rows are ordered, converted and summed, and when the assets count as read. The
 * fixtures are tokens with two decimals, so a base amount of 150 reads as 1.5. The formatter gets
 * plain values and needs no store, while the checker is fed hand-made thunk states.
 */
import { expect, test, vi } from 'vitest';
import { createEthTokenAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { createAssetsStatusChecker, formatBalances } from './rows';

const token = (address: string, symbol: string) =>
  createEthTokenAsset({ address, symbol, name: symbol, decimals: 2 });
const [dai, qir, old] = [token('0xd', 'DAI'), token('0xa', 'QIR'), token('0xb', 'OLD')];
const assets = Object.fromEntries([etherAsset, dai, qir, old].map((asset) => [asset.id, asset]));
/**
 * Without a third argument everything is available and nothing is in an order.
 */
const entry = (address: string, total: string, available = total) =>
  ({
    address,
    assetId: `${ETHEREUM}__${address}`,
    blockchain: ETHEREUM,
    total,
    available,
  }) as const;

test('coins come first, then what there is some of, then what could be deposited', () => {
  // The amount 'x' makes the QIR row fail, which is logged; the mock keeps that out of the test
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const {
    balances,
    assets: deposits,
    totalSum,
  } = formatBalances(
    [
      entry('0xb', '0'),
      entry('0xd', '150', '100'),
      entry('0xmissing', '5'),
      entry('ether', '0'),
      entry('0xa', 'x'),
    ],
    assets,
    { [dai.id]: '0.003333', [etherAsset.id]: '0' },
    ['0xa', 'ether', '0xunknown', '0xd'],
    [{ ...entry('0xd', '1'), active: true }],
  );
  // QIR is lost to its amount, and 0xmissing has no asset to describe it. OLD holds zero and so
  // comes last.
  expect(balances.map(({ symbol }) => symbol)).toEqual(['ETH', 'DAI', 'OLD']);
  // 150 in total less 100 available leaves 50 in orders, shown as 0.5. The worth is 1.5 × 0.003333
  // = 0.0049995, hence 0.00.
  expect(balances[1]).toMatchObject({
    value: '1.5',
    available: '1',
    inOrder: '0.5',
    convertedValue: '0.00',
    depositEnabled: true,
    withdrawEnabled: true,
  });
  expect(balances[2]).toMatchObject({ convertedValue: null, depositEnabled: false, withdrawEnabled: false });
  // Keeps the order of the listed addresses. QIR stays although its balance row failed, and only
  // DAI is in the personal wallet.
  expect(deposits.map(({ symbol, depositEnabled }) => [symbol, depositEnabled])).toEqual([
    ['QIR', false],
    ['ETH', false],
    ['DAI', true],
  ]);
  expect(totalSum).toBe('0.00');
});

test('the sum is made of exact values, and rounded once', () => {
  const { balances, totalSum } = formatBalances(
    [entry('0xd', '100'), entry('0xb', '100')],
    assets,
    { [dai.id]: '0.004', [old.id]: '0.004' },
    [],
    [],
  );
  expect(balances.map(({ convertedValue }) => convertedValue)).toEqual(['0.00', '0.00']);
  // Each holding is worth 1 × 0.004. The exact sum 0.008 rounds to 0.01, whereas adding the
  // rounded rows would give 0.00.
  expect(totalSum).toBe('0.01');
});

test('the assets count as read once they were asked for, and stay so', () => {
  const isReady = createAssetsStatusChecker();
  const thunk = (pending: boolean) => {
    const marks = { 'ASSETS/GET_ASSETS': pending, 'STORE/EXCHANGE/GET_PAIRS': pending };
    const answered = { 'ASSETS/GET_ASSETS': !pending, 'STORE/EXCHANGE/GET_PAIRS': !pending };
    return { thunk: { pending: marks, done: answered, fulfilled: {}, rejected: {} } };
  };
  // The calls share one checker, so their order matters. The first sees both reads done but no
  // request for assets yet; the second sees that request and answers yes although both are pending
  // again.
  expect([false, true, false, true].map((pending) => isReady(thunk(pending)))).toEqual([
    false,
    true,
    true,
    true,
  ]);
});
