import { Transaction as NativeTransaction } from '@scure/btc-signer';
import type { FeeRate, UnspentOutput } from '~/api/coinExplorer';
import type { CoinChoice } from '../adapter';
import { type BIP49Public, getMasterKey } from './keys';
import { leastAmount } from './leastAmount';

type Destination = { readonly to: string; readonly amount: number };

/** What a payment takes from the wallet. Amounts are whole numbers of base units. */
export type Funds = {
  readonly masterpub: BIP49Public;
  readonly state: { readonly utxos: readonly UnspentOutput[]; readonly smartfees: readonly FeeRate[] };
  getChangeAddress(): string;
};

export type BuildOptions = {
  readonly choice?: CoinChoice;
  /** What must remain for the fee. */
  readonly leastRemainder?: number;
  /** What the payment is going to pay: an output that costs more than it is worth is spent only when there is need. */
  readonly feerate?: number;
};

export type Fee = FeeRate & { readonly fee: number };
export type SignedTransaction = {
  readonly hash: string;
  readonly hex: string;
  readonly inputs: readonly UnspentOutput[];
};

/** Room in the fee for a change output, which is added only after the fee is known. */
const CHANGE_SIZE = 36;
/** The bytes of an input before it is signed. */
const INPUT_SIZE = 41;
/** Nodes pass on nothing above 100,000 bytes. */
const MOST_INPUTS = 500;

/**
 * A payment in the making.
 *
 * @example
 * const transaction = Transaction.create(wallet, [{ to, amount: 25_000 }]);
 * transaction?.setFee(transaction.estimateFees()[0].fee);
 * const { hash, hex } = transaction.sign(mnemonic);
 */
export class Transaction {
  private constructor(
    private readonly wallet: Funds,
    private readonly nativeTransaction: NativeTransaction,
    readonly inputs: readonly UnspentOutput[],
    /** What the inputs hold beyond the destinations: the fee and the change. */
    readonly rest: number,
  ) {}

  /**
   * Spends what is contested, then the smallest outputs first, until they cover the destinations and the least
   * remainder. When they do not reach the remainder, all are spent.
   *
   * @returns null when not even the least fee remains.
   */
  static create(
    wallet: Funds,
    destinations: readonly Destination[],
    { leastRemainder, feerate = 0, choice = FREE_CHOICE }: BuildOptions = {},
  ): Transaction | null {
    const { masterpub, state } = wallet;
    const { coin, network } = masterpub;
    const amount = destinations.reduce((sum, destination) => sum + destination.amount, 0);
    const spendable = state.utxos.filter(
      (output) => masterpub.findIndexMatch(output.spendableby) && !choice.held.includes(coinIdOf(output)),
    );
    const target = amount + (leastRemainder ?? coin.minRelayTxFee);
    const first = findContested(spendable, choice.contested);
    const cost = (feerate / 1024) * (INPUT_SIZE + coin.unlockingSize);
    const inputs = select(spendable, first, target, cost);
    const rest = inputs.reduce((sum, { value }) => sum + value, -amount);
    if (rest < coin.minRelayTxFee) return null;

    const native = new NativeTransaction({ version: 1, allowLegacyWitnessUtxo: true });
    for (const { hash, index, value, spendableby } of inputs) {
      const { script, redeemScript } = masterpub.findIndexMatch(spendableby)!;
      const witnessUtxo = { script, amount: BigInt(value) };
      native.addInput({ txid: hash, index, witnessUtxo, redeemScript });
    }
    for (const { to, amount } of destinations)
      native.addOutputAddress(to, BigInt(amount), coin.networks[network]);
    return new Transaction(wallet, native, inputs, rest);
  }

  /** What each of the explorer's fee rates comes to. */
  estimateFees(): Fee[] {
    return this.wallet.state.smartfees.map((rate) => ({
      ...rate,
      fee: Math.floor((rate.feerate / 1024) * this.signedSize),
    }));
  }

  /** What nodes ask for before they pass it on. */
  get leastFee(): number {
    const { minRelayTxFee } = this.wallet.masterpub.coin;
    return Math.max(minRelayTxFee, Math.ceil((minRelayTxFee / 1000) * this.signedSize));
  }

  /** Sends what remains behind the fee back to the wallet, and gives the fee that is really paid. To be called once. */
  setFee(fee: number): number {
    const { coin, network } = this.wallet.masterpub;
    const change = this.rest - Math.max(fee, this.leastFee);
    const address = this.wallet.getChangeAddress();
    if (change < leastAmount(coin, network, address)) return this.rest;
    this.nativeTransaction.addOutputAddress(address, BigInt(change), coin.networks[network]);
    return this.rest - change;
  }

  /** Signs a copy: however often a user confirms a payment, it is the same one. */
  sign(mnemonic: string): SignedTransaction {
    const { masterpub } = this.wallet;
    const master = getMasterKey(masterpub.coin, mnemonic, masterpub.network);
    const signed = this.nativeTransaction.clone();
    for (const [place, { spendableby }] of this.inputs.entries())
      signed.signIdx(master.derive(masterpub.findIndexMatch(spendableby)!.path).privateKey!, place);
    signed.finalize();
    return { hash: signed.id, hex: signed.hex, inputs: this.inputs };
  }

  private get signedSize(): number {
    const { unlockingSize } = this.wallet.masterpub.coin;
    return this.nativeTransaction.unsignedTx.length + unlockingSize * this.inputs.length + CHANGE_SIZE;
  }
}

/** By which a coin is known. */
export const coinIdOf = ({ hash, index }: UnspentOutput): string => `${hash}:${index}`;

const FREE_CHOICE: CoinChoice = { held: [], contested: [] };

/** Of each list the largest coin, unless one of the list is taken already. */
function findContested(
  outputs: readonly UnspentOutput[],
  contested: CoinChoice['contested'],
): readonly UnspentOutput[] {
  const taken: UnspentOutput[] = [];
  for (const names of contested) {
    const isNamed = (output: UnspentOutput) =>
      names.includes(coinIdOf(output)) || names.includes(output.hash);
    if (taken.some(isNamed)) continue;
    const [largest] = outputs.filter(isNamed).sort((a, b) => b.value - a.value);
    if (largest) taken.push(largest);
  }
  return taken;
}

/** The first ones, and the smallest others that together are worth more than the target, or all. Spending one costs so much. */
function select(
  outputs: readonly UnspentOutput[],
  first: readonly UnspentOutput[],
  target: number,
  cost: number,
): UnspentOutput[] {
  const bySize = outputs
    .filter((output) => output.value > 0 && !first.includes(output))
    .sort((a, b) => a.value - b.value);
  const worthwhile = bySize.filter(({ value }) => value > cost);
  const others = bySize.slice(0, bySize.length - worthwhile.length).reverse();
  const taken: UnspentOutput[] = [];
  let sum = first.reduce((total, { value }) => total + value, 0);
  for (const output of [...worthwhile, ...others]) {
    if (sum > target) break;
    if (first.length + taken.length === MOST_INPUTS) {
      // A larger one takes the place of the smallest.
      if (output.value < taken[0]!.value) break;
      sum -= taken.shift()!.value;
    }
    taken.push(output);
    sum += output.value;
  }
  return [...first, ...taken];
}
