export const LOW = 'LOW';
/** Where a request names none, and for every built-in contract call. */
export const MEDIUM = 'MEDIUM';
export const HIGH = 'HIGH';

export type FeePriority = typeof LOW | typeof MEDIUM | typeof HIGH;

/** The fee tier of a coin's payment, the cheapest being 0. */
export const FEE_TIERS = { [LOW]: 0, [MEDIUM]: 1, [HIGH]: 2 } as const;
