import { get } from '~/lib/path';
import type { KycState, STATE_KEY } from './reducer';
import type { KycStatus, KycStatusId } from './status';

type Store = { readonly [STATE_KEY]?: Partial<KycState> };

const UNKNOWN: Partial<KycStatus> = {};

/** Empty until the identity service has answered for the first time. */
export const getStatus = (state: Store): Partial<KycStatus> => get(state.kyc, 'status', UNKNOWN);
export const getStatusId = (state: Store): KycStatusId => get(state.kyc, 'status.id', 'not_verified');
/** From 0 to 3: how far the user's identity is verified. */
export const getTier = (state: Store): number => get(state.kyc, 'status.tier', 0);
/** The user can begin or continue the verification now. */
export const isKycActionable = (state: Store): boolean => get(state.kyc, 'status.userActionable', false);

export const isAtLeastTier =
  (tier: number) =>
  (state: Store): boolean =>
    getTier(state) >= tier;

/** What one Ether costs in Swiss francs, as decimal text; 0 while that is unknown. */
export const getRate = (state: Store): string | 0 => get(state.kyc, 'rateEthChf', 0);
/** Where the identity service explains itself; empty while that is unknown. */
export const getLandingPage = (state: Store): string => get(state.kyc, 'url', '');
/** What the user will sign, to show that the address is theirs. */
export const getVerificationData = (state: Store): string => get(state.kyc, 'verificationData', '');
