/*
 * Feeds lists of actions through the balances reducer, without a store, and reads the outcome
 * through the selectors. The cases fix three rules: a token gets one entry however its letters are
 * cased, an update touches only the entries it names, and input that changes nothing gives back
 * the very same objects.
 */
import { expect, test } from 'vitest';
import { BITCOIN, ETHEREUM } from '~/lib/asset';
import type { Action } from '../shared/actions';
import { addBalances, toggleBalance, updateBalancesSuccess } from './actions';
import reduce, { ACCOUNT_INITIAL_STATE, INITIAL_STATE } from './reducer';
import { getBalance, getBalancesByActiveStatus, getBalanceValue } from './selectors';

const run = (...actions: readonly Action[]) => ({ personalBalances: actions.reduce(reduce, INITIAL_STATE) });
const TOKEN = `0x${'aB'.repeat(20)}`;
const token = TOKEN.toLowerCase();

test('a token is listed once, however it is written', () => {
  const state = run(
    addBalances(0, ETHEREUM, [TOKEN, token, ACCOUNT_INITIAL_STATE[2]!.address.toUpperCase()]),
    addBalances(0, ETHEREUM, [TOKEN]),
    addBalances(0, ETHEREUM),
  );
  expect(state.personalBalances.byAccount[0]).toEqual([
    ...ACCOUNT_INITIAL_STATE,
    { address: token, assetId: `ethereum__${token}`, blockchain: ETHEREUM, active: true, total: '0' },
  ]);
  // Selectors compare letters exactly, so the mixed-case spelling misses the lower-case entry that
  // was just added.
  expect(getBalance(ETHEREUM, TOKEN)(state)).toBeUndefined();
});

test('totals and what is hidden change one by one', () => {
  const state = run(
    toggleBalance(0, ETHEREUM, 'ETHER', false),
    updateBalancesSuccess(0, ETHEREUM, { ether: { total: '5' }, bitcoin: { total: '6' } }),
  );
  // The total of 6 for bitcoin is ignored: the update is for Ethereum, and the bitcoin entry
  // belongs to another chain.
  expect([getBalanceValue(ETHEREUM, 'ether')(state), getBalanceValue(BITCOIN, 'bitcoin')(state)]).toEqual([
    '5',
    '0',
  ]);
  expect(getBalancesByActiveStatus(false)(state).map(({ address }) => address)).toEqual(['ether']);
  expect(getBalancesByActiveStatus(false)(state)).toBe(getBalancesByActiveStatus(false)(state));
  expect(reduce(state.personalBalances, updateBalancesSuccess(0, ETHEREUM, { ether: { total: '5' } }))).toBe(
    state.personalBalances,
  );
});
