/*
 * Measures what a user waits for when a password opens the key store and when a transaction is
 * signed. A vault with one address is made first, and its password key serves the signing runs,
 * while the unlock derives the key again every time.
 */
import { scrypt } from '@noble/hashes/scrypt.js';
import { toBigNumber } from '~/lib/bigNumber';
import { KeyStore } from '~/wallet/keyStore';
import { signTx } from '~/wallet/signing';
import { serializeUnsigned } from '~/wallet/unsignedTransaction';

const PASSWORD = 'correct horse';
const RUNS = 15;

/** Milliseconds, in the middle of several runs. */
async function measure(work: () => unknown): Promise<string> {
  const times: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }
  // Without a comparator, sort would order the times as text. Of 15 sorted values, index 7 is the
  // middle one.
  return `${times.sort((first, second) => first - second)[RUNS >> 1]!.toFixed(1)} ms`;
}

/** The longest time that a page would have waited for its turn. */
async function longestPause(work: () => Promise<unknown>): Promise<string> {
  let longest = 0;
  let last = performance.now();
  // With no delay given, the timer fires whenever the thread is free, so a long gap between two
  // ticks is time in which nothing else could run.
  const timer = setInterval(() => {
    longest = Math.max(longest, performance.now() - last);
    last = performance.now();
  });
  await work();
  clearInterval(timer);
  return `${longest.toFixed(0)} ms`;
}

const keyStore = await KeyStore.createVault({ password: PASSWORD });
const passwordKey = await keyStore.keyFromPassword(PASSWORD);
keyStore.generateNewAddress(passwordKey);
const address = keyStore.getAddresses()[0]!;
const unsigned = serializeUnsigned({
  from: address,
  to: `0x${address}`,
  gas: 21_000,
  gasPrice: toBigNumber('2000000000'),
  nonce: 0,
});

const unlock = async () => keyStore.isDerivedKeyCorrect(await keyStore.keyFromPassword(PASSWORD));
console.log('unlock            ', await measure(unlock));
console.log('  its scrypt alone', await measure(() => scrypt(PASSWORD, 'salt', { N: 2 ** 14, r: 8, p: 1 })));
console.log('  longest slice   ', await longestPause(unlock));
console.log('signing           ', await measure(() => signTx(keyStore, passwordKey, unsigned, address)));
