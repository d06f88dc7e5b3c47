/** What the backend says of a user in each state of the verification, by the name that the control takes. */
export const REPLIES = {
  not_verified: { tier: null, verified: null, confirmed: null, pending_tier: null, verifications: {} },
  pending_email_verification: {
    tier: null,
    verified: null,
    confirmed: false,
    pending_tier: null,
    verifications: {},
  },
  request_eth_address_verification: {
    tier: null,
    verified: false,
    confirmed: true,
    pending_tier: null,
    verifications: {},
  },
  missing_steps: known(null, null, { 1: [0] }),
  pending_tier_1: known(null, 1, { 1: [3] }),
  rejected_tier_1: known(null, 1, { 1: [3, 4] }),
  tier_1: known(1, null, { 1: [3, 1] }),
  pending_tier_2: known(1, 2, { 1: [1], 2: [3] }),
  rejected_tier_2: known(1, 2, { 1: [1], 2: [3, 4] }),
  tier_2: known(2, null, { 1: [1], 2: [1] }),
  tier_3: known(3, null, { 1: [1], 2: [1] }),
} as const;

/** A user whose mailbox and address are known. Of each application for a tier there is a list of decisions. */
function known(tier: number | null, pendingTier: number | null, decisions: Record<number, number[]>) {
  const verifications = Object.fromEntries(
    Object.entries(decisions).map(([tier, codes]) => [tier, codes.map((status) => ({ status }))]),
  );
  return { tier, verified: true, confirmed: true, pending_tier: pendingTier, verifications };
}
