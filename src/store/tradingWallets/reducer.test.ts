/*
 * Runs the reducer on hand-made actions and reads the outcome through the selectors, with no store
 * in between. One state is carried from an activation through an upgrade to a reset, and another
 * is restored with an address that is null.
 */
import { expect, test } from 'vitest';
import { rehydrate, reset } from '../core/actions';
import { noteTaken } from '../outbox/actions';
import {
  generateTradingWalletSuccess,
  setTradingWalletCurrent,
  setTradingWalletLatest,
  updateTradingWalletSuccess,
} from './actions';
import reduce, { INITIAL_STATE } from './reducer';
import { tradingWalletMustBeUpdated, tradingWalletUpdatePending } from './selectors';

/**
 * The reducer reads just the hash and the intent of a note, so the cast lets the rest be left out.
 */
const activate = noteTaken({ hash: '0x1', intent: 'trading-wallet-activation' } as never);
const stateOf = (tradingWallets: typeof INITIAL_STATE) =>
  ({ tradingWallets }) as Parameters<ReturnType<typeof tradingWalletMustBeUpdated>>[0];

test('a reset forgets what is under way, and keeps the trading wallet', () => {
  const pending = reduce(INITIAL_STATE, activate);
  expect(pending.accounts[0]).toEqual({ activationStatus: 'pending', activationTransaction: '0x1' });
  // Nothing but the pending activation was known, so account 0 ends as an empty object again.
  expect(reduce(pending, reset())).toEqual(INITIAL_STATE);

  // The order counts: the wallet is found first, so that the second activation at the end meets a
  // known address and is ignored.
  const upgrading = [
    generateTradingWalletSuccess(0, 'ab'),
    setTradingWalletLatest('logic', '0x2', 2),
    setTradingWalletCurrent('logic', 0, '0x1'),
    updateTradingWalletSuccess('logic', 0, '0x3'),
    activate,
  ].reduce(reduce, pending);
  expect(tradingWalletUpdatePending('logic')(stateOf(upgrading))).toBe(true);
  const kept = reduce(upgrading, reset());
  expect(kept.accounts[0]).toEqual({
    activationStatus: 'confirmed',
    tradingWalletAddress: '0xab',
    logic: { address: '0x1' },
  });
  // The hash '0x3' is gone, but '0x1' still differs from the newest '0x2', so the upgrade is
  // offered again.
  expect(tradingWalletMustBeUpdated('logic')(stateOf(kept))).toBe(true);
});

test('an address that an older version did not know makes no upgrade due', () => {
  const stored = { logic: { address: '0x1' }, accounts: { 0: { logic: { address: null } } } };
  const state = reduce(INITIAL_STATE, rehydrate({ tradingWallets: stored }, '2.9.1'));
  expect(tradingWalletMustBeUpdated('logic')(stateOf(state))).toBe(false);
});
