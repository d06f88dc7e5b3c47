/*
 * Checks which nonce a payment with the purpose "same" gets, given the wallet's notes and the
 * nonce that the network counts next.
 */
import { expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { chooseNonce } from './nonces';
import type { Note, Standing } from './note';

/**
 * Without a price the note has no `gasPrice`, and `chooseNonce` then does not return to its nonce
 * for the same payment.
 */
const note = (nonce: number, standing: Standing, purpose = 'other', price?: number): Note => ({
  ...{ hash: `${nonce} ${purpose}`, blockchain: ETHEREUM, costs: {}, expiresAt: 0, nonce, standing, purpose },
  ...(price !== undefined && { gasPrice: new BigNumber(price) }),
});

// A price of 80 times 1.125 gives 90. Where the gap at 4 must be filled too, the higher of 160 and
// 80 counts, which gives 180. In the last row the nonces from 4 on are free; the eleventh, 14,
// exceeds the limit of ten, so the choice falls back to 4.
test.each<[string, readonly Note[], number, object]>([
  ['the next one', [], 5, { nonce: 5 }],
  ['behind what is on its way', [note(5, 'on its way')], 5, { nonce: 6 }],
  [
    'that of one which was given up, for a higher price',
    [note(4, 'given up', 'other', 80), note(5, 'on its way')],
    6,
    { nonce: 4, leastGasPrice: new BigNumber(90) },
  ],
  [
    'that of the same payment, behind what fills the free ones',
    [note(4, 'given up', 'other', 160), note(5, 'arrived'), note(6, 'given up', 'same', 80)],
    4,
    { nonce: 6, gaps: [4], leastGasPrice: new BigNumber(180) },
  ],
  ['but not if it lies with no node', [note(4, 'given up'), note(6, 'given up', 'same')], 4, { nonce: 4 }],
  [
    'nor if another one has it by now',
    [note(4, 'given up'), note(5, 'given up', 'same', 80), note(5, 'on its way')],
    4,
    { nonce: 4 },
  ],
  ['nor if it would wait for ever', [note(1000, 'given up', 'same', 80)], 4, { nonce: 4 }],
])('a payment takes %s', (_, notes, next, choice) =>
  expect(chooseNonce(notes, next, 'same')).toEqual(choice),
);
