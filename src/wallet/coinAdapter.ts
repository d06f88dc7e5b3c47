import { createCoinExplorer, type FeeRate, type UnspentOutput } from '~/api/coinExplorer';
import { type Http, http } from '~/api/http';
import { environment } from '~/environment';
import type { Network } from '~/environment/shape';
import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, bitcoinAsset, litecoinAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { messageOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import type { TransferRequest, WalletAdapter } from './adapter';
import { isTaken } from './broadcast';
import { bitcoin, type Coin, litecoin } from './coins/coin';
import type { TransactionItem } from './coins/history';
import { leastAmount } from './coins/leastAmount';
import type { Transaction as CoinTransaction, Fee, SignedTransaction } from './coins/transaction';
import { Wallet } from './coins/wallet';
import {
  COIN_AMOUNT_TOO_SMALL,
  COIN_INSUFFICIENT_FUNDS,
  CONNECTION_ERROR,
  GENERIC_ERROR,
} from './errorCodes';
import { createTransaction, type Transaction } from './transaction';
import { type Vault, vault } from './vault';

type Settings = {
  readonly coin: Coin;
  readonly asset: Asset;
  readonly network: Network;
  readonly basePath: string;
  /** What the send form keeps free when it offers all that can be sent. */
  readonly MIN_RELAY_TX_FEE: number;
  /** Whether an unlock waits for the explorer, and so learns at once that it is offline. */
  readonly refreshesAtInit: boolean;
};

/** A payment that waits for the password. */
export type PreparedPayment = Transaction<CoinTransaction>;

export type CoinAdapter = WalletAdapter<PreparedPayment, Transaction> & {
  readonly MIN_RELAY_TX_FEE: number;
  /** In base units; false when the funds do not cover the amount. */
  estimateFees(request: TransferRequest): Promise<number | false>;
  /** Reads what has happened since, whether or not there is a new block. */
  refresh(): Promise<void>;
  /** The listed transaction that has spent a coin, of those whose coins nobody knows. */
  findSpender(coin: UnspentOutput, known: ReadonlySet<string>): TransactionItem | undefined;
  signTransaction(transaction: PreparedPayment, password: string): Promise<SignedTransaction>;
};

/** Base units a vbyte, above which nodes themselves refuse: whoever names more would have the user pay it in fees. */
const HIGHEST_PRICE = 10_000;

/** Why a payment is not prepared, if not for want of funds. */
const OTHER_REASONS = [COIN_AMOUNT_TOO_SMALL, CONNECTION_ERROR, GENERIC_ERROR];

export const bitcoinSettings: Settings = {
  coin: bitcoin,
  asset: bitcoinAsset,
  network: environment.bitcoinNetwork,
  basePath: environment.bitcoinBasePath,
  MIN_RELAY_TX_FEE: 1000,
  refreshesAtInit: true,
};

export const litecoinSettings: Settings = {
  coin: litecoin,
  asset: litecoinAsset,
  network: environment.litecoinNetwork,
  basePath: environment.litecoinBasePath,
  MIN_RELAY_TX_FEE: 100_000,
  refreshesAtInit: false,
};

export const bitcoinAdapter = factory(bitcoinSettings, vault, http);
export const litecoinAdapter = factory(litecoinSettings, vault, http);

export function factory(
  { coin, asset, network, basePath, MIN_RELAY_TX_FEE, refreshesAtInit }: Settings,
  keyHolder: Vault,
  client: Http,
): CoinAdapter {
  let opened: Wallet | undefined;

  function getWallet(): Wallet {
    if (!opened) throw new Error(`The ${asset.name} wallet is locked.`);
    return opened;
  }

  const toAmount = (baseUnits: BigNumber | number): Amount =>
    createAmount({ asset, value: new BigNumber(baseUnits) });

  /**
   * Builds a payment that leaves enough for the fee of its tier. A higher fee may need more inputs, and these a higher
   * fee again; when the funds end before, all that remains is the fee.
   */
  function build(wallet: Wallet, request: TransferRequest) {
    const { to = '', amount = 0, choice } = request;
    const baseUnits = wholeUnits(amount).toNumber();
    const tier = tierOf(request);
    const feerate = findRate(wallet, request)?.feerate;
    let transaction = wallet.prepareTransaction(to, baseUnits, { feerate, choice });
    while (transaction) {
      const fee = getFee(transaction.estimateFees(), tier, asset.name);
      const leastRemainder = Math.max(fee, transaction.leastFee);
      const larger =
        transaction.rest < leastRemainder &&
        wallet.prepareTransaction(to, baseUnits, { feerate, choice, leastRemainder });
      if (!larger || larger.rest === transaction.rest) return { transaction, fee };
      transaction = larger;
    }
    return null;
  }

  // Every refresh gives the whole history: what is in a block keeps its record.
  const records = new WeakMap<TransactionItem, Transaction>();

  function getRecord(item: TransactionItem): Transaction {
    const record = records.get(item) ?? createRecord(item);
    if (item.confirmed) records.set(item, record);
    return record;
  }

  function createRecord(item: TransactionItem): Transaction {
    const timestamp = item.timestamp ?? getUnixTimestamp();
    return createTransaction({
      id: item.hash,
      blockId: item.block,
      blockTimestamp: timestamp,
      timestamp,
      from: item.from[0]?.address ?? '',
      to: item.to[0]?.address ?? '',
      multipleSenders: item.from.length > 1,
      multipleRecipients: item.to.length > 1,
      fee: toAmount(item.fee),
      amount: toAmount(item.value),
      blockchain: coin.name,
      status: item.confirmed ? 'confirmed' : 'pending',
      direction: item.direction,
      raw: item,
    });
  }

  const adapter: CoinAdapter = Object.freeze<CoinAdapter>({
    MIN_RELAY_TX_FEE,

    async generatePublicKey(password) {
      if (!keyHolder.isInitialized()) await keyHolder.load();
      const mnemonic = await keyHolder.getMnemonicBackup(password);
      return Wallet.getMasterPubFromMnemonic(coin, mnemonic, 0, network);
    },

    async init(publicKey) {
      // Held before the refresh: offline, the wallet still knows its address.
      opened = Wallet.fromMasterpub(coin, publicKey, { account: 0, network, client, basePath });
      if (refreshesAtInit) await opened.refresh();
    },

    reset() {
      opened = undefined;
    },

    getAddress: () => getWallet().getAddress(),
    getData: async () => ({ address: getWallet().getAddress() }),
    getAsset: async () => asset,

    async getAssetBalance() {
      const { confirmed } = getWallet().getBalance();
      return confirmed === undefined ? 0 : new BigNumber(confirmed);
    },

    async getLatestBlock() {
      const wallet = getWallet();
      await wallet.refresh();
      const { height, hash, time } = wallet.getSyncStatus().lastblock!;
      return { id: height, hash, timestamp: time };
    },

    async getTransactions() {
      const wallet = getWallet();
      await wallet.refresh();
      return wallet.getTransactions().map(getRecord);
    },

    async estimateFees(request) {
      const built = build(getWallet(), request);
      return built ? Math.max(built.fee, built.transaction.leastFee) : false;
    },

    async prepareTransaction(request) {
      try {
        const wallet = getWallet();
        const { to = '', amount = 0 } = request;
        if (wholeUnits(amount).lt(leastAmount(coin, network, to))) throw new Error(COIN_AMOUNT_TOO_SMALL);
        await wallet.refresh(true).catch((cause) => {
          throw new Error(CONNECTION_ERROR, { cause });
        });
        const price = (findRate(wallet, request)?.feerate ?? 0) / 1024;
        if (price > HIGHEST_PRICE) throw new Error(GENERIC_ERROR);
        const built = build(wallet, request);
        if (!built || built.transaction.rest < built.transaction.leastFee)
          throw new Error(`The funds do not cover ${amount} base units and a fee.`);
        return createTransaction({
          from: wallet.getAddress(),
          to,
          multipleSenders: false,
          multipleRecipients: false,
          fee: toAmount(built.transaction.setFee(built.fee)),
          amount: toAmount(wholeUnits(amount)),
          blockchain: coin.name,
          status: 'pending',
          direction: 'out',
          raw: built.transaction,
        });
      } catch (cause) {
        console.error('ERROR', cause);
        throw new Error(OTHER_REASONS.find((code) => code === messageOf(cause)) ?? COIN_INSUFFICIENT_FUNDS);
      }
    },

    refresh: () => getWallet().refresh(true),

    findSpender: (coin, known) => getWallet().findSpender(coin, known),

    async signTransaction(transaction, password) {
      return transaction.raw!.sign(await keyHolder.getMnemonicBackup(password));
    },

    // What has been signed can leave while the wallet is locked.
    broadcast: (hex) =>
      isTaken(client.each().map((gateway) => createCoinExplorer(gateway, basePath).broadcast(hex))),

    async sendTransaction(transaction, password) {
      const { hash, hex } = await adapter.signTransaction(transaction, password);
      if (!(await adapter.broadcast(hex))) throw new Error(CONNECTION_ERROR);
      return createTransaction({ ...transaction, id: hash, timestamp: getUnixTimestamp() });
    },
  });
  return adapter;
}

const tierOf = ({ priority = 1 }: TransferRequest): number => Number(priority);

const findRate = (wallet: Wallet, request: TransferRequest): FeeRate | undefined =>
  orderFeeRates(wallet.state.smartfees)[tierOf(request)];

/** The three slowest fees, the cheapest first. */
const orderFeeRates = <Rate extends FeeRate>(rates: readonly Rate[]): Rate[] =>
  [...rates].sort((a, b) => b.blocks - a.blocks).slice(0, 3);

/** The fee of a tier, in base units; 0 when the explorer names too few, or a rate below zero for not knowing one. */
function getFee(rates: readonly Fee[], tier: number, coinName: string): number {
  const fee = Math.max(orderFeeRates(rates)[tier]?.fee ?? 0, 0);
  if (!fee) console.error(`No fee available for ${coinName} with priority ${tier}`);
  return fee;
}

/** A user may type more decimals than the coin has. */
const wholeUnits = (amount: BigNumber | string | 0): BigNumber =>
  new BigNumber(amount).integerValue(BigNumber.ROUND_DOWN);
