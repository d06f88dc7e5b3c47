import {
  type AddressSummary,
  type CoinBlock,
  type CoinExplorer,
  createCoinExplorer,
  type FeeRate,
  type UnspentOutput,
} from '~/api/coinExplorer';
import type { Http } from '~/api/http';
import type { Network } from '~/environment/shape';
import { isEqual } from '~/lib/equality';
import type { Coin } from './coin';
import { type HistoryEntry, type TransactionItem, toHistoryEntry } from './history';
import { AccountKeys, CHAINS, type Chain, getBasepath, getMasterKey } from './keys';
import { type Funds, type SignedTransaction, Transaction } from './transaction';

/** So many unused addresses in a row end the search for used ones, in every wallet that opens the same mnemonic. */
const GAP = 20;

export type WalletOptions = {
  readonly account: number;
  readonly network: Network;
  readonly client: Http;
  /** Of the coin's explorer; ends in "/". */
  readonly basePath: string;
};

/** What the explorer said last. */
type View = {
  readonly lastblock?: CoinBlock;
  /** Of all watched addresses. */
  readonly summaries: ReadonlyMap<string, AddressSummary>;
  /** The first index of each chain behind the used ones. */
  readonly unused: Readonly<Record<Chain, number>>;
  readonly history: readonly HistoryEntry[];
  readonly unspent: readonly UnspentOutput[];
  readonly smartfees: readonly FeeRate[];
};

const NOTHING_SEEN: View = {
  summaries: new Map(),
  unused: { receive: 0, change: 0 },
  history: [],
  unspent: [],
  smartfees: [],
};

/**
 * One account of a coin, as its explorer sees it. It watches the receive addresses and the change up to the gap, and
 * holds no secret.
 *
 * @example
 * const wallet = Wallet.fromMasterpub(bitcoin, masterpub, { account: 0, network, client: http, basePath });
 * await wallet.refresh();
 * wallet.getBalance().confirmed;
 */
export class Wallet implements Funds {
  readonly #explorer: CoinExplorer;
  #view = NOTHING_SEEN;
  #running?: Promise<void>;
  #started = 0;
  #seen = 0;

  private constructor(
    readonly masterpub: AccountKeys,
    { client, basePath }: WalletOptions,
  ) {
    this.#explorer = createCoinExplorer(client, basePath);
  }

  /** The account's extended public key, which a wallet can be made from again. */
  static getMasterPubFromMnemonic(coin: Coin, mnemonic: string, account: number, network: Network): string {
    const path = getBasepath(coin, account, network);
    return getMasterKey(coin, mnemonic, network).derive(path).publicExtendedKey;
  }

  static fromMasterpub(coin: Coin, masterpub: string, options: WalletOptions): Wallet {
    const keys = AccountKeys.getFromMasterpub(coin, masterpub, options.account, options.network);
    return new Wallet(keys, options);
  }

  /**
   * Brings the view up to date. Unless forced, it does so once a block, and whoever asks meanwhile shares the answer.
   * When it fails, the last view stays.
   */
  refresh(force = false): Promise<void> {
    if (!force && this.#running) return this.#running;
    const run = this.#read(force).finally(() => {
      if (this.#running === run) this.#running = undefined;
    });
    this.#running = run;
    return run;
  }

  /** What a payment may spend: the change of an own payment at once, money from others once it is in a block. */
  get state(): Funds['state'] {
    const { history, unspent, smartfees } = this.#view;
    const reliable = new Set(history.filter(({ isOwn }) => isOwn).map(({ item }) => item.hash));
    const utxos = unspent.filter(({ height, hash }) => height !== undefined || reliable.has(hash));
    return { utxos, smartfees };
  }

  /** @returns null when the funds do not suffice. */
  prepareTransaction(to: string, amount: number, leastRemainder?: number): Transaction | null {
    return Transaction.create(this, [{ to, amount }], leastRemainder);
  }

