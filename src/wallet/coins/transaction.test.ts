/*
 * Checks which coins a payment takes, what fee and change it settles on, and that the signed
 * result holds up. One account derived from a fixed mnemonic serves the tests, and small helpers
 * turn plain amounts into a wallet that offers them as coins. Selection is read from the inputs,
 * change from the decoded signed transaction, and the last test hands its payment to a ledger.
 */
import { hex } from '@scure/base';
import { Transaction as NativeTransaction } from '@scure/btc-signer';
import { describe, expect, test } from 'vitest';
import type { UnspentOutput } from '~/api/coinExplorer';
import { bitcoin as network } from '../../../sandbox/coins/coin';
import { createLedgerWithFaucet } from '../../../sandbox/coins/faucet';
import { bitcoin } from './coin';
import { BIP49Public, getBasepath, getMasterKey } from './keys';
import { type Funds, Transaction } from './transaction';

const MNEMONIC =
  'abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon abandon about';
const master = getMasterKey(bitcoin, MNEMONIC, 'testnet');
/**
 * Signing derives the private keys from the mnemonic again, so these keys must come from the same
 * one. Each kind of address has its own base path.
 */
const keys = new BIP49Public(bitcoin, 0, 'testnet', {
  base58: master.derive(getBasepath(bitcoin, 0, 'testnet')),
  bech32: master.derive(getBasepath(bitcoin, 0, 'testnet', 'bech32')),
});
const own = keys.deriveAddress('receive', 0);
const change = keys.deriveAddress('change', 0);
const to = '2N1LGaGg836mqSQqiuUBLfcyGBhyZbremDX';

/**
 * Rates count per 1,024 bytes: the first comes to 20 units a byte, the second to a little less
 * than one.
 */
const walletWith = (utxos: readonly UnspentOutput[]): Funds => ({
  masterpub: keys,
  state: { utxos, smartfees: [20 * 1024, 1000].map((feerate) => ({ blocks: 2, feerate })) },
  getChangeAddress: () => change,
});

/**
 * The coins share one hash, so only the index keeps their ids apart.
 */
const coins = (...values: number[]): UnspentOutput[] =>
  values.map((value, index) => ({ hash: 'ab'.repeat(32), index, value, spendableby: own, height: 1 }));

// The least fee is 1,000, so paying 24,000 sets a target of 25,000. The sum must exceed it: 5,000
// and 20,000 only reach it, and 70,000 is added. Paying 24,500 from 25,000 leaves 500, too little
// for the fee, and nothing is created.
test.each([
  { has: [70_000, 5_000, 20_000], pays: 10_000, takes: [5_000, 20_000] },
  { has: [70_000, 5_000, 20_000], pays: 24_000, takes: [5_000, 20_000, 70_000] },
  { has: [5_000, 20_000], pays: 24_500, takes: undefined },
  { has: [0, 20_000], pays: 10_000, takes: [20_000] },
  { has: [70_000, 5_000, 20_000], pays: 10_000, leastRemainder: 20_000, takes: [5_000, 20_000, 70_000] },
  { has: [5_000, 20_000], pays: 10_000, leastRemainder: 30_000, takes: [5_000, 20_000] },
  // At this rate an input costs more than 1000.
  { has: [600, 900, 70_000], pays: 10_000, feerate: 20 * 1024, takes: [70_000] },
  { has: [600, 900, 70_000], pays: 69_200, feerate: 20 * 1024, takes: [70_000, 900] },
])('with $has, paying $pays takes $takes', ({ has, pays, takes, ...options }) => {
  const wallet = walletWith(coins(...has));
  const transaction = Transaction.create(wallet, [{ to, amount: pays }], options);
  expect(transaction?.inputs.map(({ value }) => value)).toEqual(takes);
});

test('of too many coins for one transaction, the larger ones are taken', () => {
  // The first 500 coins make 500,000. After that each further coin pushes out the smallest, so 498
  // small ones stay beside the two large ones.
  const wallet = walletWith(coins(...Array<number>(600).fill(1_000), 50_000, 1_000_000));
  const { inputs } = Transaction.create(wallet, [{ to, amount: 900_000 }])!;
  expect(inputs).toHaveLength(500);
  expect(inputs.slice(-2).map(({ value }) => value)).toEqual([50_000, 1_000_000]);
});

describe('of what remains', () => {
  const pay = (rest: number) =>
    Transaction.create(walletWith(coins(10_000 + rest)), [{ to, amount: 10_000 }])!;

  test('the fee follows the rate and the size', () => {
    // The 170 bytes include room for change. 1000 / 1024 * 170 is 166.01, rounded down.
    expect(pay(5_000).estimateFees()).toMatchObject([{ fee: 20 * 170 }, { fee: 166 }]);
  });

  // A fee of 166 is raised to 1,000. Change of 540 just earns an output, while 539 goes to the
  // fee.
  test.each([
    { rest: 5_000, fee: 3_400, paid: 3_400, back: [1_600] },
    { rest: 5_000, fee: 166, paid: 1_000, back: [4_000] },
    { rest: 1_500, fee: 2_000, paid: 1_500, back: [] },
    { rest: 1_540, fee: 1_000, paid: 1_000, back: [540] },
    { rest: 1_539, fee: 1_000, paid: 1_539, back: [] },
  ])('$rest with a fee of $fee gives back $back', ({ rest, fee, paid, back }) => {
    const transaction = pay(rest);
    expect(transaction.setFee(fee)).toBe(paid);
    const signed = NativeTransaction.fromRaw(hex.decode(transaction.sign(MNEMONIC).hex));
    const outputs = Array.from(
      { length: signed.outputsLength },
      (_, index) => signed.getOutput(index).amount,
    );
    expect(outputs).toEqual([10_000, ...back].map(BigInt));
  });
});

test('both kinds of address are spent by their own keys, in one transaction', () => {
  const { ledger, pay } = createLedgerWithFaucet(network);
  const native = keys.deriveAddress('change', 7, 'bech32');
  const utxos = [own, native].map((spendableby) => {
    const hash = pay(spendableby, 50_000n);
    return { hash, index: 0, value: 50_000, spendableby };
  });
  // Neither coin covers 60,000 alone, so both kinds of input have to be signed.
  const transaction = Transaction.create(walletWith(utxos), [{ to, amount: 60_000 }])!;
  transaction.setFee(1_000);
  const { hash, outputs } = ledger.accept(transaction.sign(MNEMONIC).hex);
  expect(outputs.map(({ address }) => address)).toEqual([to, change]);
  expect(hash).toBe(transaction.sign(MNEMONIC).hash);
});
