/*
 * Checks the catalogue's rules without a saga or a service. Actions are folded through the reducer
 * from its initial state, and the outcome is read directly or through the selectors. The choice of
 * assets to look up is tested as a plain function of its lists.
 */
import { expect, test } from 'vitest';
import { createEthTokenAsset, etherAsset, litecoinAsset, qirTokenAsset } from '~/lib/asset';
import { rehydrate } from '../core/actions';
import type { Action } from '../shared/actions';
import { getAssetsSuccess, getLoansSuccess, updateAsset } from './actions';
import { getAssetsToFetchCallback } from './assetsToFetch';
import reduce, { INITIAL_STATE } from './reducer';
import { getAssetById, getCryptoCompareSymbols, isImpostor } from './selectors';

/**
 * The state is wrapped under `assets`, where the selectors look for it. Each call starts anew, so
 * no test depends on another.
 */
const run = (...actions: readonly Action[]) => ({ assets: actions.reduce(reduce, INITIAL_STATE) });
/**
 * Fields given later win, so a case without decimals gets 18, and one without an address shares
 * the id ethereum__0xt with the others.
 */
const token = (fields: object) => createEthTokenAsset({ address: '0xt', decimals: 18, ...fields });
const found = (asset: ReturnType<typeof token>) => getAssetsSuccess({ [asset.id]: asset });

// An entered record is stored as it is, even over a verified one; the check for userCertified is
// made only when fetched records arrive.
test('what the user has entered gives way only to a record that is vouched for', () => {
  const entered = updateAsset(token({ name: 'Mine', userCertified: true }));
  const nameAfter = (...actions: readonly Action[]) => getAssetById('ethereum__0xt')(run(...actions)).name;
  expect(nameAfter(entered, found(token({ name: 'Unknown' })))).toBe('Mine');
  expect(nameAfter(entered, found(token({ name: 'Known', verified: '0x01' })))).toBe('Known');
  expect(nameAfter(found(token({ name: 'Known', verified: '0x01' })), entered)).toBe('Mine');
  expect(nameAfter(found(token({ name: 'Old' })), found(token({ name: 'New' })))).toBe('New');
});

const vouched = { verified: '0x01' };
// Each row gives the expected decimals, the record known first, then the answers in turn. In the
// fourth row the vouched 0 meets an unverified answer, and the reducer notes isIndivisible on the
// new record. That note keeps the 0 when the next answers say 18 and 2, although `verified` is
// gone by then.
test.each<[string, number, object, ...object[]]>([
  ['a service has named', 18, { decimals: 18, ...vouched }, { decimals: 20, ...vouched }],
  ['a service has named of a stranger', 18, { decimals: 18 }, { decimals: 20, ...vouched }],
  ['somebody vouches for, 0 too', 0, { decimals: 0, ...vouched }, { decimals: 2, ...vouched }],
  ['somebody has once vouched for', 0, { decimals: 0, ...vouched }, { decimals: 0 }, {}, { decimals: 2 }],
  ['nobody could name', 18, { decimals: 0 }, { decimals: 18 }],
  ['the user has typed', 6, { decimals: 6, userCertified: true }, { decimals: 18 }],
  ['the user has typed, until', 18, { decimals: 6, userCertified: true }, { decimals: 18, ...vouched }],
])('decimals that %s', (_, decimals, known, ...answers) => {
  // The first record goes in through updateAsset, which takes its decimals unchecked; only these
  // answers pass through the rule for known decimals.
  const later = answers.map((answer) => found(token({ ...answer, name: 'New' })));
  expect(getAssetById('ethereum__0xt')(run(updateAsset(token(known)), ...later)).decimals).toBe(decimals);
});

test('what everybody holds comes from the code, whatever is stored', () => {
  // Both ids belong to the initial catalogue, so the stored records are dropped before they are
  // even read: neither the 20 decimals nor the token in Ether's place survives.
  const byId = { [qirTokenAsset.id]: { ...qirTokenAsset, decimals: 20 }, [etherAsset.id]: token({}) };
  expect(reduce(undefined, rehydrate({ assets: { byId } }, '1.0.0')).byId).toEqual(INITIAL_STATE.byId);
});

test('a record that comes again is the same object, and each start fetches all of them', () => {
  const once = run(found(token({ name: 'Token' }))).assets;
  // Identity matters here, not mere equality: selectors that are memoized on the catalogue would
  // compute again for a new object.
  expect(reduce(once, found(token({ name: 'Token' })))).toBe(once);
  expect(once.fullScan).toBe(false);
  expect(reduce(undefined, rehydrate({ assets: once }, '1.0.0'))).toEqual({ ...once, fullScan: true });
});

