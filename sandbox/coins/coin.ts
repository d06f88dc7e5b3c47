import { TEST_NETWORK } from '@scure/btc-signer';
import type { FeeRate } from './records';

export type Coin = {
  readonly name: string;
  readonly explorerPath: string;
  readonly network: typeof TEST_NETWORK;
  /** The least fee that nodes pass on, in base units a byte. An output is dust when spending it would cost a third. */
  readonly relayFee: number;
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
  feeRates: feeRates({ 2: 24, 6: 12, 12: 6, 24: 3 }),
  gift: '0.05',
};

export const litecoin: Coin = {
  name: 'litecoin',
  explorerPath: '/api/ltc-explorer/',
  network: { bech32: 'tltc', pubKeyHash: 111, scriptHash: 196, wif: 239 },
  relayFee: 10,
  feeRates: feeRates({ 2: 160, 6: 80, 12: 40, 24: 20 }),
  gift: '12.5',
};
