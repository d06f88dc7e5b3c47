import { getRequiredMinTier, isUserAllowed, isUserBlocked } from '~/store/userSpecificTiers/tiers';

export type Standing = {
  /** One of the two tokens goes by the symbol of another one. */
  readonly hasImpostor: boolean;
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
  | { readonly kind: 'impostor' | 'tradingWallet' | 'exchangeUpdate' | 'lock' }
  | { readonly kind: 'identity'; readonly requiredTier: number };

/** What keeps the user from placing an order in a pair: the first thing alone, or nothing. */
export function findObstacle({
  hasImpostor,
  hasTradingWallet,
  exchangeMustBeUpdated,
  tier,
  minTier,
  userSpecificTier,
  isPairOwner,
}: Standing): Obstacle | undefined {
  if (hasImpostor) return { kind: 'impostor' };
  if (!hasTradingWallet) return { kind: 'tradingWallet' };
  if (exchangeMustBeUpdated) return { kind: 'exchangeUpdate' };
  if (isUserBlocked(userSpecificTier)) return { kind: 'lock' };
  const requiredTier = getRequiredMinTier(minTier, userSpecificTier);
  if (!isPairOwner && !isUserAllowed(tier, requiredTier)) return { kind: 'identity', requiredTier };
  return undefined;
}
