import type { Amount } from '~/lib/amount';
import type { Asset, FiatAsset } from '~/lib/asset';
import { requestTriple } from '../shared/requests';
import type { Base, Payment } from './payment';

export const NAMESPACE = 'FIAT_PURCHASE';

export type PurchaseOrder = {
  readonly password: string;
  readonly fiatAmount: Pick<Amount<FiatAsset>, 'asset' | 'pretty'>;
  readonly cryptoAmount: Pick<Amount<Asset>, 'asset' | 'pretty'>;
  readonly base: Base;
};

export const {
  key: PAYMENT,
  REQUEST: PAYMENT_REQUEST,
  SUCCESS: PAYMENT_SUCCESS,
  FAILURE: PAYMENT_FAILURE,
  /**
   * Registers a card payment and opens the provider's page for it.
   *
   * @example
   * const { data, unopenedPage } = await dispatch(
   *   requestPayment({ password, fiatAmount, cryptoAmount, base: bases.FIAT }),
   * );
   * if (unopenedPage && openPaymentPage(unopenedPage)) dispatch(requestPaymentSuccess(data));
   */
  request: requestPayment,
  success: requestPaymentSuccess,
  failure: requestPaymentFailure,
} = requestTriple('newer', NAMESPACE, 'PAYMENT', {
  request: (order: PurchaseOrder) => order,
  /** While no window has taken the page where the user pays, the payment does not count. */
  success: (data: Payment, unopenedPage?: string) => ({ data, unopenedPage }),
});

export const PAYMENTS_UPDATE = `${NAMESPACE}/PAYMENTS_UPDATE`;
/** All payments of the user, as the backend has them now. */
export const paymentsUpdate = (payments: readonly Payment[]) =>
  ({ type: PAYMENTS_UPDATE, payload: { payments } }) as const;
