/*
 * Checks the selectors against states that the root reducer builds from real actions, so the
 * reading of the hosted document and the matching of loans to entries are tested together. Most
 * cases vary one loan and one service, which the helpers below publish, lend, rate and hold. The
 * last two tests cover the time before loans are known and malformed documents.
 */
import { expect, test } from 'vitest';
import { createEthTokenAsset, ETHEREUM } from '~/lib/asset';
import { getAssetsSuccess, getLoansSuccess, getRatesSuccess, type Loan } from '../assets/actions';
import { rehydrate } from '../core/actions';
import { addBalances, updateBalancesSuccess } from '../personalBalances/actions';
import reduce from '../reducer';
import type { Action } from '../shared/actions';
import { updatedDefiExchange } from './actions';
import { getActiveDefiIntegrations, getActiveIntegrationsWithAssets } from './selectors';

/**
 * The rate is looked up under the id of the underlying asset, not under that of the token.
 */
const LENT = 'ethereum__0xdai';
const token = createEthTokenAsset({ address: '0xc', decimals: 2 });
const loan = { assetAddress: '0xc', assetTicker: 'cDAI', underlyingAssetAddress: '0xdai' };
const position: Loan = { ...loan, underlyingAssetTicker: 'DAI', isCompound: true, supplyBalance: '12.5' };
const entry = { assetTicker: 'cDAI', logo: 'c' };
const compound = { name: 'Compound', enabled: true, isCompound: true, assets: [entry] };

/**
 * The first action meets an undefined state, which makes the slices start from their initial
 * values. At least one action is needed, or the result is undefined.
 */
const run = (...actions: readonly Action[]) =>
  actions.reduce<ReturnType<typeof reduce> | undefined>(reduce, undefined)!;
/**
 * The positions become the keys: publish(a, b) yields { 0: a, 1: b }.
 */
const publish = (...integrations: readonly unknown[]) =>
  updatedDefiExchange({ integrations: Object.fromEntries(integrations.entries()) });
const lend = (fields: Partial<Loan> = {}) => getLoansSuccess([{ ...position, ...fields }]);
const rate = getRatesSuccess({ [LENT]: '2' });
/**
 * With 2 decimals a total of 300 is 3 whole tokens, which at a rate of 2 gives the 6.00 expected
 * below. The lent 12.5 is in whole units already and gives 25.00.
 */
const hold = [
  getAssetsSuccess({ [token.id]: token }),
  addBalances(0, ETHEREUM, ['0xc']),
  updateBalancesSuccess(0, ETHEREUM, { '0xc': { total: '300' } }),
];

// Each row names a case, the actions that lead to it and the fields expected of the one loan
// shown; undefined means that no service is left in the list.
test.each<[string, readonly Action[], object | undefined]>([
  ['what is lent, in the reference currency', [publish(compound), lend(), rate], { currencyAmount: '25.00' }],
  ['no value without a rate', [publish(compound), lend()], { currencyAmount: undefined, balance: '12.5' }],
  [
    'the value of what is held',
    [publish(compound), lend({ supplyBalance: '' }), rate, ...hold],
    { currencyAmount: '6.00' },
  ],
  ['nothing held', [publish(compound), lend({ supplyBalance: undefined }), rate], { currencyAmount: '0' }],
  [
    'a third service like the first',
    [publish({ ...compound, isChai: true }), lend({ isCompound: undefined, isChai: true })],
    { integration: 'COMPOUND' },
  ],
  [
    'the next entry for a disabled one',
    [
      publish({
        ...compound,
        assets: [
          { ...entry, isDisabled: true },
          { ...entry, logo: 'next' },
        ],
      }),
      lend(),
    ],
    { iconName: 'next' },
  ],
  [
    'a disabled entry of what is lent',
    [publish({ ...compound, assets: [{ assetTicker: 'DAI', logo: 'd', isDisabled: true }] }), lend()],
    { iconName: 'd' },
  ],
  [
    'nothing of another service',
    [publish(compound), lend({ isCompound: undefined, isFulcrum: true })],
    undefined,
  ],
  ['nothing of a disabled service', [publish({ ...compound, enabled: false }), lend()], undefined],
])('the list of lending services shows %s', (_, actions, expected) => {
  const [view] = getActiveIntegrationsWithAssets(run(...actions));
  if (expected) expect(view?.assets).toEqual([expect.objectContaining(expected)]);
  else expect(view).toBeUndefined();
});

test('until anything is known of loans, the services that will show some are there', () => {
  // The first service has a string where its list of assets belongs and the second is disabled, so
  // the third alone has something to show.
  const state = run(publish({ ...compound, assets: 'cDAI' }, { ...compound, enabled: false }, compound));
  const view = { title: 'Compound', logo: undefined, isReady: false, assets: [] };
  expect(getActiveIntegrationsWithAssets(state)).toEqual([view]);
});

test('malformed services leave the others alone, after a restart too', () => {
  // The 7 is no record and is dropped. The second service survives without usable assets, so it
  // counts as active but has no loan to show.
  const published = run(
    publish(7, { name: ['x'], enabled: true, isCompound: true, assets: 'cDAI' }, compound),
    lend(),
  );
  // The same kinds of damage, this time in the stored state, which must be checked again when it
  // is read.
  const stored = { defiExchange: { integrations: { 0: 7, 1: { ...compound, assets: null }, 2: compound } } };
  for (const state of [published, run(rehydrate(stored, '1.0.0'), lend())]) {
    expect(getActiveDefiIntegrations(state)).toHaveLength(2);
    expect(getActiveIntegrationsWithAssets(state).map(({ title }) => title)).toEqual(['Compound']);
  }
  // An array is no plain record either, and leaves the list empty.
  expect(getActiveDefiIntegrations(run(rehydrate({ defiExchange: { integrations: [] } }, '1.0.0')))).toEqual(
    [],
  );
});
