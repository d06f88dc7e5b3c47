/**
 * The backend can ask another identity tier of a user than a feature asks of everybody, or block the user. It says so
 * by name, for a service as a whole or for one of its pairs or assets.
 */
export const USER_TIERS = {
  tier0: 0,
  tier1: 1,
  tier2: 2,
  tier3: 3,
  /** No comparison with it is ever true. It cannot be stored either: what is kept are the names. */
  blocked: Number.NaN,
  unset: -1,
} as const;

/** The features that ask for a tier, in the order in which their documents are followed. */
export const SERVICES = { dex: 'dex', tokenSwap: 'tokenSwap', wireTransfer: 'wireTransfer' } as const;
export type Service = keyof typeof SERVICES;

export const isUserBlocked = (tier: unknown): boolean => Number.isNaN(tier);

/** False for a user of whom nothing is known, and for one who is blocked. */
export const isUserAllowed = (userTier: number | null | undefined, requiredMinTier: number): boolean =>
  typeof userTier === 'number' && userTier >= requiredMinTier;

/** What the user needs: the tier that was set for them, if there is one, else the feature's own. */
export const getRequiredMinTier = (defaultMinTier: number, userSpecificMinTier: number): number =>
  isUserBlocked(userSpecificMinTier) || userSpecificMinTier >= USER_TIERS.tier0
    ? userSpecificMinTier
    : defaultMinTier;
