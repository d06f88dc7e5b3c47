/*
 * Derives one key from the coin's name, gives it the whole supply and pays out of it with signed
 * transactions that pass the ledger's usual checks. `purse` is the output that the next payment
 * spends in full.
 */
import { p2wpkh, Transaction } from '@scure/btc-signer';
import { pubECDSA, sha256 } from '@scure/btc-signer/utils.js';
import type { Coin } from './coin';
import { createLedger, type Output } from './ledger';

const FIRST_COINS = 20_000_000n * 10n ** 8n;
const FEE = 10_000n;

/** A ledger whose first coins lie with a faucet, which gives them away in ordinary transactions. */
export function createLedgerWithFaucet(coin: Coin) {
  // The same at each start, and with it the script and the hash of the first coins.
  const key = sha256(new TextEncoder().encode(`The faucet of ${coin.name}`));
  const { script, address } = p2wpkh(pubECDSA(key), coin.network);
  const ledger = createLedger(coin, { value: FIRST_COINS, script, address: address! });
  let purse: Output = ledger.entriesOf([address!])[0]!.outputs[0]!;

  /** Gives the hash of the transaction. */
  function pay(to: string, value: bigint): string {
    const transaction = new Transaction();
    const witnessUtxo = { script, amount: purse.value };
    transaction.addInput({ txid: purse.madeBy.hash, index: purse.index, witnessUtxo });
    transaction.addOutputAddress(to, value, coin.network);
    transaction.addOutput({ script, amount: purse.value - value - FEE });
    transaction.sign(key);
    transaction.finalize();
    const { hash, outputs } = ledger.accept(transaction.hex);
    // The change, second after the recipient's output. It can be spent while still pending, so
    // payments may follow each other without a block.
    purse = outputs[1]!;
    return hash;
  }

  return { ledger, pay };
}
