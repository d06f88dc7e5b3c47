import { hostedBackend } from './hosted';

/** Who came with an invitation, as the maker's functions take it. */
export type Referral = {
  readonly addressEth: string | undefined;
  /** The wallet was made on this device after the invitation had been opened. */
  readonly isNewInstall: boolean;
  readonly uid: string;
  readonly referralCode: string;
  readonly referralHash: string | null;
};

export const publishReferral = (referral: Referral): Promise<unknown> =>
  hostedBackend.call('referrals-add', referral);

/** For an invitation by another user. */
export const publishReferralAddUserReferral = (referral: Referral): Promise<unknown> =>
  hostedBackend.call('referrals-addUserReferral', referral);
