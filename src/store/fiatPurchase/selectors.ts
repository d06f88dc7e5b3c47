import { createSelector } from 'reselect';
import { toPretty } from '~/lib/amount';
import type { Asset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import type { Payment, PaymentStatus } from './payment';
import type { FiatPurchaseState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: Partial<FiatPurchaseState> };

/** Marks a card payment among the transactions of an asset. */
export const FIAT_PURCHASE_TYPE = 'fiatPurchase';

/** A card payment as a row of its asset's history. */
export type PaymentTransaction = {
  readonly type: typeof FIAT_PURCHASE_TYPE;
  readonly isPayment: true;
  /** Of the payment, whose details a tap opens. */
  readonly id: string;
  readonly status: PaymentStatus;
  readonly symbol: string;
  readonly amount: string;
  /** What the card was charged, in `currency`. */
  readonly referenceAmount: string;
  readonly currency: string;
  /** Unix seconds of the last change. */
  readonly timestamp?: number;
  readonly history: Payment['history'];
};

const NO_PAYMENTS: FiatPurchaseState['byId'] = {};
const getById = (state: Store): FiatPurchaseState['byId'] => get(state.fiatPurchase, 'byId', NO_PAYMENTS);

export const getPayments = createSelector([getById], (byId): readonly Payment[] => Object.values(byId));

export const getPayment =
  (paymentId: string) =>
  (state: Store): Payment | undefined =>
    lookUp(getById(state), paymentId);

/** The backend tells an asset by its symbol alone, which anybody may give to a token. Only verified ones are sold. */
export const getPaymentsByAsset = ({ symbol, verified }: Pick<Asset, 'symbol' | 'verified'>) =>
  createSelector([getPayments], (payments): readonly Payment[] =>
    payments.filter(({ crypto }) => verified && crypto.symbol === symbol),
  );

export const getPaymentTransactions = (asset: Pick<Asset, 'symbol' | 'verified' | 'decimals'>) =>
  createSelector([getPaymentsByAsset(asset)], (payments): readonly PaymentTransaction[] =>
    payments.map(({ paymentId, status, crypto, fiat, updatedAt, history }) => ({
      type: FIAT_PURCHASE_TYPE,
      isPayment: true,
      id: paymentId,
      status,
      symbol: crypto.symbol,
      amount: getPrettyAmount(crypto.value, asset),
      referenceAmount: fiat.value,
      currency: fiat.symbol,
      timestamp: updatedAt,
      history,
    })),
  );

/** The display text of an amount in whole units. */
export const getPrettyAmount = (value: string | undefined, { decimals }: Pick<Asset, 'decimals'>): string =>
  toPretty(toBigNumber(value).shiftedBy(decimals), decimals);
