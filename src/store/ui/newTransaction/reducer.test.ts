/*
 * Plays actions through the send form's reducer and reads the result back through the selectors,
 * so that the errors found, isValid and readyToSend are checked against each other. The cases
 * start from one filled form and add the single action that breaks it or leaves it whole. Two
 * further tests cover the dismissal of settings and an amount that follows the maximum.
 */
import { expect, test } from 'vitest';
import { bitcoinAsset, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { insufficientFundError } from '../../payments/etherActions';
import type { Action } from '../../shared/actions';
import {
  cancelAdvancedSettings,
  change,
  setAsset,
  setMaxAmount,
  setMaxTransferable,
  togglePriorityInputType,
  undoMaxTransferable,
  validate,
} from './actions';
import reduce, { INITIAL_STATE, type NewTransactionState } from './reducer';
import { amountFieldValue, isValid, readyToSend } from './selectors';

const FRIEND = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const amount = (value: string) => change('amount', new BigNumber(value));
/**
 * The maximum is given in base units and the amount in whole ones: 2e18 with 18 decimals is 2
 * Ether, so the amount of 2 sits exactly on the limit.
 */
const filled = [
  setAsset(etherAsset),
  setMaxAmount(new BigNumber('2e18'), 18),
  change('address', FRIEND),
  amount('2'),
];
const after = (...actions: Action[]) => actions.reduce<NewTransactionState>(reduce, INITIAL_STATE);
/**
 * The selectors look for the form under ui.pages, so the bare state is wrapped in just that path.
 */
const inStore = (newTransaction: NewTransactionState) => ({ ui: { pages: { newTransaction } } });

test.each<[string, Action[], object]>([
  ['nothing', [], { address: ['Missing address'] }],
  ['all that there is', filled, {}],
  ['a wei too much', [...filled, amount('2.000000000000000001')], { amount: ['Insufficient funds'] }],
  ['an unreadable amount', [...filled, change('amount', undefined, false)], { amount: ['Invalid Amount'] }],
  ['an address of another chain', [...filled, setAsset(bitcoinAsset)], { address: ['Invalid address'] }],
  ['no gas price', [...filled, togglePriorityInputType()], { gasPrice: ['Missing Gas Price'] }],
  [
    'a gas price of zero',
    [...filled, togglePriorityInputType(), change('gasPrice', new BigNumber(0))],
    { gasPrice: ['Invalid Gas Price'] },
  ],
  ['odd data', [...filled, change('data', '0xaBc')], {}],
  ['no data but "0x"', [...filled, change('data', '0x')], { data: ['Invalid Hex Data'] }],
])('the form with %s', (_, actions, errors) => {
  // The check comes last, because the errors expected are those of the state that all actions
  // together have left.
  const state = after(...actions, validate());
  expect(state.formErrors).toEqual(errors);
  expect([isValid(inStore(state)), readyToSend(inStore(state))]).toEqual(
    Object.keys(errors).length === 0 ? [true, true] : [false, false],
  );
  // Even a form without errors must be blocked once a preparation has found too little Ether.
  expect(readyToSend(inStore(reduce(state, insufficientFundError())))).toBe(false);
});

test('settings that are dismissed take their errors along', () => {
  const broken = after(...filled, change('data', '0xZZ'), validate());
  const dismissed = reduce(broken, cancelAdvancedSettings(undefined, 'MEDIUM', 0, 'CHIPS', null));
  expect(readyToSend(inStore(dismissed))).toBe(true);
});

test('all that can be sent follows the fee, until the user changes it', () => {
  // The new maximum arrives after the flag is set and is copied into the amount: 19e17 with 18
  // decimals reads as 1.9.
  const all = after(...filled, setMaxTransferable(), setMaxAmount(new BigNumber('19e17'), 18));
  expect(amountFieldValue(inStore(all))?.toFixed()).toBe('1.9');
  // With the flag taken away first, the later maximum of 5 must leave the typed 1 alone.
  const changed = [undoMaxTransferable(), amount('1'), setMaxAmount('5', 0)].reduce(reduce, all);
  expect(amountFieldValue(inStore(changed))?.toFixed()).toBe('1');
});
