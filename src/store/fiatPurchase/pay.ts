import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { type DraftPayment, fetchRequestPayment, getCommitPaymentUrl } from '~/api/fiatPurchase';
import { openEarly } from '~/native/links';
import { translate } from '~/translations';
import { vault } from '~/wallet/vault';
import { requirePassword } from '../vault/requirePassword';
import { identify } from '../wallets/identify';
import { requireAddress } from '../wallets/requireAddress';
import { getInternalIdentity } from '../wallets/selectors';
import { type PurchaseOrder, type requestPayment, requestPaymentSuccess } from './actions';
import { type Payment, paymentStatus, readPayment } from './payment';

/**
 * Registers a payment with the backend and opens the provider's page, where the user pays. Until there is an address
 * that the crypto can go to, and an answer that says what is paid for what, its window waits, and a failure closes it.
 */
export function* pay({ payload }: ReturnType<typeof requestPayment>) {
  const window = openPaymentWindow();
  try {
    const draft = yield* createDraftPayment(payload);
    const { data } = yield* call(fetchRequestPayment, draft);
    const payment = createSubmittedPayment(draft, data);
    const page = getCommitPaymentUrl({
      paymentId: payment.paymentId,
      quoteId: payment.quoteId,
      userAddress: payment.userAddress,
      userId: payment.userId,
      cryptoCurrencyAmount: payment.crypto.value,
      cryptoCurrencySymbol: payment.crypto.symbol,
      fiatAmount: payment.fiat.value,
      fiatSymbol: payment.fiat.symbol,
    });
    return requestPaymentSuccess(payment, window.leadTo(page) ? undefined : page);
  } finally {
    window.discard();
  }
}

/** Opens the page where the user pays, right after a press. Tells whether a window has taken it. */
export const openPaymentPage = (page: string): boolean => openPaymentWindow().leadTo(page);

const openPaymentWindow = () => openEarly(translate('fiat_purchase_page.preparing'), 'location=yes');

function* createDraftPayment({
  password,
  fiatAmount,
  cryptoAmount,
  base,
}: PurchaseOrder): SagaGenerator<DraftPayment> {
  const passwordKey = yield* requirePassword(password);
  yield* identify(password, vault.getKeystore().getSeed(passwordKey));
  return {
    userAddress: yield* requireAddress(cryptoAmount.asset.blockchain),
    userId: yield* select(getInternalIdentity),
    base,
    fiat: { symbol: fiatAmount.asset.symbol, value: fiatAmount.pretty },
    crypto: { symbol: cryptoAmount.asset.symbol, value: cryptoAmount.pretty },
  };
}

/** The amounts are the backend's; who buys, and where it goes, is ours to say. */
function createSubmittedPayment({ userAddress, userId, base }: DraftPayment, result: unknown): Payment {
  const payment = readPayment({ ...(result as object), userAddress, userId, base });
  if (!payment.quoteId) throw new Error('The payment rests on no quote.');
  const status = paymentStatus.SUBMITTED;
  return { ...payment, status, history: [{ timestamp: payment.createdAt, status }] };
}
