/*
 * Checks invitations and writes them to the hosted store, numbered in the order in which they are
 * accepted. Both functions share one counter and differ only in the flag `isUserReferral`.
 */
import type { Hosted } from './hosted';
import { Refusal } from './http';

const KINDS = {
  addressEth: 'string',
  isNewInstall: 'boolean',
  uid: 'string',
  referralCode: 'string',
};

/** The functions that take invitations. Each is kept as a document, the first one as `referrals/1`. */
export function defineReferrals(hosted: Hosted): void {
  let count = 0;
  const take = (isUserReferral: boolean) => (values: unknown) => {
    const { referralHash, ...referral } = values as Record<string, unknown>;
    const isComplete = Object.entries(KINDS).every(([name, kind]) => typeof referral[name] === kind);
    // The hash may be null but must be there: undefined is refused.
    if (!isComplete || (referralHash !== null && typeof referralHash !== 'string'))
      throw new Refusal(400, { message: 'The referral is incomplete' });
    // Counted after the check, so a refused invitation uses up no number.
    count += 1;
    hosted.write(`referrals/${count}`, { ...referral, referralHash, isUserReferral });
  };
  hosted.define('referrals-add', take(false));
  hosted.define('referrals-addUserReferral', take(true));
}
