import type { KycReply } from '~/api/kyc';
import { isPlainRecord } from '~/lib/equality';
import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import { fail, type Rule } from '~/lib/schema';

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

/** One of them, as an earlier version stored it. */
export const knownStatus: Rule<KycStatus> = (value) =>
  lookUp(KYC_STATUSES, get(value, 'id')) ?? fail('needs to be a status');

/** How the backend codes what came of an application for a tier. Any other code says nothing. */
export const APPROVED_STATUS_CODES: readonly unknown[] = [1];
export const REJECTED_STATUS_CODES: readonly unknown[] = [4];
export const PENDING_STATUS_CODES: readonly unknown[] = [0, 3, 5, 6, 7, 66];

/** The one status that follows from what the backend knows. Fails when that cannot be read. */
export function normalizeStatus(reply: KycReply): KycStatus {
  if (!isPlainRecord(reply)) throw new Error('The identity status cannot be read.');
  return KYC_STATUSES[findStatus(reply)];
}

/** The first rule that holds decides. Between nothing, null and false the backend makes a difference. */
function findStatus(reply: KycReply): KycStatusId {
  const { tier, verified, confirmed, pending_tier: pendingTier } = reply;
  const first = getTierStatus(1, reply);
  const second = getTierStatus(2, reply);
  const isFirst = (codes: readonly unknown[]) => codes.includes(get(first, 'status', 0));
  const isSecond = (codes: readonly unknown[]) => codes.includes(get(second, 'status', 0));

  if (tier === 3 && verified) return 'tier_3';
  if (tier === 2 && verified && confirmed) return 'tier_2';
  if (pendingTier === 2) {
    if (isSecond(PENDING_STATUS_CODES)) return 'pending_tier_2';
    if (isSecond(REJECTED_STATUS_CODES)) return 'rejected_tier_2';
  }
  if (tier === 1 && !pendingTier && verified && confirmed && isFirst(APPROVED_STATUS_CODES)) return 'tier_1';
  if (pendingTier === 1 && first !== NO_APPLICATION) {
    if (isFirst(PENDING_STATUS_CODES)) return 'pending_tier_1';
    if (isFirst(REJECTED_STATUS_CODES)) return 'rejected_tier_1';
  }
  if (tier === null) {
    if (verified === null && confirmed === false) return 'pending_email_verification';
    if (verified === false && confirmed === true) return 'request_eth_address_verification';
    const waits = first !== NO_APPLICATION && isFirst(PENDING_STATUS_CODES);
    if (verified && confirmed && !pendingTier && waits) return 'missing_steps';
  }
  return 'not_verified';
}

const NO_APPLICATION = {};

/** The user's latest application for the tier; an empty record when there was none. */
export function getTierStatus(tier: 1 | 2, { verifications }: KycReply): object {
  const applications = get<unknown>(verifications, [String(tier)]);
  if (applications === undefined) return NO_APPLICATION;
  const latest = Array.isArray(applications) ? applications.at(-1) : undefined;
  if (!isPlainRecord(latest)) throw new Error(`The applications for tier ${tier} cannot be read.`);
  return latest;
}
