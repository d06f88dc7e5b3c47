import { createSelector, weakMapMemoize } from 'reselect';
import type { Rate } from '~/api/currencyRates';
import { type Asset, ETHEREUM, etherAsset, getAssetId, qirTokenAsset } from '~/lib/asset';
import { lookUp } from '~/lib/ownKey';
import { getChaiAssets, getCompoundAssets, getFulcrumAssets } from '../loans/selectors';
import { getBalances } from '../personalBalances/selectors';
import type { Assets, Loan, LoanPresence } from './actions';
import { type AssetsState, INITIAL_STATE, type STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: AssetsState };

/** A record without fields stands for an asset that the catalogue lacks; `isAsset` tells the two apart. */
export type MaybeAsset = Asset | { readonly [Field in keyof Asset]?: undefined };

const NO_ASSETS: Assets = {};
const NO_ASSET: MaybeAsset = {};
const NO_RATES: AssetsState['rates'] = {};
const NO_LOANS: AssetsState['loans'] = {};

export const getAssets = (state: Store): Assets => state.assets?.byId ?? NO_ASSETS;
/** The price of a whole unit in the reference currency, by asset id. */
export const getRates = (state: Store): AssetsState['rates'] => state.assets?.rates ?? NO_RATES;
export const getLoans = (state: Store): AssetsState['loans'] => state.assets?.loans ?? NO_LOANS;
export const getCurrency = (state: Store): string => state.assets?.currency ?? INITIAL_STATE.currency;
export const getFullScan = (state: Store): boolean => state.assets?.fullScan ?? false;

export const getAssetById =
  (id: string) =>
  (state: Store): MaybeAsset =>
    lookUp(getAssets(state), id) ?? NO_ASSET;

export const getAsset = (blockchain: string, address: string): ((state: Store) => MaybeAsset) =>
  getAssetById(getAssetId(blockchain, address));

export const getRate =
  (blockchain: string, address: string) =>
  (state: Store): Rate | undefined =>
    lookUp(getRates(state), getAssetId(blockchain, address));

export const getLoan =
  (blockchain: string, address: string) =>
  (state: Store): Loan | undefined =>
    lookUp(getLoans(state), getAssetId(blockchain, address));

export const getAssetIds = createSelector([getAssets], (assets): readonly string[] => Object.keys(assets));

/** Letter case counts. */
export const getAssetsBySymbol = weakMapMemoize((symbol: string) =>
  createSelector([getAssets], (assets) => Object.values(assets).filter((asset) => asset.symbol === symbol)),
);

/**
 * Whether a token goes by the symbol of another asset for which somebody vouches, while nobody does for the token itself. "ETH"
 * and "QIR" are no other token's, whatever a service vouches for. Neither letter case nor what cannot be seen tells two symbols
 * apart.
 */
export const isImpostor =
  ({ id, unknown, userCertified, symbol }: Pick<Asset, 'id' | 'unknown' | 'userCertified' | 'symbol'>) =>
  (state: Store): boolean => {
    if (userCertified) return false;
    const rivals = unknown ? Object.values(getAssets(state)) : [etherAsset, qirTokenAsset];
    const shown = toShownLetters(symbol);
    return rivals.some(
      (rival) => rival.verified && rival.id !== id && toShownLetters(rival.symbol) === shown,
    );
  };

const toShownLetters = (symbol = ''): string =>
  symbol
    .normalize('NFKC')
    .replace(/[\s\p{C}]/gu, '')
    .toUpperCase();

type SymbolMap = Readonly<Record<string, string>>;

/** The rate symbols of what has been lent. The catalogue may lack the asset, so the position's own word counts then. */
export const getCryptoCompareSymbolsForUnderlyingAssets = createSelector(
  [getAssets, getLoans],
  (assets, loans): SymbolMap => {
    const entries = Object.values(loans).flatMap(({ underlyingAssetAddress, underlyingAssetTicker }) => {
      if (!underlyingAssetAddress) return [];
      const id = getAssetId(ETHEREUM, underlyingAssetAddress);
      const symbol = assets[id]?.cryptoCompareSymbol || underlyingAssetTicker;
      return symbol ? [[symbol, id]] : [];
    });
    return Object.fromEntries(entries);
  },
);

/** The symbols to ask rates for, each with the id of the one asset that gets the rate. */
export const getCryptoCompareSymbols = createSelector(
  [getAssets, getCryptoCompareSymbolsForUnderlyingAssets],
  (assets, underlying): SymbolMap => {
    const entries = Object.entries(assets).flatMap(([id, { cryptoCompareSymbol }]) =>
      cryptoCompareSymbol ? [[cryptoCompareSymbol, id]] : [],
    );
    return { ...Object.fromEntries(entries), ...underlying };
  },
);

/** Of which lending services the user holds a token. */
export const getLoanAssetsPresence = createSelector(
  [getBalances, getCompoundAssets, getFulcrumAssets, getChaiAssets],
  (balances, compound, fulcrum, chai): LoanPresence => {
    const held = new Set(balances.filter(({ total }) => total !== '0').map(({ assetId }) => assetId));
    const isHeld = (id: string) => held.has(id);
    return {
      isCompoundPresent: compound.some(isHeld),
      isFulcrumPresent: fulcrum.some(isHeld),
      isChaiPresent: chai.some(isHeld),
    };
  },
);
