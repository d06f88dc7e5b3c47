import { NETWORK, p2pkh, p2sh, p2wpkh, TEST_NETWORK } from '@scure/btc-signer';
import type { P2Ret } from '@scure/btc-signer/payment.js';
import type { Network } from '~/environment/shape';
import { BITCOIN, LITECOIN } from '~/lib/asset';

/** What addresses and extended keys begin with. */
export type NetworkParameters = typeof NETWORK & {
  readonly bip32: { readonly public: number; readonly private: number };
};

/** How an address is written: in base58, or natively in bech32. The keys of each kind form an account of their own. */
export type AddressKind = 'base58' | 'bech32';

export type Coin = {
  readonly name: typeof BITCOIN | typeof LITECOIN;
  readonly networks: Readonly<Record<Network, NetworkParameters>>;
  /** The second step of a key's path. */
  readonly coinTypes: Readonly<Record<Network, number>>;
  readonly kinds: { readonly base58: AddressRule; readonly bech32?: AddressRule };
  /** The least fee, and the margin behind the destinations that makes a payment possible. In base units, as all. */
  readonly minRelayTxFee: number;
  /** Nodes pass on no output that is worth less than this for each byte that making and spending it takes. */
  readonly dustRate: number;
  /** The bytes by which an input grows when it is signed; those of a witness count a quarter. */
  readonly unlockingSize: number;
};

type AddressRule = {
  /** The first step of a key's path. */
  readonly purpose: number;
  readonly payTo: (publicKey: Uint8Array, network: NetworkParameters) => P2Ret;
};

const TEST_KEYS = { public: 0x043587cf, private: 0x04358394 };

export const bitcoin: Coin = {
  name: BITCOIN,
  networks: {
    mainnet: { ...NETWORK, bip32: { public: 0x0488b21e, private: 0x0488ade4 } },
    testnet: { ...TEST_NETWORK, bip32: TEST_KEYS },
  },
  coinTypes: { mainnet: 0, testnet: 1 },
  kinds: {
    base58: { purpose: 49, payTo: (key, network) => p2sh(p2wpkh(key, network), network) },
    bech32: { purpose: 84, payTo: p2wpkh },
  },
  minRelayTxFee: 1000,
  dustRate: 3,
  unlockingSize: 51,
};

export const litecoin: Coin = {
  name: LITECOIN,
  networks: {
    // Without a prefix, no bech32 address is one of this network.
    mainnet: {
      bech32: '',
      pubKeyHash: 48,
      scriptHash: 50,
      wif: 176,
      bip32: { public: 0x019da462, private: 0x019d9cfe },
    },
    testnet: { bech32: '', pubKeyHash: 111, scriptHash: 196, wif: 239, bip32: TEST_KEYS },
  },
  coinTypes: { mainnet: 2, testnet: 1 },
  kinds: { base58: { purpose: 44, payTo: p2pkh } },
  minRelayTxFee: 10_000,
  dustRate: 30,
  unlockingSize: 107,
};
