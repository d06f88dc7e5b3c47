/*
 * Checks that a transaction record survives being stored and rebuilt, that it is frozen, and that
 * a wrong field is refused with a message naming it.
 */
import { expect, test } from 'vitest';
import { createAmount } from '~/lib/amount';
import { BITCOIN, bitcoinAsset } from '~/lib/asset';
import { createTransaction, type TransactionFields } from './transaction';

const amount = createAmount({ value: '1', asset: bitcoinAsset });
const fields: TransactionFields = {
  id: 'hash',
  timestamp: 7,
  from: 'a',
  to: 'b',
  fee: amount,
  amount,
  blockchain: BITCOIN,
  multipleSenders: false,
  multipleRecipients: false,
  status: 'pending',
  direction: 'in',
};

test('a record is rebuilt from its stored copy, and cannot be changed', () => {
  const record = createTransaction(fields);
  const { raw, ...stored } = record;
  // The stored copy brings a false `firstSeenTimestamp` of 1 and an unknown `note`: the first is
  // derived again from `timestamp`, giving 7, and the second is dropped.
  expect(createTransaction({ ...stored, firstSeenTimestamp: 1, note: 'x' } as never)).toEqual(record);
  expect(record).toMatchObject({ firstSeenTimestamp: 7, network: BITCOIN, __TYPE__: 'transaction' });
  expect(() => Object.assign(record, { status: 'confirmed' })).toThrow();
});

// The first row breaks two fields, and `to` is named because it is checked before `fee`. A bare
// `amount.value` lacks the `isAmount` mark.
test.each([
  [{ to: undefined, fee: 1 }, 'to must be a string'],
  [{ fee: amount.value }, 'fee must be an amount object'],
  [{ multipleSenders: undefined }, 'multipleSenders must be a boolean'],
  [{ direction: 'IN' }, 'direction must be `in` or `out`'],
])('%o: %s', (wrong, message) =>
  expect(() => createTransaction({ ...fields, ...wrong } as never)).toThrow(message),
);
