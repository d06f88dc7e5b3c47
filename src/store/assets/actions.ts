import type { Rate } from '~/api/currencyRates';
import type { Position } from '~/api/loans';
import type { Asset } from '~/lib/asset';
import { requestTriple } from '../shared/requests';

export const NAMESPACE = 'ASSETS';

export type Assets = Readonly<Record<string, Asset>>;

/** What one whole unit costs in the reference currency, by asset id. Under an id without a value a rate is given up. */
export type Rates = Readonly<Record<string, Rate | undefined>>;

/** A lending position with the mark of its service. */
export type Loan = Position & {
  readonly isCompound?: true;
  readonly isFulcrum?: true;
  readonly isChai?: true;
};

/** Of which lending services the user holds tokens, or whose positions are asked for. */
export type LoanPresence = {
  readonly isCompoundPresent: boolean;
  readonly isFulcrumPresent: boolean;
  readonly isChaiPresent: boolean;
};

export const {
  key: GET_ASSETS,
  REQUEST: GET_ASSETS_REQUEST,
  SUCCESS: GET_ASSETS_SUCCESS,
  FAILURE: GET_ASSETS_FAILURE,
  request: getAssetsRequest,
  success: getAssetsSuccess,
  failure: getAssetsFailure,
} = requestTriple('newer', NAMESPACE, 'GET_ASSETS', { success: (assets: Assets) => ({ assets }) });

export const {
  key: GET_RATES,
  REQUEST: GET_RATES_REQUEST,
  SUCCESS: GET_RATES_SUCCESS,
  FAILURE: GET_RATES_FAILURE,
  request: getRatesRequest,
  success: getRatesSuccess,
  failure: getRatesFailure,
} = requestTriple('newer', NAMESPACE, 'GET_RATES', { success: (rates: Rates) => ({ rates }) });

export const {
  key: GET_LOANS,
  REQUEST: GET_LOANS_REQUEST,
  SUCCESS: GET_LOANS_SUCCESS,
  FAILURE: GET_LOANS_FAILURE,
  request: getLoansRequest,
  success: getLoansSuccess,
  failure: getLoansFailure,
} = requestTriple('newer', NAMESPACE, 'GET_LOANS', {
  request: ({ isCompoundPresent, isFulcrumPresent, isChaiPresent }: LoanPresence) => ({
    isCompoundPresent,
    isFulcrumPresent,
    isChaiPresent,
  }),
  success: (loans: readonly Loan[]) => ({ loans }),
});

export const UPDATE_ASSET = `${NAMESPACE}/UPDATE_ASSET`;
/** Stores a record as the user wants it. */
export const updateAsset = (asset: Asset) => ({ type: UPDATE_ASSET, payload: { asset } }) as const;

export const UPDATE_CURRENCY = `${NAMESPACE}/UPDATE_CURRENCY`;
/** Chooses the reference currency. The rates follow with the next request. */
export const updateCurrency = (currency: string) =>
  ({ type: UPDATE_CURRENCY, payload: { currency } }) as const;
