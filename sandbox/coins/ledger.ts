import { randomBytes } from 'node:crypto';
import { hex } from '@scure/base';
import { Address, OutScript } from '@scure/btc-signer';
import { RawOldTx, RawOutput, RawTx } from '@scure/btc-signer/script.js';
import { sha256x2 } from '@scure/btc-signer/utils.js';
import { Refusal } from '../http';
import type { Coin } from './coin';
import type { CoinBlock } from './records';
import { isUnlocked, type ParsedTransaction } from './unlocking';

export type Payment = { readonly value: bigint; readonly script: Uint8Array; readonly address: string };

export type Output = Payment & {
  readonly madeBy: Entry;
  readonly index: number;
  /** Absent while nothing spends it, not even a pending transaction. */
  spentBy?: Entry;
};

/** A transaction that the network has taken. */
export type Entry = {
  /** Counts them all in the order of their arrival, in which they also enter the blocks. */
  readonly number: number;
  readonly hash: string;
  readonly inputs: readonly Output[];
  readonly outputs: readonly Output[];
  /** Absent while it is pending. */
  block?: CoinBlock;
};

export type Ledger = ReturnType<typeof createLedger>;

/** All transactions of a coin, and the rules by which its nodes take or refuse a new one. */
export function createLedger({ network, relayFee, dustFee }: Coin, firstCoins: Payment) {
  const entries = new Map<string, Entry>();
  const byAddress = new Map<string, Set<Entry>>();
  let pending: Entry[] = [];
  const blocks: CoinBlock[] = [];
  // The same at each start, so that what a wallet has paid shortly before can be taken again.
  enter(hex.encode(sha256x2(firstCoins.script)), [], [firstCoins]);
  mine();

  function enter(hash: string, inputs: readonly Output[], payments: readonly Payment[]): Entry {
    const outputs: Output[] = [];
    const entry: Entry = { number: entries.size, hash, inputs, outputs };
    outputs.push(...payments.map((payment, index) => ({ ...payment, index, madeBy: entry })));
    for (const input of inputs) input.spentBy = entry;
    entries.set(hash, entry);
    pending.push(entry);
    for (const { address } of [...inputs, ...outputs])
      byAddress.set(address, (byAddress.get(address) ?? new Set()).add(entry));
    return entry;
  }

  /** Takes all that is pending into a new block. */
  function mine(): void {
    const block = { height: blocks.length, hash: randomHash(), time: Math.floor(Date.now() / 1000) };
    blocks.push(block);
    for (const entry of pending) entry.block = block;
    pending = [];
  }

  /** What the last blocks held is pending again. The first coins stay. */
  function takeBack(count: number): void {
    const left = blocks.splice(Math.max(1, blocks.length - count));
    const isBack = ({ block }: Entry) => block !== undefined && left.includes(block);
    pending = [...[...entries.values()].filter(isBack), ...pending];
    for (const entry of pending) entry.block = undefined;
  }

  /** Forgets a pending transaction, with those that spend its coins. */
  function drop(hash: string): void {
    const entry = pending.find((one) => one.hash === hash);
    if (!entry) return;
    for (const { spentBy } of entry.outputs) if (spentBy) drop(spentBy.hash);
    for (const input of entry.inputs) input.spentBy = undefined;
    for (const { address } of [...entry.inputs, ...entry.outputs]) byAddress.get(address)?.delete(entry);
    pending = pending.filter((one) => one !== entry);
    entries.delete(hash);
  }

  /** Takes a signed transaction, or throws the reason why not, in the words of the nodes. */
  function accept(txhex: string): Entry {
    const { transaction, payments } = parse(txhex);
    const hash = hex.encode(sha256x2(RawOldTx.encode(transaction)).reverse());
    if (entries.has(hash)) throw refuse('txn-already-known');
    const inputs = transaction.inputs.flatMap(({ txid, index }) => {
      const output = entries.get(hex.encode(txid))?.outputs[index];
      return output && !output.spentBy ? [output] : [];
    });
    if (new Set(inputs).size < transaction.inputs.length) throw refuse('bad-txns-inputs-missingorspent');

    const fee = sum(inputs) - sum(payments);
    if (fee < 0n) throw refuse('bad-txns-in-belowout');
    if (payments.some(isDust)) throw refuse('dust');
    if (fee < BigInt(relayFee * virtualSize(transaction))) throw refuse('min relay fee not met');
    if (!inputs.every((input, index) => isUnlocked(transaction, index, input)))
      throw refuse('mandatory-script-verify-flag-failed');
    return enter(hash, inputs, payments);
  }

  function parse(txhex: string): { transaction: ParsedTransaction; payments: Payment[] } {
    try {
      const transaction = RawTx.decode(hex.decode(txhex));
      if (!transaction.inputs.length || !transaction.outputs.length) throw refuse('It moves nothing');
      const payments = transaction.outputs.map(({ amount, script }) => {
        // Throws for a lock that has no address: the wallet makes none.
        const lock = OutScript.decode(script) as Parameters<ReturnType<typeof Address>['encode']>[0];
        return { value: amount, script, address: Address(network).encode(lock) };
      });
      return { transaction, payments };
    } catch {
      throw refuse('TX decode failed');
    }
  }

  function isDust({ value, script }: Payment): boolean {
    const isWitness = ['wpkh', 'wsh', 'tr'].includes(OutScript.decode(script).type);
    const size = RawOutput.encode({ amount: value, script }).length + (isWitness ? 67 : 148);
    return value < BigInt(dustFee * size);
  }

  return {
    accept,
    drop,
    mine,
    takeBack,
    lastBlock: (): CoinBlock => blocks.at(-1)!,
    countPending: (): number => pending.length,
    find: (hash: string): Entry | undefined => entries.get(hash),
    /** What happened at some addresses, from the newest on. */
    entriesOf: (addresses: readonly string[]): Entry[] =>
      [...new Set(addresses.flatMap((address) => [...(byAddress.get(address) ?? [])]))].sort(
        (one, other) => other.number - one.number,
      ),
  };
}

export const sum = (payments: readonly Payment[]): bigint =>
  payments.reduce((total, { value }) => total + value, 0n);

/** A quarter of the size where the signatures of SegWit count once and all else four times. */
const virtualSize = (transaction: ParsedTransaction): number =>
  Math.ceil((RawTx.encode(transaction).length + 3 * RawOldTx.encode(transaction).length) / 4);

const randomHash = (): string => randomBytes(32).toString('hex');

const refuse = (message: string): Refusal => new Refusal(400, { message });
