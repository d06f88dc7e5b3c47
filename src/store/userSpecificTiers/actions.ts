import type { Service } from './tiers';

export const NAMESPACE = 'USER_SPECIFIC_TIER';

/** A service's document: tier names by pair or asset, and one for all others under `defaultTier`. */
export type TierNames = Readonly<Record<string, unknown>>;

export const UPDATE = `${NAMESPACE}/UPDATE`;
export const updateUserSpecificTier = (config: { readonly key: Service; readonly data: TierNames }) =>
  ({ type: UPDATE, payload: config }) as const;
