import { mode } from '~/environment';
import { type BITCOIN, type Blockchain, ETHEREUM, type LITECOIN } from '~/lib/asset';
import { isSameAddress } from '~/lib/ethereumAddress';
import { isKeyOf, lookUp } from '~/lib/ownKey';
import { wait } from '~/native/clock';
import type { Initialization, PublicKey, WalletAdapter } from './adapter';
import { bitcoinAdapter, type CoinAdapter, litecoinAdapter } from './coinAdapter';
import { type EthereumAdapter, ethereumAdapter } from './ethereumAdapter';
import { vault } from './vault';

const adapters: Readonly<Record<Blockchain, WalletAdapter>> = {
  bitcoin: bitcoinAdapter,
  ethereum: ethereumAdapter,
  litecoin: litecoinAdapter,
};

/** Milliseconds that an unlock waits for the services. Its wallet shows what they bring later. */
const PATIENCE = 3000;

let areReady = false;

/**
 * The adapter of a blockchain, between an unlock and the next lock.
 *
 * @throws "Adapters are not initialized yet" at any other time.
 */
export function getAdapters(blockchain: typeof ETHEREUM): EthereumAdapter;
export function getAdapters(blockchain: typeof BITCOIN | typeof LITECOIN): CoinAdapter;
export function getAdapters(blockchain: Blockchain): WalletAdapter;
export function getAdapters(blockchain: Blockchain): WalletAdapter | undefined {
  if (!areReady) throw new Error('Adapters are not initialized yet');
  return lookUp(adapters, blockchain);
}

export const isValidBlockchain = (name: string): name is Blockchain => isKeyOf(adapters, name);

/** Derives what `initAdapters` needs. It is worth storing, for unlocks that bring no password. */
export const generatePublicKeys = (password: string): Promise<PublicKey[]> =>
  Promise.all(
    Object.entries(adapters).map(async ([name, adapter]) => ({
      name: name as Blockchain,
      publicKey: await adapter.generatePublicKey(password),
    })),
  );

/** Opens the wallet on every blockchain that is named. One whose service is away is opened all the same. */
export async function initAdapters(publicKeys: readonly PublicKey[]): Promise<Initialization[]> {
  const results = await Promise.all(publicKeys.map(initAdapter));
  areReady = true;
  return results;
}

async function initAdapter({ name, publicKey }: PublicKey): Promise<Initialization> {
  const adapter = adapters[name];
  const isServerOffline = await Promise.race([
    adapter.init(publicKey).then(
      () => false,
      () => true,
    ),
    wait(PATIENCE).then(() => false),
  ]);
  return { name, ...(isServerOffline && { isServerOffline }), address: adapter.getAddress() };
}

export function resetAdapters(): void {
  for (const adapter of Object.values(adapters)) adapter.reset();
  areReady = false;
}

/**
 * Whether stored public keys are those of the key store that is loaded. After another wallet has moved in, they would
 * lead payments to addresses whose keys are gone.
 */
export function belongsToKeyStore(publicKeys: readonly PublicKey[]): boolean {
  const stored = publicKeys.find(({ name }) => name === ETHEREUM)?.publicKey;
  const own = vault.isInitialized() ? vault.getKeystore().getAddresses()[0] : undefined;
  return Boolean(stored && own) && isSameAddress(stored!, own!);
}

/** Whether they lead to the same addresses. Other versions may have written these with capitals. */
export const areSameKeys = (some: readonly PublicKey[], all: readonly PublicKey[]): boolean =>
  some.every((key) =>
    all.some((other) => other.name === key.name && isSameAddress(other.publicKey, key.publicKey)),
  );

export const requiredMethods = [
  'init',
  'reset',
  'prepareTransaction',
  'sendTransaction',
  'getAddress',
  'getAssetBalance',
  'getAsset',
  'getTransactions',
  'getLatestBlock',
  'getData',
] as const satisfies readonly (keyof WalletAdapter)[];

export function checkAdapters(offered: Readonly<Record<string, object>>): void {
  for (const [name, adapter] of Object.entries(offered))
    for (const method of requiredMethods)
      if (!(method in adapter)) throw new Error(`${name} adapter missing method ${method}`);
}

if (mode === 'development') checkAdapters(adapters);
