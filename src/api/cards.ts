import { environment } from '~/environment';
import { path } from '~/lib/url';
import { http } from './http';

/** How far a user is with the payment card. The store says what it reads of the answer. */
export const getPreOrderCardInfo = (address: string): Promise<unknown> =>
  http.get(environment.cardsApiUrl + path`/cards/api/v1/pre-order/${address}`);

/** What a node says of a transaction; `result` is its receipt, once there is one. */
export type TransactionInfo = {
  readonly receipt?: { readonly result?: { readonly status?: unknown } | null } | null;
};

export const getTransactionInfo = (hash: string): Promise<TransactionInfo | undefined> =>
  http.get(`${environment.transactionInfoApiUrl}&hash=${encodeURIComponent(hash)}`);
