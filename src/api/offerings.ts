import { environment } from '~/environment';
import { path } from '~/lib/url';
import { http } from './http';

const HEADERS = { Accept: 'application/vnd.zorva.api+json;version=3.0.0' };

/** The sale contract's word on one customer; the token is the call data that lets them take part. */
export type Authorization = { readonly authorized: boolean; readonly authorizationToken?: string };

/**
 * Whether the recipient is a token sale that admits only authorized customers. Every payment of Ether waits for the answer:
 * silence soon counts as a failure.
 */
export async function isAuthorizationRequired(recipientAddress: string): Promise<boolean> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), environment.patience.question);
  try {
    const { authorizationRequired } = await http.get<{ authorizationRequired: boolean }>(
      path`/api/ico/${recipientAddress}/requiresAuthorization`,
      { headers: HEADERS, signal: patience.signal },
    );
    return authorizationRequired;
  } finally {
    clearTimeout(timer);
  }
}

export const isAuthorizedToParticipate = (customerAddress: string, icoId: string): Promise<Authorization> =>
  http.get(path`/api/ico/${icoId}/authorization/${customerAddress}`, { headers: HEADERS });
