/** Opens the identity verification, or says what it waits for. */
export const OPEN_KYC = 'OPEN_KYC';
export const openKyc = () => ({ type: OPEN_KYC }) as const;

export const OPEN_URL_WITH_KYC = 'OPEN_URL_WITH_KYC';
/** Opens a page of the identity service, the user's Ethereum address behind its own. */
export const openUrlWithKyc = (url: string) => ({ type: OPEN_URL_WITH_KYC, payload: { url } }) as const;

export const UPDATE_VERIFICATION_DATA = 'KYC/UPDATE_VERIFICATION_DATA';
/** What the user will sign, to show that the address is theirs. */
export const updateVerificationData = (data: string) =>
  ({ type: UPDATE_VERIFICATION_DATA, payload: { data } }) as const;
