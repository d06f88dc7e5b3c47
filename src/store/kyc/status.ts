/** Where the user stands: the tier that is reached (0 to 3), and whether a step of the verification can be taken now. */
export type KycStatus = {
  readonly id: string;
  readonly tier: number;
  readonly userActionable: boolean;
};

/** An application for a tier that waits or was rejected keeps the tier below. */
export const KYC_STATUSES = {
  not_verified: { id: 'not_verified', tier: 0, userActionable: true },
  pending_email_verification: { id: 'pending_email_verification', tier: 0, userActionable: false },
  request_eth_address_verification: { id: 'request_eth_address_verification', tier: 0, userActionable: true },
  pending_tier_1: { id: 'pending_tier_1', tier: 0, userActionable: false },
  rejected_tier_1: { id: 'rejected_tier_1', tier: 0, userActionable: true },
  tier_1: { id: 'tier_1', tier: 1, userActionable: true },
  pending_tier_2: { id: 'pending_tier_2', tier: 1, userActionable: false },
  rejected_tier_2: { id: 'rejected_tier_2', tier: 1, userActionable: true },
  tier_2: { id: 'tier_2', tier: 2, userActionable: true },
  pending_tier_3: { id: 'pending_tier_3', tier: 2, userActionable: false },
  rejected_tier_3: { id: 'rejected_tier_3', tier: 2, userActionable: true },
  tier_3: { id: 'tier_3', tier: 3, userActionable: false },
  missing_steps: { id: 'missing_steps', tier: 0, userActionable: true },
} as const satisfies Readonly<Record<string, KycStatus>>;

export type KycStatusId = keyof typeof KYC_STATUSES;
