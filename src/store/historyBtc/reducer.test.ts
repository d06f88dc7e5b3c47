/*
 * Runs the coin history's reducer over lists of actions and checks the entries that come out. Both
 * tests build on `told`, which makes the action of a reading that brings one incoming payment. Its
 * id is the same each time, so later readings change the one entry instead of adding others.
 */
import { expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { BITCOIN, bitcoinAsset, LITECOIN } from '~/lib/asset';
import { createTransaction, type TransactionStatus } from '~/wallet/transaction';
import { rehydrate, reset } from '../core/actions';
import { setLostCoins, setTransactionRate, updateTransactionsSuccess } from '../readings/actions';
import type { Action } from '../shared/actions';
import { deserializeTransform, serializeTransform } from '../transforms';
import reduce, { type HistoryBtcState, INITIAL_STATE } from './reducer';

/**
 * `time` is both the payment's own timestamp and the time of the reading, which ends up in
 * `statusChanges`. `raw` is filled so that its removal can be seen.
 */
const told = (status: TransactionStatus, time: number) => {
  const transaction = createTransaction({
    ...{
      id: 'id',
      timestamp: time,
      from: 'payer',
      to: 'payee',
      blockchain: BITCOIN,
      status,
      direction: 'in',
    },
    ...{ multipleSenders: false, multipleRecipients: false, raw: { inputs: ['much'] } },
    amount: createAmountFromFloat('0.5', bitcoinAsset),
    fee: createAmountFromFloat('0', bitcoinAsset),
  });
  return updateTransactionsSuccess([transaction], time, 7);
};

test('an entry knows when it took each status first, and outlives a restart', () => {
  const rate = setTransactionRate(BITCOIN, 'id', '1.5', 'USD');
  const unknown = setTransactionRate(BITCOIN, 'unknown', '1.5', 'USD');
  // The third reading takes the status back to pending, yet adds no change, as pending was already
  // seen at 10. The rate for an unknown id must not create an entry.
  const actions = [told('pending', 10), told('confirmed', 20), told('pending', 30), rate, unknown, reset()];
  const state = actions.reduce<HistoryBtcState>(reduce, INITIAL_STATE);
  expect(state.byId).toEqual({
    id: {
      transaction: expect.objectContaining({ status: 'pending', raw: undefined }),
      statusChanges: [
        { current: 'pending', timestamp: 10 },
        { current: 'confirmed', timestamp: 20 },
      ],
      currencyRates: { USD: '1.5' },
    },
  });

  const stored = JSON.parse(JSON.stringify(serializeTransform({ historyBtc: state })));
  const restored = reduce(undefined, rehydrate(deserializeTransform(stored) as never, '2.9.1'));
  // `toEqual` ignores undefined keys, so it does not matter that JSON drops `raw`.
  expect(restored).toEqual(state);
  // Every reading tells everything again, and dates what is in no block yet anew.
  expect(reduce(restored, told('pending', 40))).toBe(restored);
});

test('a payment that the network has dropped is lost after a day, unless it comes back', () => {
  const day = 86_400;
  // The payment is first told at 0, so the time of a later action is also its age in seconds.
  const statusAfter = (...actions: Action[]) =>
    [told('pending', 0), ...actions].reduce<HistoryBtcState>(reduce, INITIAL_STATE).byId.id?.transaction
      .status;
  // In order: exactly a day old, where 86400 is not yet more than the limit; a loss told for the
  // other blockchain; an id still known; one second over the limit, which loses it; and a block
  // that brings the lost payment back.
  expect([
    statusAfter(setLostCoins(BITCOIN, [], day)),
    statusAfter(setLostCoins(LITECOIN, [], day + 1)),
    statusAfter(setLostCoins(BITCOIN, ['id'], day + 1)),
    statusAfter(setLostCoins(BITCOIN, [], day + 1)),
    statusAfter(setLostCoins(BITCOIN, [], day + 1), told('confirmed', day + 2)),
  ]).toEqual(['pending', 'pending', 'pending', 'lost', 'confirmed']);
});
