/*
 * Times two pieces of Bitcoin work and prints the milliseconds: deriving 100 receive addresses
 * from a master public key, and building a history of 10,000 transactions. Both are run twice on
 * the same objects, so that the second figure shows how much the first run has spared it. In place
 * of the network, the adapter gets an HTTP client that answers from memory, for the first of the
 * derived addresses.
 */
import type { CoinTransaction } from '~/api/coinExplorer';
import { type Http, http } from '~/api/http';
import { bitcoinSettings, factory } from '~/wallet/coinAdapter';
import { bitcoin } from '~/wallet/coins/coin';
import { BIP49Public } from '~/wallet/coins/keys';
import { Wallet } from '~/wallet/coins/wallet';
import { vault } from '~/wallet/vault';

const MNEMONIC = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
const ADDRESSES = 100;
const TRANSACTIONS = 10_000;

async function print(what: string, run: () => unknown): Promise<void> {
  const start = performance.now();
  await run();
  console.log(`${what}: ${(performance.now() - start).toFixed(1)} ms`);
}

const masterpub = Wallet.getMasterPubFromMnemonic(bitcoin, MNEMONIC, 0, 'testnet');
const keys = BIP49Public.getFromMasterpub(bitcoin, masterpub, 0, 'testnet');
const derive = () => Array.from({ length: ADDRESSES }, (_, index) => keys.deriveAddress('receive', index));
await print(`${ADDRESSES} Bitcoin addresses`, derive);
await print(`${ADDRESSES} Bitcoin addresses, known already`, derive);

const hashOf = (number: number): string => String(number).padStart(64, '0');

/** An explorer that answers at once: what remains is the wallet's own work. */
function explorerWith(address: string): Http {
  let height = 0;
  // Odd numbers spend and even ones receive: payment 1 takes 51,000 from the wallet and gives a
  // stranger 50,000, which leaves the fee of 1000.
  const payments = Array.from({ length: TRANSACTIONS }, (_, index): CoinTransaction => {
    const [payer, payee] = index % 2 ? [address, 'stranger'] : ['stranger', address];
    return {
      ...{ hash: hashOf(index), block: hashOf(index), height: index, timestamp: index, fee: 1000 },
      inputs: [{ address: payer, value: 51_000 }],
      outputs: [{ address: payee, value: 50_000 }],
    };
  });
  const summary = { confirmed: 0, unconfirmed: 0 };
  // The keys are what remains of a URL without the base path. The empty key gives the last block,
  // one higher at every call, so that no two answers name the same block. A path that is not
  // listed makes the call reject.
  const answers: Record<string, (addresses: string[]) => unknown> = {
    '': () => ({ lastblock: { hash: hashOf(++height), height, time: height } }),
    smartfees: () => [],
    addresses: (asked) =>
      asked.map((one) => ({ ...summary, address: one, transactions: one === address ? TRANSACTIONS : 0 })),
    'addresses/transactions': () => payments,
    'addresses/utxos': () => [],
  };
  const answer = async <Body>(url: string, body?: unknown) => {
    const { addresses = [] } = (body ?? {}) as { addresses?: string[] };
    return { data: answers[url.replace(bitcoinSettings.basePath, '')]!(addresses) } as Body;
  };
  return { ...http, get: (url) => answer(url), post: answer };
}

const adapter = factory(
  { ...bitcoinSettings, refreshesAtInit: false },
  vault,
  explorerWith(keys.deriveAddress('receive', 0)),
);
await adapter.init(masterpub);
await print(`A history of ${TRANSACTIONS} Bitcoin transactions`, () => adapter.getTransactions());
await print('The same history, a block later', () => adapter.getTransactions());
