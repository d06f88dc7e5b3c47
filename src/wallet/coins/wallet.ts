import {
  type CoinBlock,
  type CoinExplorer,
  createCoinExplorer,
  type UnspentOutput,
} from '~/api/coinExplorer';
import type { Http } from '~/api/http';
import type { Network } from '~/environment/shape';
import type { Coin } from './coin';
import type { TransactionItem } from './history';
import { BIP49Public, getBasepath, getMasterKey } from './keys';
import { type BuildOptions, coinIdOf, type Funds, Transaction } from './transaction';
import { NOTHING_SEEN, readView } from './view';

type WalletOptions = {
  readonly account: number;
  readonly network: Network;
  readonly client: Http;
  /** Of the coin's explorer; ends in "/". */
  readonly basePath: string;
};

/**
 * One account of a coin: what it holds, where it receives, and the payments that it can make. It knows no secret.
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
  /** Refreshes are counted, as they may end in another order than they began. */
  #begun = 0;
  #shown = 0;

  private constructor(
    readonly masterpub: BIP49Public,
    { client, basePath }: WalletOptions,
  ) {
    this.#explorer = createCoinExplorer(client, basePath);
  }

  /** The account's extended public key, from which the wallet can be made again. */
  static getMasterPubFromMnemonic(coin: Coin, mnemonic: string, account: number, network: Network): string {
    const path = getBasepath(coin, account, network);
    return getMasterKey(coin, mnemonic, network).derive(path).publicExtendedKey;
  }

  static fromMasterpub(coin: Coin, masterpub: string, options: WalletOptions): Wallet {
    const keys = BIP49Public.getFromMasterpub(coin, masterpub, options.account, options.network);
    return new Wallet(keys, options);
  }

  /**
   * Reads what is new, once a block unless it is forced. Who asks meanwhile shares the answer; a forced refresh always
   * begins anew, since something has just happened. When it fails, all stays as it was.
   */
  refresh(force = false): Promise<void> {
    if (!force && this.#running) return this.#running;
    const run = this.#read(force).finally(() => {
      if (this.#running === run) this.#running = undefined;
    });
    this.#running = run;
    return run;
  }

  async #read(force: boolean): Promise<void> {
    const turn = ++this.#begun;
    const view = await readView(this.#explorer, this.masterpub, this.#view, force);
    if (turn < this.#shown) return;
    this.#shown = turn;
    this.#view = view;
  }

  getAddress(): string {
    return this.masterpub.deriveAddress('receive', this.#view.unused.receive);
  }

  getChangeAddress(): string {
    return this.masterpub.deriveAddress('change', this.#view.unused.change);
  }

  /** In base units; `confirmed` is absent before the first refresh. */
  getBalance(): { readonly confirmed?: number } {
    const { lastblock, summaries } = this.#view;
    if (!lastblock) return {};
    return { confirmed: [...summaries.values()].reduce((sum, { confirmed }) => sum + confirmed, 0) };
  }

  getTransactions(): TransactionItem[] {
    return this.#view.history.map(({ item }) => item);
  }

  getSyncStatus(): { readonly lastblock?: CoinBlock } {
    return { lastblock: this.#view.lastblock };
  }

  /** What a payment may spend: the change of an own payment at once, money from others once it is in a block. */
  get state(): Funds['state'] {
    const { history, unspent, smartfees } = this.#view;
    const own = new Set(history.filter(({ isOwn }) => isOwn).map(({ item }) => item.hash));
    const utxos = unspent.filter(({ height, hash }) => height !== undefined || own.has(hash));
    return { utxos, smartfees };
  }

  /** @returns null when the funds do not suffice. */
  prepareTransaction(to: string, amount: number, options?: BuildOptions): Transaction | null {
    return Transaction.create(this, [{ to, amount }], options);
  }

  /**
   * The listed transaction that has spent a coin, of those whose coins nobody knows. The explorer does not name what a
   * transaction spends, but to whom it belonged, and how much it was.
   */
  findSpender(coin: UnspentOutput, known: ReadonlySet<string>): TransactionItem | undefined {
    const { unspent, history } = this.#view;
    if (unspent.some((output) => coinIdOf(output) === coinIdOf(coin))) return undefined;
    return history.find(
      ({ item, inputs }) =>
        !known.has(item.hash) &&
        inputs.some(({ address, value }) => address === coin.spendableby && value === coin.value),
    )?.item;
  }
}
