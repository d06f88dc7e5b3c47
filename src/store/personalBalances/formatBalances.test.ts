/*
 * Checks the rows of a wallet: their order, amounts, worth and flags, and when a row object is
 * reused. One mixed list of balances serves the first two tests, with rates, loans and settings
 * varied around it. The remaining tests cover tiny balances and the conversion of a single amount.
 */
import { expect, test, vi } from 'vitest';
import { bitcoinAsset, createEthTokenAsset, etherAsset, qirTokenAsset } from '~/lib/asset';
import { readConfigurations } from '../assetsConfiguration/actions';
import { removeDust, removeDustFromBalance } from './dust';
import { convertValueToPrettyFiat, formatBalances } from './formatBalances';
import { getAssetInitialState } from './reducer';

const empty = createEthTokenAsset({ address: '0xe', decimals: 18, symbol: 'EMPTY' });
const dai = createEthTokenAsset({ address: '0xd', decimals: 18, symbol: 'DAI', verified: true });
const lent = createEthTokenAsset({ address: '0xc', decimals: 8, symbol: 'cDAI', verified: true });
/**
 * Left out of the catalogue below, so its balance has no asset record and yields no row.
 */
const missing = createEthTokenAsset({ address: '0xa', decimals: 8 });
const catalogue = [bitcoinAsset, etherAsset, qirTokenAsset, empty, dai, lent];
const assets = Object.fromEntries(catalogue.map((asset) => [asset.id, asset]));

const balanceOf = (asset: typeof dai, total = '0') => ({ ...getAssetInitialState(asset), total });
/**
 * Deliberately out of order, so that the sorting into coins, held tokens and empty tokens shows.
 */
const balances = [
  balanceOf(qirTokenAsset),
  balanceOf(bitcoinAsset, '999'),
  balanceOf(empty),
  balanceOf(dai, `1005${'0'.repeat(15)}`),
  balanceOf(missing, '5'),
  balanceOf(etherAsset, `15${'0'.repeat(17)}`),
  balanceOf(lent, '1'),
];

test('coins come first, then what there is some of, and each is worth what its rate says', () => {
  // The rate of 9 for cDAI must not be used: its loan names DAI as the underlying asset, so 12.5
  // supplied units at a rate of 1 give 12.50.
  const rates = { [dai.id]: '1', [etherAsset.id]: '200.001', [lent.id]: '9' };
  const { totalSum, balances: rows } = formatBalances(
    balances,
    assets,
    rates,
    { [dai.id]: { card: true } },
    new Set([dai.id]),
    'USD',
    readConfigurations({
      [bitcoinAsset.id]: { lowBalance: { threshold: 1000, message: 'low' } },
      [etherAsset.id]: { lowBalance: { threshold: `15${'0'.repeat(17)}` } },
      [dai.id]: { lowBalance: { threshold: 'soon' } },
      [empty.id]: { lowBalance: { threshold: 1 } },
    }),
    { [lent.id]: { assetAddress: '0xc', underlyingAssetAddress: '0xd', supplyBalance: '12.5' } },
  );
  const shown = rows.map(({ symbol, value, convertedValue, alertText }) => [
    symbol,
    value,
    convertedValue,
    alertText,
  ]);
  // The last column covers the thresholds: 999 lies below 1000 and shows its message, a balance
  // equal to its threshold is not low, a threshold that is no number gives no alert, and a low
  // balance without a message gives an empty text.
  expect(shown).toEqual([
    ['BTC', '0.00000999', null, 'low'],
    ['ETH', '1.5', '300.00', false],
    ['DAI', '1.005', '1.01', false],
    ['cDAI', '0.00000001', '12.50', false],
    ['QIR', '0', null, false],
    ['EMPTY', '0', null, ''],
  ]);
  // 1.005, 300.0015 and 12.5, rounded together.
  expect(totalSum).toBe('313.51');
  expect(rows[2]).toMatchObject({ canBuyWithCard: true, canBuyWithWire: false, canSwap: true });
  // EMPTY has a zero balance too, but the offer is tied to the one token.
  expect(rows.filter(({ showSwipeToBuy }) => showSwipeToBuy).map(({ symbol }) => symbol)).toEqual(['QIR']);
});

test('a row stays the same object until something in it changes, and one that fails takes no other with it', () => {
  const rates = { [dai.id]: '1', [etherAsset.id]: '200' };
  const before = formatBalances(balances, assets, rates).balances;
  const later = balances.map((balance) =>
    balance.assetId === dai.id ? { ...balance, total: '1' } : balance,
  );
  // The outer objects are new but the records inside are the same, so only the row whose balance
  // was replaced may differ.
  const after = formatBalances(later, { ...assets }, { ...rates }).balances;
  expect(after.filter((row) => !before.includes(row)).map(({ symbol }) => symbol)).toEqual(['DAI']);

  const complaint = vi.spyOn(console, 'error').mockReturnValue();
  const { totalSum, balances: rows } = formatBalances(balances, assets, { ...rates, [dai.id]: 'many' });
  // Seven balances give six rows, as one has no asset record. DAI fails with its unreadable rate
  // and leaves five, and of these only ether has a rate: 1.5 at 200.
  expect([totalSum, rows.length, complaint.mock.calls.length]).toEqual(['300.00', 5, 1]);
  complaint.mockRestore();
});

// Both the amount and its worth must be tiny. Half a millionth worth 0.02 stays as it is, an
// unknown worth counts as tiny, and exactly 0.000001 is no longer below the limit.
test.each([
  ['0', '0.00', '0'],
  ['0.0000005', '0.00', '~0'],
  ['0.0000005', null, '~0'],
  ['0.0000005', '0.02', '0.0000005'],
  ['0.000001', '0.00', '0.000001'],
])('%s units worth %s show as %s', (value, convertedValue, shown) => {
  expect(removeDust(value, convertedValue, 'USD')).toBe(shown);
  // `id` and `onClick` stand for the properties that must pass through untouched.
  const card = { balance: { value, convertedValue, id: 'a' }, currency: 'USD', onClick: () => {} };
  expect(removeDustFromBalance(card)).toEqual({ ...card, balance: { ...card.balance, value: shown } });
});

test('a balance is converted with the decimals of its asset', () => {
  // 15 followed by 17 zeros is 1.5 ether after a shift by 18 decimals, and 300.00 at a rate of
  // 200.
  expect(convertValueToPrettyFiat(`15${'0'.repeat(17)}`, etherAsset, '200')).toBe('300.00');
  expect(convertValueToPrettyFiat('12.5', { decimals: 0 }, '2')).toBe('25.00');
});