  /** Gives the transaction's hash. */
  async broadcastTransaction({ hash, hex }: SignedTransaction): Promise<string> {
    try {
      return await this.#explorer.broadcast(hex);
    } catch (refusal) {
      // The first gateway may have sent it and answered too late: the next one then refuses it, as known already.
      await this.refresh(true).catch(() => undefined);
      if (this.#view.history.some(({ item }) => item.hash === hash)) return hash;
      throw refusal;
    }
  }

  getAddress(): string {
    return this.masterpub.deriveAddress('receive', this.#view.unused.receive);
  }

  getChangeAddress(): string {
    return this.masterpub.deriveAddress('change', this.#view.unused.change);
  }

  getTransactions(): TransactionItem[] {
    return this.#view.history.map(({ item }) => item);
  }

  /** `confirmed` is absent before the first refresh. */
  getBalance(): { readonly confirmed?: number } {
    const { lastblock, summaries } = this.#view;
    if (!lastblock) return {};
    return { confirmed: [...summaries.values()].reduce((sum, { confirmed }) => sum + confirmed, 0) };
  }

  getSyncStatus(): { readonly lastblock?: CoinBlock } {
    return { lastblock: this.#view.lastblock };
  }

  async #read(force: boolean): Promise<void> {
    const turn = ++this.#started;
    const known = this.#view;
    // Asked first: whatever happens behind this block is read now or with the next one.
    const { lastblock } = await this.#explorer.syncStatus();
    if (!force && lastblock.hash === known.lastblock?.hash) return;
    const [{ summaries, unused }, smartfees] = await Promise.all([
      this.#readSummaries(known.unused),
      this.#explorer.smartfees(),
    ]);
    const { history, unspent } = await this.#readChanges(known, summaries);
    // A later refresh may have been quicker.
    if (turn < this.#seen) return;
    this.#seen = turn;
    this.#view = { lastblock, summaries, unused, history, unspent, smartfees };
  }

  /** Goes along both chains until only unused addresses follow. */
  async #readSummaries(from: View['unused']): Promise<Pick<View, 'summaries' | 'unused'>> {
    const summaries = new Map<string, AddressSummary>();
    const unused = { ...from };
    for (;;) {
      const addresses = CHAINS.flatMap((chain) =>
        Array.from({ length: unused[chain] + GAP }, (_, index) => this.masterpub.deriveAddress(chain, index)),
      ).filter((address) => !summaries.has(address));
      if (addresses.length === 0) return { summaries, unused };

      const answer = new Map(
        (await this.#explorer.summaries(addresses)).map((summary) => [summary.address, summary]),
      );
      for (const address of addresses) {
        const summary = answer.get(address);
        // Taken for unused, it would hide money.
        if (!summary) throw new Error(`The explorer says nothing about the address ${address}.`);
        summaries.set(address, summary);
        const { chain, index } = this.masterpub.findIndexMatch(address)!;
        if (summary.transactions > 0) unused[chain] = Math.max(unused[chain], index + 1);
      }
    }
  }

  /** Reads again what touches the addresses where something happened, and keeps the rest. */
  async #readChanges(known: View, summaries: View['summaries']): Promise<Pick<View, 'history' | 'unspent'>> {
    // One pending transaction may take the place of another without a trace in the sums.
    const pending = new Set(
      known.history.filter(({ item }) => !item.confirmed).flatMap(({ addresses }) => addresses),
    );
    const changed = new Set<string>();
    for (const [address, summary] of summaries) {
      const last = known.summaries.get(address);
      if (pending.has(address) || (last ? !isEqual(last, summary) : summary.transactions > 0))
        changed.add(address);
    }
    if (changed.size === 0) return known;

    const [transactions, unspent] = await Promise.all([
      this.#explorer.transactionsFromAddresses([...changed]),
      this.#explorer.utxosFromAddresses([...changed]),
    ]);
    const isUntouched = ({ addresses }: HistoryEntry) => !addresses.some((address) => changed.has(address));
    return {
      history: [
        ...transactions.map((transaction) => toHistoryEntry(transaction, this.masterpub)),
        ...known.history.filter(isUntouched),
      ],
      unspent: [...unspent, ...known.unspent.filter(({ spendableby }) => !changed.has(spendableby))],
    };
  }
}
