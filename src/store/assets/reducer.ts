import type { Rate } from '~/api/currencyRates';
import { decimalPlaces } from '~/api/ethereum/rules';
import { readPosition } from '~/api/loans';
import { type Asset, BLOCKCHAINS, ETHEREUM, getAssetId } from '~/lib/asset';
import { deepSetIfChanged, setIfChanged } from '~/lib/path';
import { decimal } from '~/lib/quantityRules';
import { matching, oneOf, open, type Rule, required, sifted, siftedMap, text } from '~/lib/schema';
import { rehydrate, reset } from '../core/actions';
import { INITIAL_ASSETS } from '../personalBalances/reducer';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import {
  type Assets,
  GET_ASSETS_SUCCESS,
  GET_LOANS_SUCCESS,
  GET_RATES_SUCCESS,
  type getAssetsSuccess,
  type getLoansSuccess,
  type getRatesSuccess,
  type Loan,
  UPDATE_ASSET,
  UPDATE_CURRENCY,
  type updateAsset,
  type updateCurrency,
} from './actions';

export const STATE_KEY = 'assets';

export type AssetsState = {
  /** The catalogue. Of records that share a rate symbol the latest is priced, so their order counts. */
  readonly byId: Assets;
  readonly rates: Readonly<Record<string, Rate>>;
  /** By the id of the token that stands for the position. */
  readonly loans: Readonly<Record<string, Loan>>;
  /** The reference currency. */
  readonly currency: string;
  /** Known assets are to be fetched again too. */
  readonly fullScan: boolean;
};

export const INITIAL_STATE: AssetsState = {
  // What everybody holds: neither what is stored nor a service says what that is.
  byId: Object.fromEntries(INITIAL_ASSETS.map((asset) => [asset.id, asset])),
  rates: {},
  loans: {},
  currency: 'USD',
  fullScan: true,
};

export default buildReducerForActions(INITIAL_STATE, {
  [GET_ASSETS_SUCCESS]: (state, { payload }: ReturnType<typeof getAssetsSuccess>) => {
    // What the user has entered gives way only to what the backend vouches for.
    const taken = Object.entries(payload.assets)
      .filter(([id, asset]) => asset.verified || !state.byId[id]?.userCertified)
      .map(([id, asset]) => [id, withKnownDecimals(asset, state.byId[id])]);
    return deepSetIfChanged(setIfChanged(state, 'fullScan', false), 'byId', {
      ...state.byId,
      ...Object.fromEntries(taken),
    });
  },

  [GET_RATES_SUCCESS]: (state, { payload }: ReturnType<typeof getRatesSuccess>) => {
    const rates = Object.entries({ ...state.rates, ...payload.rates }).filter(([, rate]) => rate);
    return setIfChanged(state, 'rates', Object.fromEntries(rates));
  },

  [GET_LOANS_SUCCESS]: (state, { payload }: ReturnType<typeof getLoansSuccess>) => {
    const loans = payload.loans.map((loan) => {
      const assetAddress = loan.assetAddress.toLowerCase();
      return [getAssetId(ETHEREUM, assetAddress), { ...loan, assetAddress }];
    });
    return deepSetIfChanged(state, 'loans', { ...state.loans, ...Object.fromEntries(loans) });
  },

  [UPDATE_ASSET]: (state, { payload: { asset } }: ReturnType<typeof updateAsset>) =>
    setIfChanged(state, ['byId', getAssetId(asset.blockchain, asset.address)], asset),

  [UPDATE_CURRENCY]: (state, { payload }: ReturnType<typeof updateCurrency>) =>
    setIfChanged(state, 'currency', payload.currency),

  /** Assets and prices are the same for everybody. */
  [WALLET_REPLACED]: (state) => setIfChanged(state, 'loans', {}),
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ byId = {}, ...stored }) => {
    const assets = Object.entries(byId)
      .filter(([id]) => !Object.hasOwn(INITIAL_STATE.byId, id))
      .flatMap(([id, record]) => readAssets([record]).map((asset) => [id, withId(id, asset)]));
    return {
      ...readStored(stored),
      byId: { ...INITIAL_STATE.byId, ...Object.fromEntries(assets) },
      fullScan: true,
    };
  }),
  [reset.type]: () => INITIAL_STATE,
});

/**
 * A service that names others later would multiply every payment. A token that nobody has ever vouched for may have 0 because
 * nobody could say; and what the user has typed gives way with the rest of its record.
 */
function withKnownDecimals(asset: Asset, known: Asset | undefined): Asset {
  if (!known || known.userCertified) return asset;
  const { decimals, verified, isIndivisible = Boolean(verified) } = known;
  if (decimals > 0) return { ...asset, decimals };
  return decimals === 0 && isIndivisible ? { ...asset, decimals, isIndivisible } : asset;
}

const anyText = matching(/^/);
const storedAsset = open({
  address: required(text),
  blockchain: required(oneOf(BLOCKCHAINS)),
  name: anyText,
  symbol: anyText,
  decimals: decimalPlaces,
  img: text,
});
/** One that is damaged comes back with the next look at the service, and takes no other with it. */
const readAssets = sifted(storedAsset as Rule<Asset>);
const readStored = open({ rates: siftedMap(decimal), loans: siftedMap(readPosition), currency: text });

/** Older versions wrote the addresses of tokens in mixed case. The ids under which the catalogue keeps them count. */
const withId = (id: string, asset: Asset): Asset =>
  asset.id === id ? asset : { ...asset, id, address: asset.address.toLowerCase() };
