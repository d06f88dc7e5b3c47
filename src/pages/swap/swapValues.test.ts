/*
 * Checks how a typed amount moves the other one, how an answer from the price service is merged
 * in, whether a balance suffices, and how pairs are found and exchanged. The helpers build small
 * pairs from three tokens, and most checks look at raw values and shown texts side by side.
 */
import { expect, test } from 'vitest';
import { createAmount } from '~/lib/amount';
import { createEthTokenAsset, etherAsset } from '~/lib/asset';
import {
  createBaseAssetsOptions,
  createQuoteAssetsOptions,
  getPairIndexByAssetsId,
  type Pair,
} from './swapPair';
import { createUpdatedState, getExchangeRate, hasEnoughFunds, NO_VALUES, replaceAmounts } from './swapValues';

const asset = (name: string, decimals = 18) => createEthTokenAsset({ address: `0x${name}`, name, decimals });
const [A, B, C] = [asset('a'), asset('b', 6), asset('c')];
/**
 * The rate is between base units: 1 A is 10^18 units, times 0.000000000002 is 2000000, which is 2
 * B at six decimals.
 */
const pair = (baseAsset = A, quoteAsset = B, others: Partial<Pair> = {}) =>
  ({ baseAsset, quoteAsset, sellRate: '0.000000000002', buyRate: '300000000000', ...others }) as Pair;

/**
 * Types into one side while A is given for B. The result lists the raw send and receive values,
 * then their shown texts.
 */
const type = (value: string, focus: 'send' | 'receive', activePair = pair()) => {
  const state = { ...NO_VALUES, isSellSide: true, isSendValueFocused: focus === 'send' };
  const { sendValue, receiveValue, formattedSendValue, formattedReceiveValue } = createUpdatedState(state, {
    value,
    activePair,
  });
  return [sendValue, receiveValue, formattedSendValue, formattedReceiveValue];
};

test('an amount typed on either side moves the other one at the rate of the pair', () => {
  expect(type('1', 'send')).toEqual(['1', '2', '1', '2']);
  // The trailing point has to survive, or no decimals could be typed after it.
  expect(type('2.', 'receive')).toEqual(['1', '2.', '1', '2.']);
  expect(type('', 'send')).toEqual(['0', '0', '0', '0']);
  // The thirteenth character changes nothing, and what is shown is cut in the user's favour.
  expect(type('617283.4567891', 'send')).toEqual([
    '617283.45678',
    '1234566.91356',
    '617283.45678',
    '1234500',
  ]);
  // Half of 1234567 is 617283.5, shown as 617290: what is sent is rounded up, while what is
  // received was rounded down above.
  expect(type('1234567', 'receive')).toEqual(['617283.5', '1234567', '617290', '1234567']);
  // Without a rate the other side falls to zero and the typed one stays.
  expect(type('5', 'receive', pair(A, B, { sellRate: undefined }))).toEqual(['0', '5', '0', '5']);
  // The price service has not been asked yet.
  expect(type('1234567890.12345', 'send', pair(A, B, { swapVersion: '2' }))).toEqual([
    ...['1234567890.12345', '0', '1234567890.12345', '0'],
  ]);
  expect(getExchangeRate({ activePair: pair(), isSellSide: true })).toBe('2');
});

test('an answer leaves the text alone that is being typed', () => {
  const typed = {
    ...NO_VALUES,
    isSellSide: true,
    isSendValueFocused: true,
    sendValue: '1.',
    formattedSendValue: '1.',
  };
  const answered = replaceAmounts(
    typed,
    { sendValue: '1', receiveValue: '2.5' },
    pair(A, B, { swapVersion: '2' }),
  );
  expect(answered).toMatchObject({ formattedSendValue: '1.', formattedReceiveValue: '2.5' });
});

test('the whole balance can be given, and no base unit more', () => {
  const sendBalance = createAmount({ value: '1234567890123456789', asset: etherAsset });
  expect(hasEnoughFunds({ value: '1.234567890123456789', sendBalance })).toBe(true);
  // One wei above the balance. Ordinary floating-point numbers could not tell these two apart.
  expect(hasEnoughFunds({ value: '1.23456789012345679', sendBalance })).toBe(false);
});

test('a pair is found by its assets, and the other asset stays when one is replaced', () => {
  const pairs = [pair(A, B), pair(C, A), pair(B, C)];
  const find = (base: string, quote?: string) => getPairIndexByAssetsId(pairs, base, quote);
  // An exact pair wins, then the first one that holds the first asset, then one that holds the
  // second; -1 means none.
  expect([find(C.id, A.id), find(C.id), find('', B.id), find('')]).toEqual([1, 1, 0, -1]);

  const choices: unknown[] = [];
  // Clicks the option with that title, if there is one, and records the index and the reverse flag
  // it hands over.
  const choose = (create: typeof createBaseAssetsOptions, activePair: Pair, name: string) => {
    const setActivePairIndex = (...choice: unknown[]) => choices.push([name, ...choice]);
    const option = create({ pairs, activePair, setActivePairIndex }).find(({ title }) => title === name);
    option?.onClick?.();
  };
  choose(createBaseAssetsOptions, pairs[0]!, 'c'); // b stays
  choose(createBaseAssetsOptions, pairs[0]!, 'b'); // the two change places
  choose(createQuoteAssetsOptions, pairs[0]!, 'c'); // a stays
  choose(createQuoteAssetsOptions, pairs[0]!, 'b'); // it is there
  // No pair has c as base and b as quote, so B/C at index 2 is taken in reverse. The fourth click
  // leaves no record, as the current asset is not among the options.
  expect(choices).toEqual([
    ['c', 2, true],
    ['b', 0, true],
    ['c', 1, true],
  ]);
});
