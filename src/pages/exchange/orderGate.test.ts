/*
 * Checks which obstacle findObstacle reports, and in which order of precedence. Each case changes
 * a few facts of a user whom nothing hinders, and several set two obstacles at once to show which
 * one wins.
 */
import { expect, test } from 'vitest';
import { findObstacle, type Standing } from './orderGate';

/**
 * As the user's own tier, this is expected to give the lock, even for an owner.
 */
const BLOCKED = Number.NaN;
/**
 * With this value the tier of the pair decides: at tier 1 and minTier 2, the required tier is 2.
 */
const UNSET = -1;
const READY: Standing = {
  hasImpostor: false,
  hasTradingWallet: true,
  exchangeMustBeUpdated: false,
  tier: 0,
  minTier: 0,
  userSpecificTier: UNSET,
  isPairOwner: false,
};

test.each<[string, Partial<Standing>, ReturnType<typeof findObstacle>]>([
  ['nothing', {}, undefined],
  ['a false token, before all else', { hasImpostor: true, hasTradingWallet: false }, { kind: 'impostor' }],
  [
    'a missing trading wallet, before a former exchange',
    { hasTradingWallet: false, exchangeMustBeUpdated: true },
    { kind: 'tradingWallet' },
  ],
  [
    'a former exchange, before the lock',
    { exchangeMustBeUpdated: true, userSpecificTier: BLOCKED },
    { kind: 'exchangeUpdate' },
  ],
  [
    'the lock, which holds for owners too',
    { userSpecificTier: BLOCKED, isPairOwner: true },
    { kind: 'lock' },
  ],
  ["the pair's tier", { tier: 1, minTier: 2 }, { kind: 'identity', requiredTier: 2 }],
  ["the user's own tier, though it is lower", { tier: 1, minTier: 2, userSpecificTier: 1 }, undefined],
  [
    "the user's own tier, though the pair asks for none",
    { tier: 2, userSpecificTier: 3 },
    { kind: 'identity', requiredTier: 3 },
  ],
  ['no tier for an owner', { minTier: 3, isPairOwner: true }, undefined],
])('an order is kept from being placed by %s', (_what, standing, obstacle) => {
  // The facts of the case come last in the spread, so they override those of READY.
  expect(findObstacle({ ...READY, ...standing })).toEqual(obstacle);
});
