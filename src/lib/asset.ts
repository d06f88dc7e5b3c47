import { environment } from '~/environment';
import type { BigNumber } from './bigNumber';

export const BITCOIN = 'bitcoin';
export const ETHEREUM = 'ethereum';
export const LITECOIN = 'litecoin';
/** The pegged-Bitcoin token, offered beside the blockchains where the user picks what to receive. */
export const PBTC = 'pBTC';

/** In the order in which wallets are created, watched and shown. */
export const BLOCKCHAINS = [BITCOIN, ETHEREUM, LITECOIN] as const;
export type Blockchain = (typeof BLOCKCHAINS)[number];

export const BLOCKCHAIN_SYNC_STATUS = Object.freeze({ inProgress: 'in_progress', complete: 'complete' });

/** The address word of Ether, where it is looked up beside token addresses. */
export const INTERNAL_ETHER_ADDRESS = 'ether';

/** One kind of value that the wallet holds, shows or prices. */
export type Asset = {
  readonly isAsset: true;
  readonly id: string;
  /** A token's contract; for a coin a fixed word. */
  readonly address: string;
  readonly blockchain: Blockchain;
  /** The symbol that rates are asked for; without one the asset has no rate. */
  readonly cryptoCompareSymbol?: string;
  readonly decimals: number;
  readonly img?: string;
  /** Somebody has vouched for its 0 decimals. */
  readonly isIndivisible?: boolean;
  readonly isToken: boolean;
  readonly name: string;
  readonly symbol: string;
  /** In base units; 0 when nobody has said. */
  readonly totalSupply: BigNumber | 0;
  /** A token that neither the backend nor the user vouches for. */
  readonly unknown: boolean;
  readonly userCertified: boolean;
  /** The backend's mark as received: only its truth counts. */
  readonly verified: unknown;
};

/** A sum of money in a currency, carried in an amount like any other. */
export type FiatAsset = Pick<Asset, 'isAsset' | 'isToken' | 'decimals' | 'symbol'>;

export type AssetOptions = Partial<Omit<Asset, 'isAsset' | 'id' | 'isIndivisible' | 'unknown'>>;

/** The key under which balances, rates and pairs file an asset. Letter case counts. */
export const getAssetId = (blockchain: string, address: string): string => `${blockchain}__${address}`;

/**
 * Builds an asset record from whatever record holds its fields; everything else in it is dropped.
 *
 * @example
 * createAsset({ ...asset, userCertified: true });
 */
export function createAsset({
  address = '',
  blockchain,
  cryptoCompareSymbol,
  decimals,
  img,
  isToken = false,
  name,
  symbol,
  totalSupply = 0,
  userCertified = false,
  verified = false,
}: AssetOptions = {}): Asset {
  return {
    isAsset: true,
    id: getAssetId(String(blockchain), address),
    address,
    blockchain,
    cryptoCompareSymbol,
    decimals,
    img,
    isToken,
    name,
    symbol,
    totalSupply,
    unknown: isToken && !verified && !userCertified,
    userCertified,
    verified,
    // Old snapshots and half-known tokens may lack a name or a symbol; who needs one asks for a default.
  } as Asset;
}

export const createEthTokenAsset = (token: AssetOptions): Asset =>
  createAsset({ ...token, isToken: true, blockchain: ETHEREUM });

export const createFiatAsset = (symbol: string): FiatAsset => ({
  isAsset: true,
  isToken: false,
  decimals: 2,
  symbol,
});

export const createBitcoinAsset = (): Asset =>
  createAsset({
    name: 'Bitcoin',
    symbol: 'BTC',
    cryptoCompareSymbol: 'BTC',
    decimals: 8,
    address: 'bitcoin',
    blockchain: BITCOIN,
    img: 'asset:bitcoin.svg',
    verified: true,
  });

export const createEtherAsset = (): Asset =>
  createAsset({
    name: 'Ether',
    symbol: 'ETH',
    cryptoCompareSymbol: 'ETH',
    decimals: 18,
    address: INTERNAL_ETHER_ADDRESS,
    blockchain: ETHEREUM,
    img: 'asset:ethereum.svg',
    verified: true,
  });

export const createLitecoinAsset = (): Asset =>
  createAsset({
    name: 'Litecoin',
    symbol: 'LTC',
    cryptoCompareSymbol: 'LTC',
    decimals: 8,
    address: 'litecoin',
    blockchain: LITECOIN,
    img: 'asset:litecoin.svg',
    verified: true,
  });

export const createQirTokenAsset = (): Asset =>
  createEthTokenAsset({
    name: 'Zorva Token',
    symbol: 'QIR',
    cryptoCompareSymbol: 'QIR',
    decimals: 18,
    address: environment.qirTokenAddress,
    img: 'asset:qir.svg',
    verified: true,
  });

export const bitcoinAsset = createBitcoinAsset();
export const etherAsset = createEtherAsset();
export const litecoinAsset = createLitecoinAsset();
export const qirTokenAsset = createQirTokenAsset();
