/*
 * Translates HTTP requests into questions to the ledger, and its entries into the plain records
 * that a wallet reads. Requests about addresses go through `read`, which checks them and reports
 * them to `meet` before anything is looked up. Balances and unspent outputs are worked out anew
 * from the ledger's entries each time, so they follow blocks that are mined or taken back.
 */
import { Address } from '@scure/btc-signer';
import { type Answer, type Question, Refusal, type Route } from '../http';
import type { Coin } from './coin';
import { type Entry, type Ledger, type Output, sum } from './ledger';
import type { AddressSummary, CoinBalance, CoinTransaction, SyncStatus, UnspentOutput } from './records';

type Parts = {
  readonly coin: Coin;
  readonly ledger: Ledger;
  /** Told of the addresses of each request, before the answer. */
  readonly meet: (addresses: readonly string[]) => void;
};

type Body = {
  readonly addresses?: unknown;
  readonly start?: number;
  readonly limit?: number;
  readonly txhex?: string;
};

/** How many entries come at once when the request does not say. */
const PAGE = 5000;

/** The explorer's API in front of a ledger. */
export function explorerRoutes({ coin, ledger, meet }: Parts): Route[] {
  const route = (method: 'GET' | 'POST', path: string, read: (question: Question) => unknown): Route => ({
    method,
    path: coin.explorerPath + path,
    answer: (question): Answer => ({ body: { data: read(question) } }),
  });

  function read(addresses: unknown): readonly string[] {
    if (!Array.isArray(addresses)) throw new Refusal(400, { message: '"addresses" is required' });
    for (const address of addresses)
      if (!isAddress(address)) throw new Refusal(400, { message: `Invalid address: ${address}` });
    // Comes after the loop, so a request with one bad address reports none of them. It must also
    // come before the lookup: `meet` may pay an address, and the same answer then shows the
    // payment.
    meet(addresses);
    return addresses;
  }

  function isAddress(text: string): boolean {
    try {
      // Decoding throws for text that is no address of this network, hence the catch.
      return Boolean(Address(coin.network).decode(text));
    } catch {
      return false;
    }
  }

  // An entry is listed under those who pay as well as those who receive, so outputs that went to
  // others have to be filtered out. The ledger gives an entry once even if several owners share
  // it, so no output counts twice.
  const received = (owners: readonly string[]): Output[] => {
    const own = new Set(owners);
    return ledger
      .entriesOf(owners)
      .flatMap(({ outputs }) => outputs.filter(({ address }) => own.has(address)));
  };

  const unspent = (owners: readonly string[]): UnspentOutput[] =>
    received(owners)
      .filter(({ spentBy }) => !spentBy)
      .map(toUnspentOutput);

  const transactions = (owners: readonly string[]): CoinTransaction[] =>
    ledger.entriesOf(owners).map(toTransaction);

  function balance(owner: string): CoinBalance {
    const outputs = received([owner]);
    const confirmed = sum(outputs.filter(({ madeBy, spentBy }) => madeBy.block && !spentBy?.block));
    const unspent = sum(outputs.filter(({ spentBy }) => !spentBy));
    return { confirmed: Number(confirmed), unconfirmed: Number(unspent - confirmed) };
  }

  const summary = (owner: string): AddressSummary => ({
    address: owner,
    ...balance(owner),
    transactions: ledger.entriesOf([owner]).length,
  });

  const ofOne = (path: string, tell: (owner: string) => unknown): Route =>
    route('GET', `address/:address/${path}`, ({ params }) => tell(read([params.address])[0]!));
  // These paths bring their own slash, as the bare list is at `addresses`, while `ofOne('')` ends
  // in a slash.
  const ofSeveral = (path: string, tell: (owners: readonly string[]) => unknown): Route =>
    route('POST', `addresses${path}`, ({ body }) => tell(read((body as Body)?.addresses)));
  /** All at once, or with a body a part of the list. */
  const listOfOne = (path: string, tell: (owners: readonly string[]) => readonly unknown[]): Route[] =>
    (['GET', 'POST'] as const).map((method) =>
      route(method, `address/:address/${path}`, ({ params, body }) => {
        const { start = 0, limit = PAGE } = (body ?? {}) as Body;
        // A start of 10 and a limit of 5 give entries 10 to 14; a start past the end gives an
        // empty list.
        return tell(read([params.address])).slice(start, start + limit);
      }),
    );

  return [
    route('GET', '', (): SyncStatus => ({ lastblock: ledger.lastBlock() })),
    route('GET', 'smartfees', () => coin.feeRates),
    route('POST', 'broadcast', ({ body }) => ledger.accept((body as Body)?.txhex ?? '').hash),
    ofOne('', summary),
    ofOne('balance', balance),
    ...listOfOne('utxo', unspent),
    ...listOfOne('transactions', transactions),
    ofSeveral('', (owners) => owners.map(summary)),
    ofSeveral('/balance', (owners) => owners.map(balance)),
    ofSeveral('/utxos', unspent),
    ofSeveral('/transactions', transactions),
  ];
}

const toUnspentOutput = ({ madeBy, index, value, address }: Output): UnspentOutput => ({
  hash: madeBy.hash,
  index,
  value: Number(value),
  spendableby: address,
  height: madeBy.block?.height,
});

/**
 * Without inputs the difference would be negative, so the first coins get a fee of 0.
 */
export const toTransaction = ({ hash, block, inputs, outputs }: Entry): CoinTransaction => ({
  hash,
  block: block?.hash,
  height: block?.height,
  timestamp: block?.time,
  fee: inputs.length ? Number(sum(inputs) - sum(outputs)) : 0,
  inputs: inputs.map(toShare),
  outputs: outputs.map(toShare),
});

/**
 * Number is exact here: the faucet's whole supply is 2 * 10^15 base units, below 2^53.
 */
const toShare = ({ address, value }: Output) => ({ address, value: Number(value) });
