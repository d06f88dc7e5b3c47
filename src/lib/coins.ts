/*
 * Ties each blockchain to its coin and its explorer, and builds the links to transactions,
 * accounts and tokens from that table. A blockchain added to `Blockchain` fails to compile until
 * it has an entry in `coins`.
 */
import { environment } from '~/environment';
import {
  type Asset,
  BITCOIN,
  type Blockchain,
  bitcoinAsset,
  ETHEREUM,
  etherAsset,
  LITECOIN,
  litecoinAsset,
} from './asset';

type Coin = {
  readonly asset: Asset;
  /** Where anybody can look up what happens on its blockchain. */
  readonly explorer: string;
};

const { explorers } = environment;

/** Each blockchain with its own coin. */
export const coins: Readonly<Record<Blockchain, Coin>> = {
  [ETHEREUM]: { asset: etherAsset, explorer: explorers.ethereum },
  [BITCOIN]: { asset: bitcoinAsset, explorer: explorers.bitcoin },
  [LITECOIN]: { asset: litecoinAsset, explorer: `${explorers.litecoin}/ltc` },
};

/**
 * For Litecoin the path becomes `/ltc/tx/` and the hash, since its explorer entry already carries
 * `/ltc`.
 */
export const getTransactionLink = (hash: string, blockchain: Blockchain = ETHEREUM): string =>
  `${coins[blockchain].explorer}/tx/${hash}`;
export const getAccountLink = (address: string, blockchain: Blockchain = ETHEREUM): string =>
  `${coins[blockchain].explorer}/address/${address}`;
export const getTokenLink = (address: string): string => `${coins[ETHEREUM].explorer}/token/${address}`;
