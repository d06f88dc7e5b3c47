import { getRequiredMinTier, isUserAllowed, isUserBlocked } from '~/store/userSpecificTiers/tiers';

export type Standing = {
  readonly hasTradingWallet: boolean;
  /** The trading wallet still trades on a former exchange. */
  readonly exchangeMustBeUpdated: boolean;
  /** How far the user's identity is verified. */
  readonly tier: number;
  /** What the pair asks of everybody, and what the backend asks of this user. */
  readonly minTier: number;
  readonly userSpecificTier: number;
  readonly isPairOwner: boolean;
};

export type Obstacle =
  | { readonly kind: 'tradingWallet' | 'exchangeUpdate' | 'lock' }
  | { readonly kind: 'identity'; readonly requiredTier: number };

/** What keeps the user from placing an order in a pair: the first thing alone, or nothing. */
export function findObstacle({
  hasTradingWallet,
  exchangeMustBeUpdated,
  tier,
  minTier,
  userSpecificTier,
  isPairOwner,
}: Standing): Obstacle | undefined {
  if (!hasTradingWallet) return { kind: 'tradingWallet' };
  if (exchangeMustBeUpdated) return { kind: 'exchangeUpdate' };
  if (isUserBlocked(userSpecificTier)) return { kind: 'lock' };
  const requiredTier = getRequiredMinTier(minTier, userSpecificTier);
  if (!isPairOwner && !isUserAllowed(tier, requiredTier)) return { kind: 'identity', requiredTier };
  return undefined;
}