test('a token that an older version kept in mixed case is found by its balance', () => {
  // The key is already in lower case while the record is not. The key is kept as the id, and the
  // address is lowered to fit it.
  const byId = { ethereum__0xab: token({ address: '0xAb' }) };
  expect(reduce(undefined, rehydrate({ assets: { byId } }, '1.0.0')).byId).toEqual({
    ...INITIAL_STATE.byId,
    ethereum__0xab: token({ address: '0xab' }),
  });
});

test('a damaged record takes no other with it', () => {
  const sound = token({ name: 'Token' });
  // The first lacks the required address and blockchain, the second is no object at all.
  const byId = { ethereum__0xa: {}, ethereum__0xb: 'x', [sound.id]: sound };
  expect(reduce(undefined, rehydrate({ assets: { byId } }, '1.0.0')).byId).toEqual({
    ...INITIAL_STATE.byId,
    [sound.id]: sound,
  });
});

test('of assets that share a rate symbol the latest is priced, and what was lent before all', () => {
  const symbols = (...actions: readonly Action[]) => getCryptoCompareSymbols(run(...actions));
  // Ether itself comes first in the catalogue, and the twin is added behind it. Both write to the
  // key ETH, so the later one wins.
  const twin = found(token({ cryptoCompareSymbol: 'ETH' }));
  expect(symbols(twin).ETH).toBe('ethereum__0xt');
  const lent = { assetAddress: '0xC', underlyingAssetAddress: '0xe', underlyingAssetTicker: 'ETH' };
  const other = { assetAddress: '0xD', underlyingAssetAddress: '0xf', underlyingAssetTicker: 'DAI' };
  // Neither 0xe nor 0xf is in the catalogue, so the tickers of the positions serve as symbols.
  // They are spread last and take ETH from the twin.
  expect(symbols(twin, getLoansSuccess([lent, other]))).toEqual({
    ...{ BTC: 'bitcoin__bitcoin', LTC: litecoinAsset.id, QIR: qirTokenAsset.id },
    ...{ ETH: 'ethereum__0xe', DAI: 'ethereum__0xf' },
  });
});

// The third symbol hides a zero-width space and ends in a blank; without them it reads QIR. A
// vouched token is compared with ETH and QIR only, which is why BTC passes and QIR does not.
test.each<[string, object, boolean]>([
  ['QIR', {}, true],
  ['qIr', {}, true],
  ['Q\u200bIR ', {}, true],
  ['QIRS', {}, false],
  ['QIR', vouched, true],
  ['BTC', vouched, false],
  ['QIR', { userCertified: true }, false],
  ['DAI', {}, true],
  ['DAI', vouched, false],
])('whether a token that calls itself "%s" with %o is an impostor: %s', (symbol, fields, expected) => {
  // DAI has to be in the catalogue and verified, or it would be no rival to the tokens that borrow
  // its symbol.
  const dai = createEthTokenAsset({ address: '0xd', symbol: 'DAI', ...vouched });
  expect(isImpostor(token({ symbol, ...fields }))(run(updateAsset(dai)))).toBe(expected);
});

test('every asset that is mentioned is looked up, after the first time only the unknown ones', () => {
  const wanted = (fullScan: boolean) =>
    Object.keys(
      getAssetsToFetchCallback(
        [etherAsset, litecoinAsset],
        [{ blockchain: 'ethereum', address: '0xa' }, qirTokenAsset],
        ['ether', '0xb', '0xa'],
        [etherAsset.id, litecoinAsset.id, 'ethereum__0xb'],
        ['ethereum__0xc', 'bitcoin__bitcoin', 'nonsense'],
        [{ blockchain: 'ethereum', address: '0xd' }],
        fullScan,
      ),
    );
  // What everybody holds is left out, 'ether' among the pairs too. 'nonsense' has no address after
  // the split, and 0xa, mentioned twice, ends under one key.
  expect(wanted(true)).toEqual(['0xa', '0xb', '0xc', '0xd'].map((address) => `ethereum__${address}`));
  // Only 0xb is in the catalogue already, so it alone drops out.
  expect(wanted(false)).toEqual(['ethereum__0xa', 'ethereum__0xc', 'ethereum__0xd']);
});
