import { TEST_NETWORK } from '@scure/btc-signer';
import type { FeeRate } from './records';

export type Coin = {
  readonly name: string;
  readonly explorerPath: string;
  readonly network: typeof TEST_NETWORK;
  /** The least fee that nodes pass on, in base units a byte. */
  readonly relayFee: number;
  /** An output is dust when it is worth less than this for each byte that making and spending it takes. */
  readonly dustFee: number;
  readonly feeRates: readonly FeeRate[];
  /** What a wallet receives that has just been found, in whole coins. */
  readonly gift: string;
};

const feeRates = (perByte: Readonly<Record<number, number>>): FeeRate[] =>
  Object.entries(perByte).map(([blocks, fee]) => ({ blocks: Number(blocks), feerate: fee * 1024 }));

export const bitcoin: Coin = {
  name: 'bitcoin',
  explorerPath: '/api/btc-explorer/',
  network: TEST_NETWORK,
  relayFee: 1,
  dustFee: 3,
  feeRates: feeRates({ 2: 24, 6: 12, 12: 6, 24: 3 }),
  gift: '0.05',
};

export const litecoin: Coin = {
  name: 'litecoin',
  explorerPath: '/api/ltc-explorer/',
  network: { bech32: 'tltc', pubKeyHash: 111, scriptHash: 196, wif: 239 },
  relayFee: 1,
  dustFee: 30,
  // The slowest is less than the wallet ever pays.
  feeRates: feeRates({ 2: 80, 6: 40, 12: 20, 24: 2 }),
  gift: '12.5',
};
