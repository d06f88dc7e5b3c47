import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import type { Network } from '~/environment/shape';
import type { AddressKind, Coin } from './coin';

/** What an account hands out, and where it keeps its change. The place in this list is a step of the key's path. */
export const CHAINS = ['receive', 'change'] as const;
export type Chain = (typeof CHAINS)[number];

export type OwnAddress = {
  readonly address: string;
  readonly chain: Chain;
  readonly index: number;
  /** Leads from the master key to the address's own key. */
  readonly path: string;
  /** What spending from it needs to know. */
  readonly script: Uint8Array;
  readonly redeemScript?: Uint8Array;
};

export const getMasterKey = (coin: Coin, mnemonic: string, network: Network): HDKey =>
  HDKey.fromMasterSeed(mnemonicToSeedSync(mnemonic), coin.networks[network].bip32);

/** The path of an account, such as "m/49'/0'/0'". */
export const getBasepath = (
  coin: Coin,
  account: number,
  network: Network,
  kind: AddressKind = 'base58',
): string => `m/${coin.kinds[kind]!.purpose}'/${coin.coinTypes[network]}'/${account}'`;

/**
 * The public side of an account: it derives the addresses and knows them again, and cannot spend.
 *
 * @example
 * const keys = BIP49Public.getFromMasterpub(bitcoin, masterpub, 0, 'mainnet');
 * keys.findIndexMatch(keys.deriveAddress('change', 3))?.path; // "m/49'/0'/0'/1/3"
 */
export class BIP49Public {
  // Deriving is slow: what has been derived once stays.
  readonly #chains: Readonly<Record<AddressKind, readonly HDKey[]>>;
  readonly #byPath = new Map<string, OwnAddress>();
  readonly #byAddress = new Map<string, OwnAddress>();

  /** @param nodes the account's node for each kind of address that it has. */
  constructor(
    readonly coin: Coin,
    readonly account: number,
    readonly network: Network,
    nodes: { readonly base58: HDKey; readonly bech32?: HDKey },
  ) {
    const chainsOf = (node?: HDKey) => (node ? CHAINS.map((_, step) => node.deriveChild(step)) : []);
    this.#chains = { base58: chainsOf(nodes.base58), bech32: chainsOf(nodes.bech32) };
  }

  /** @param masterpub the account's extended public key; it stands for base58 addresses only. */
  static getFromMasterpub(coin: Coin, masterpub: string, account: number, network: Network): BIP49Public {
    const base58 = HDKey.fromExtendedKey(masterpub, coin.networks[network].bip32);
    return new BIP49Public(coin, account, network, { base58 });
  }

  deriveAddress(chain: Chain, index: number, kind: AddressKind = 'base58'): string {
    const { coin, account, network } = this;
    const step = CHAINS.indexOf(chain);
    const path = `${getBasepath(coin, account, network, kind)}/${step}/${index}`;
    const known = this.#byPath.get(path);
    if (known) return known.address;

    const { publicKey } = this.#chains[kind][step]!.deriveChild(index);
    const { script, redeemScript, ...payment } = coin.kinds[kind]!.payTo(publicKey!, coin.networks[network]);
    const address = payment.address!;
    const own = { address, chain, index, path, script, redeemScript };
    this.#byPath.set(path, own);
    this.#byAddress.set(address, own);
    return address;
  }

  /** Looks among the addresses derived so far, which are all that the account has used. */
  findIndexMatch(address: string): OwnAddress | undefined {
    return this.#byAddress.get(address);
  }
}
