import { environment } from '~/environment';
import { path } from '~/lib/url';
import type { Http } from './http';

// Values are numbers of base units, hashes are in the usual display order, times are Unix seconds.

/** An output that no transaction spends, pending ones included. */
export type UnspentOutput = {
  /** The transaction that made it, and its place among that one's outputs. */
  readonly hash: string;
  readonly index: number;
  readonly value: number;
  /** The address that owns it. */
  readonly spendableby: string;
  /** Absent while the transaction that made it is pending. */
  readonly height?: number;
};

export type CoinTransaction = {
  readonly hash: string;
  /** The hash, height and time of its block; absent while it is pending. */
  readonly block?: string;
  readonly height?: number;
  readonly timestamp?: number;
  readonly fee: number;
  /** Whose outputs it spends; empty for a block's reward. */
  readonly inputs: readonly CoinShare[];
  readonly outputs: readonly CoinShare[];
};

export type CoinShare = { readonly address: string; readonly value: number };

export type CoinBlock = { readonly height: number; readonly hash: string; readonly time: number };

/** The fee rate, in base units for 1024 bytes, that brings a payment into one of the next `blocks` blocks. */
export type FeeRate = { readonly blocks: number; readonly feerate: number };

/** `confirmed` counts transactions in blocks only, `unconfirmed` what the pending ones add or take. */
export type CoinBalance = { readonly confirmed: number; readonly unconfirmed: number };

export type AddressSummary = CoinBalance & { readonly address: string; readonly transactions: number };

export type CoinExplorer = ReturnType<typeof createCoinExplorer>;

/** How many entries a page holds when nobody asks for fewer. */
const PAGE = 5000;

/**
 * The explorer of one coin: what happened at its addresses, and the way of new transactions into the network.
 *
 * @param basePath ends in "/".
 * @example
 * const explorer = createCoinExplorer(http, '/api/btc-explorer/');
 * const { lastblock } = await explorer.syncStatus();
 */
export function createCoinExplorer(http: Http, basePath: string) {
  // Each answer stands in the `data` member of the body.
  const get = async <T>(url: string): Promise<T> => (await http.get<{ data: T }>(basePath + url)).data;
  // With a time-out, since a repeat does no harm: one of these posts sends, and the network takes a payment only once.
  const post = async <T>(url: string, body: unknown): Promise<T> =>
    (await http.post<{ data: T }>(basePath + url, body, { timeout: environment.gatewayTimeout })).data;

  const getPage = <T>(url: string, start: number, limit: number): Promise<T[]> =>
    start === 0 && (limit || PAGE) === PAGE ? get(url) : post(url, { start, limit: limit || PAGE });

  return {
    balance: (address: string) => get<CoinBalance>(path`address/${address}/balance`),
    balances: (addresses: readonly string[]) => post<CoinBalance[]>('addresses/balance', { addresses }),
    summary: (address: string) => get<AddressSummary>(path`address/${address}/`),
    summaries: (addresses: readonly string[]) => post<AddressSummary[]>('addresses', { addresses }),
    smartfees: () => get<FeeRate[]>('smartfees'),
    /** Gives the transaction's hash. */
    broadcast: (txhex: string) => post<string>('broadcast', { txhex }),
    syncStatus: () => get<{ readonly lastblock: CoinBlock }>(''),
    utxo: (address: string, start = 0, limit = PAGE) =>
      getPage<UnspentOutput>(path`address/${address}/utxo`, start, limit),
    transactions: (address: string, start = 0, limit = PAGE) =>
      getPage<CoinTransaction>(path`address/${address}/transactions`, start, limit),
    utxosFromAddresses: (addresses: readonly string[]) =>
      post<UnspentOutput[]>('addresses/utxos', { addresses }),
    transactionsFromAddresses: (addresses: readonly string[]) =>
      post<CoinTransaction[]>('addresses/transactions', { addresses }),
  };
}
