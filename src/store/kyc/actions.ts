import { requestTriple } from '../shared/requests';
import type { KycStatus } from './status';

export const NAMESPACE = 'KYC';

export const {
  key: UPDATE_KYC_STATUS,
  REQUEST: UPDATE_KYC_STATUS_REQUEST,
  SUCCESS: UPDATE_KYC_STATUS_SUCCESS,
  FAILURE: UPDATE_KYC_STATUS_FAILURE,
  /** Asks how far the open wallet's user is verified. */
  request: updateKycStatus,
  success: updateKycStatusSuccess,
  failure: updateKycStatusFailure,
} = requestTriple('newer', NAMESPACE, 'STATUS_UPDATE', {
  request: (address?: string) => ({ address }),
  success: (status: KycStatus) => ({ status }),
});

export const {
  key: UPDATE_RATE,
  REQUEST: UPDATE_RATE_REQUEST,
  SUCCESS: UPDATE_RATE_SUCCESS,
  FAILURE: UPDATE_RATE_FAILURE,
  request: updateRate,
  success: updateRateSuccess,
  failure: updateRateFailure,
} = requestTriple('newer', NAMESPACE, 'UPDATE_RATE', { success: (rate?: string) => ({ rate }) });

export const {
  key: UPDATE_LANDING_PAGE,
  REQUEST: UPDATE_LANDING_PAGE_REQUEST,
  SUCCESS: UPDATE_LANDING_PAGE_SUCCESS,
  FAILURE: UPDATE_LANDING_PAGE_FAILURE,
  request: updateLandingPage,
  success: updateLandingPageSuccess,
  failure: updateLandingPageFailure,
} = requestTriple('newer', NAMESPACE, 'UPDATE_LANDING_PAGE', { success: (url: string) => ({ url }) });

export const {
  key: VERIFY_ADDRESS,
  REQUEST: VERIFY_ADDRESS_REQUEST,
  SUCCESS: VERIFY_ADDRESS_SUCCESS,
  FAILURE: VERIFY_ADDRESS_FAILURE,
  /** Signs the stored verification text, which shows the identity service that the Ethereum address is the user's. */
  request: verifyAddress,
  success: verifyAddressSuccess,
  failure: verifyAddressFailure,
} = requestTriple('newer', NAMESPACE, 'VERIFY_ADDRESS', { request: (password: string) => ({ password }) });

export const {
  key: RESEND_EMAIL_CONFIRMATION,
  REQUEST: RESEND_EMAIL_CONFIRMATION_REQUEST,
  SUCCESS: RESEND_EMAIL_CONFIRMATION_SUCCESS,
  FAILURE: RESEND_EMAIL_CONFIRMATION_FAILURE,
  request: resendEmailConfirmation,
  success: resendEmailConfirmationSuccess,
  failure: resendEmailConfirmationFailure,
} = requestTriple('newer', NAMESPACE, 'RESEND_EMAIL_CONFIRMATION', {
  request: (address: string) => ({ address }),
});

export const UPDATE_VERIFICATION_DATA = `${NAMESPACE}/UPDATE_VERIFICATION_DATA`;
/** What the user will sign, to show that the address is theirs. */
export const updateVerificationData = (data: string) =>
  ({ type: UPDATE_VERIFICATION_DATA, payload: { data } }) as const;

/** Opens the identity verification, or says what it waits for. */
export const OPEN_KYC = 'OPEN_KYC';
export const openKyc = () => ({ type: OPEN_KYC }) as const;

export const OPEN_URL_WITH_KYC = 'OPEN_URL_WITH_KYC';
/** Opens a page of the identity service, the user's Ethereum address behind its own. */
export const openUrlWithKyc = (url: string) => ({ type: OPEN_URL_WITH_KYC, payload: { url } }) as const;
