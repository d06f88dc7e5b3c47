/*
 * Runs the same tests for three kinds of lock, with transactions that a real signing library
 * builds and the ledger then judges. Each test starts from a fresh ledger in which the faucet has
 * paid `FUNDS` to the wallet, and `payment` spends exactly that output. Its options each spoil one
 * property, so that a refusal can be pinned to one rule.
 */
import { p2pkh, p2sh, p2wpkh, Transaction } from '@scure/btc-signer';
import { pubECDSA } from '@scure/btc-signer/utils.js';
import { beforeEach, describe, expect, test } from 'vitest';
import { bitcoin, litecoin } from './coin';
import { createLedgerWithFaucet } from './faucet';
import type { Output } from './ledger';

const KEY = new Uint8Array(32).fill(7);
const OTHER_KEY = new Uint8Array(32).fill(8);
const FUNDS = 100_000_000n;

/**
 * `dust` is the least value that passes: the output's size plus the cost of spending it, times the
 * coin's dust fee. That is (32 + 148) * 3 = 540, (31 + 67) * 3 = 294 and (34 + 148) * 30 = 5460.
 */
const locks = [
  {
    lock: 'wrapped SegWit',
    coin: bitcoin,
    payTo: (key: Uint8Array) => p2sh(p2wpkh(key, bitcoin.network), bitcoin.network),
    dust: 540n,
  },
  {
    lock: 'SegWit',
    coin: bitcoin,
    payTo: (key: Uint8Array) => p2wpkh(key, bitcoin.network),
    dust: 294n,
  },
  {
    lock: 'public key hash',
    coin: litecoin,
    payTo: (key: Uint8Array) => p2pkh(key, litecoin.network),
    dust: 5460n,
  },
];

describe.each(locks)('$coin.name spent from a $lock', ({ coin, payTo, dust }) => {
  const own = payTo(pubECDSA(KEY)).address!;
  let { ledger, pay } = createLedgerWithFaucet(coin);
  let funds: Output;

  beforeEach(() => {
    ({ ledger, pay } = createLedgerWithFaucet(coin));
    pay(own, FUNDS);
    funds = ledger.entriesOf([own])[0]!.outputs[0]!;
  });

  /** A payment to another wallet, with change. */
  function payment({ value = FUNDS / 4n, fee = 5_000n, key = KEY, claimed = FUNDS } = {}): string {
    const transaction = new Transaction({ version: 1, allowLegacyWitnessUtxo: true });
    const { script, redeemScript } = payTo(pubECDSA(key)) as ReturnType<typeof p2sh>;
    // `claimed` is only what the signer believes the input to be worth; the ledger goes by its own
    // record.
    const witnessUtxo = { script, amount: claimed };
    transaction.addInput({ txid: funds.madeBy.hash, index: funds.index, witnessUtxo, redeemScript });
    transaction.addOutputAddress(payTo(pubECDSA(OTHER_KEY)).address!, value, coin.network);
    transaction.addOutputAddress(own, FUNDS - value - fee, coin.network);
    transaction.sign(key);
    transaction.finalize();
    return transaction.hex;
  }

  test('a right payment is taken once', () => {
    const hex = payment({ value: dust });
    const { hash, outputs } = ledger.accept(hex);
    expect(hash).toBe(Transaction.fromRaw(Buffer.from(hex, 'hex')).id);
    expect(outputs.map(({ value }) => value)).toEqual([dust, FUNDS - dust - 5_000n]);
    // The hash is looked up before the inputs, so a repeat is reported as known, though its input
    // is spent by now. A different payment from the same output gets the other reason.
    expect(() => ledger.accept(hex)).toThrow('txn-already-known');
    expect(() => ledger.accept(payment())).toThrow('missingorspent');
  });

  test('a payment is taken again after the next start', () => {
    const hex = payment();
    // Works because the faucet's key and first hash do not change between starts, so the same gift
    // has the same hash and `hex` finds its input.
    const next = createLedgerWithFaucet(coin);
    next.pay(own, FUNDS);
    expect(next.ledger.accept(hex).inputs).toHaveLength(1);
  });

  test('a payment whose block is taken back waits for the next one', () => {
    const { hash } = ledger.accept(payment());
    ledger.mine();
    const height = ledger.lastBlock().height;
    ledger.takeBack(1);
    expect(ledger.find(hash)!.block).toBeUndefined();
    ledger.mine();
    expect(ledger.find(hash)!.block).toEqual(ledger.lastBlock());
    // A height is the number of blocks before it, so the new block takes the place of the one
    // taken back.
    expect(ledger.lastBlock().height).toBe(height);
  });

  // The second case changes the lock time, the last four bytes, which leaves inputs and outputs
  // intact, so only the signature fails. In the third, outputs exceed the real input by 1.
  test.each([
    ['of a stranger', () => payment({ key: OTHER_KEY }), 'script-verify'],
    ['changed after it was signed', () => payment().replace(/00000000$/, '01000000'), 'script-verify'],
    ['that creates value', () => payment({ fee: -1n, claimed: 2n * FUNDS }), 'belowout'],
    ['of dust', () => payment({ value: dust - 1n }), 'dust'],
    ['that pays too little', () => payment({ fee: 100n }), 'min relay fee'],
    ['that is cut short', () => payment().slice(0, -2), 'decode'],
  ])('a payment %s is refused', (_, make, reason) => {
    expect(() => ledger.accept(make())).toThrow(reason);
  });
});
