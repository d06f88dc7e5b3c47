import { environment } from '~/environment';
import { unixTime } from '~/lib/quantityRules';
import { type Checked, count, excerpt, fail, list, matching, type Rule, required, text } from '~/lib/schema';
import { path } from '~/lib/url';
import type { Http } from './http';

// Values are numbers of base units, hashes are in the usual display order, times are Unix seconds.

const hash = matching(/^[\da-f]{64}$/i);
const number: Rule<number> = (value) =>
  Number.isFinite(value) ? (value as number) : fail('needs to be a number');

/** An output that no transaction spends, pending ones included. */
export type UnspentOutput = Checked<typeof unspentOutput>;
const unspentOutput = excerpt({
  /** The transaction that made it, and its place among that one's outputs. */
  hash: required(hash),
  index: required(count),
  value: required(count),
  /** The address that owns it. */
  spendableby: required(text),
  /** Absent while the transaction that made it is pending. */
  height: count,
});

export type CoinShare = Checked<typeof share>;
const share = excerpt({
  /** Empty when nobody owns the output. */
  address: required(matching(/^\w*$/)),
  value: required(count),
});

export type CoinTransaction = Checked<typeof transaction>;
const transaction = excerpt({
  hash: required(hash),
  /** The hash, height and time of its block; absent while it is pending. */
  block: hash,
  height: count,
  timestamp: unixTime,
  fee: required(count),
  /** Whose outputs it spends; empty for a block's reward. */
  inputs: required(list(share)),
  outputs: required(list(share)),
});

export type CoinBlock = Checked<typeof block>;
const block = excerpt({ height: required(count), hash: required(hash), time: required(unixTime) });

/** The fee rate, in base units for 1024 bytes, that brings a payment into one of the next `blocks` blocks. */
export type FeeRate = Checked<typeof feeRate>;
const feeRate = excerpt({ blocks: required(count), feerate: required(number) });

/** `confirmed` counts transactions in blocks only, `unconfirmed` what the pending ones add or take. */
const sums = { confirmed: required(count), unconfirmed: required(number) };
const balance = excerpt(sums);

export type AddressSummary = Checked<typeof summary>;
const summary = excerpt({ ...sums, address: required(text), transactions: required(count) });

export type CoinExplorer = ReturnType<typeof createCoinExplorer>;

type Body = { readonly data: unknown };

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
  const get = async <T>(url: string, rule: Rule<T>): Promise<T> =>
    rule((await http.get<Body>(basePath + url)).data);
  // With a time-out, since a repeat does no harm: one of these posts sends, and the network takes a payment only once.
  const post = async <T>(url: string, body: unknown, rule: Rule<T>): Promise<T> =>
    rule((await http.post<Body>(basePath + url, body, { timeout: environment.patience.gateway })).data);

  const getPage = <T>(url: string, start: number, limit: number, rule: Rule<T>): Promise<T> =>
    start === 0 && (limit || PAGE) === PAGE
      ? get(url, rule)
      : post(url, { start, limit: limit || PAGE }, rule);

  return {
    balance: (address: string) => get(path`address/${address}/balance`, balance),
    balances: (addresses: readonly string[]) => post('addresses/balance', { addresses }, list(balance)),
    summary: (address: string) => get(path`address/${address}/`, summary),
    summaries: (addresses: readonly string[]) => post('addresses', { addresses }, list(summary)),
    smartfees: () => get('smartfees', list(feeRate)),
    /** Gives the transaction's hash. */
    broadcast: (txhex: string) => post('broadcast', { txhex }, hash),
    syncStatus: () => get('', excerpt({ lastblock: required(block) })),
    utxo: (address: string, start = 0, limit = PAGE) =>
      getPage(path`address/${address}/utxo`, start, limit, list(unspentOutput)),
    transactions: (address: string, start = 0, limit = PAGE) =>
      getPage(path`address/${address}/transactions`, start, limit, list(transaction)),
    utxosFromAddresses: (addresses: readonly string[]) =>
      post('addresses/utxos', { addresses }, list(unspentOutput)),
    transactionsFromAddresses: (addresses: readonly string[]) =>
      post('addresses/transactions', { addresses }, list(transaction)),
  };
}
