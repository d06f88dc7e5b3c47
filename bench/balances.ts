/*
 * Feeds 500 token balances, their assets and their rates through the real reducers, then times an
 * update together with the selector that turns the state into rows. State and the last rows are
 * kept between the calls of `print`, so the order of the calls matters: each one measures the step
 * from the one before.
 */
import { createSelector } from 'reselect';
import { createEthTokenAsset, ETHEREUM } from '~/lib/asset';
import { getAssetsSuccess, getRatesSuccess } from '~/store/assets/actions';
import assets from '~/store/assets/reducer';
import { getAssets, getRates } from '~/store/assets/selectors';
import { addBalances, updateBalancesSuccess } from '~/store/personalBalances/actions';
import { formatBalances } from '~/store/personalBalances/formatBalances';
import personalBalances from '~/store/personalBalances/reducer';
import { getBalancesByActiveStatus } from '~/store/personalBalances/selectors';
import type { Action } from '~/store/shared/actions';
import { combine } from '~/store/shared/combine';

// What a screen with all balances costs: when it opens, when a block changes one of them, and when it changes none.

const addresses = Array.from({ length: 500 }, (_, index) => `0x${String(index).padStart(40, '0')}`);
const tokens = addresses.map((address) => createEthTokenAsset({ address, decimals: 18, symbol: 'TKN' }));
const reduce = combine({ assets, personalBalances });

/**
 * Created once, because reselect remembers its result per selector: a new one for each call would
 * format all rows anew.
 */
const getRows = createSelector([getBalancesByActiveStatus(true), getAssets, getRates], (...sources) =>
  formatBalances(...sources),
);

/**
 * The fold starts from undefined, so the reducers supply their own initial state before the first
 * action.
 */
let state = [
  addBalances(0, ETHEREUM, addresses),
  updateBalancesSuccess(
    0,
    ETHEREUM,
    Object.fromEntries(addresses.map((address) => [address, { total: '1234567890123456789' }])),
  ),
  getAssetsSuccess(Object.fromEntries(tokens.map((token) => [token.id, token]))),
  getRatesSuccess(Object.fromEntries(tokens.map((token) => [token.id, '1.234567890123456789']))),
].reduce<ReturnType<typeof reduce> | undefined>(reduce, undefined)!;

let shown = new Set<unknown>();

function print(what: string, action?: Action): void {
  const start = performance.now();
  if (action) state = reduce(state, action);
  const { balances } = getRows(state);
  const time = (performance.now() - start).toFixed(2);
  // Rows are compared by identity. One that was built anew counts as drawn again, even if its
  // contents are equal.
  const drawn = balances.filter((row) => !shown.has(row)).length;
  shown = new Set(balances);
  console.log(`${balances.length} balance rows, ${what}: ${time} ms, ${drawn} to draw`);
}

const changed = { [addresses[250]!]: { total: '5' } };
print('for the first time');
print('one balance changed', updateBalancesSuccess(0, ETHEREUM, changed));
// The total is '5' already, so this shows what an update without news costs.
print('the same again', updateBalancesSuccess(0, ETHEREUM, changed));
