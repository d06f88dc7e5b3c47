import { environment } from '~/environment';
import { path } from '~/lib/url';
import { http } from './http';
import { type Response, send } from './transport';

/** What the backend knows of a user's verification. Nothing of it is certain before `normalizeStatus` has read it. */
export type KycReply = {
  /** The tier that is reached. */
  readonly tier?: unknown;
  /** The Ethereum address is the user's. */
  readonly verified?: unknown;
  /** The user followed the link in the e-mail. */
  readonly confirmed?: unknown;
  /** The tier whose application awaits a decision. */
  readonly pending_tier?: unknown;
  /** The applications by tier, the latest last. */
  readonly verifications?: unknown;
};

const options = { headers: { Accept: 'application/vnd.zorva.api+json;version=3.0.0' } };

/** A signature could be counted twice elsewhere, so it is posted once; but nobody waits for ever under the loader. */
const VERIFICATION_TIMEOUT = 60_000;

export const fetchKycStatus = (customerAddress: string): Promise<KycReply> =>
  http.get(path`/api/ico/kyc/status/${customerAddress}`);

export const fetchKycLandingPage = (): Promise<{ readonly url: string }> => http.get('/api/ico/kyc/url');

/** Sends the e-mail that confirms the address of a user's mailbox once more. */
export const sendTierOneEmail = (customerAddress: string): Promise<{ readonly status?: string }> =>
  http.get(path`/api/ico/kyc/email/tier-1/${customerAddress}`, options);

/** Whether the identity service takes the signature is in the body's `result`: "success", or else `error` says why. */
export const fetchAddressVerification = (message: string, signature: string): Promise<Response> =>
  send({
    method: 'post',
    url: cleanUrl(`${environment.tokvaneKycUrl}/verify-address`),
    headers: { 'Content-Type': 'application/json' },
    data: { message, signature },
    timeout: VERIFICATION_TIMEOUT,
  });

/** One slash where there were several, except behind the scheme. */
export const cleanUrl = (url: string): string => url.replace(/([^:/])\/{2,}/g, '$1/');
