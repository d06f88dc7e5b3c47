import { fetchQuote } from '~/api/fiatPurchase';
import { readQuantity } from '~/lib/bigNumber';
import { MAX_FIAT_VALUE } from './purchaseAmounts';

type Question = {
  readonly requestedAmount: string | number;
  readonly fiatSymbol: string;
  readonly cryptoCurrencySymbol: string;
  /** Comes back with the answer, which may come late. */
  readonly nonce: number;
};

/** The requested side as it was asked, the other as the service sent it. */
export type PurchaseQuote = {
  readonly fiatValue: string | number;
  readonly cryptoValue: string | number;
  readonly nonce: number;
};

/** Nobody's identity travels with a quote. */
const QUOTE_USER_ID = 'internal';

/** How much of the coin a sum buys. */
export async function getFiatToCryptoQuote({ nonce, ...question }: Question): Promise<PurchaseQuote> {
  const { requestedAmount, fiatSymbol } = question;
  if (!isPositive(requestedAmount)) return { fiatValue: requestedAmount, cryptoValue: '0', nonce };
  const { data } = await fetchQuote({ userId: QUOTE_USER_ID, requestedSymbol: fiatSymbol, ...question });
  return { fiatValue: requestedAmount, cryptoValue: readAmount(data.cryptoCurrency?.amount), nonce };
}

/** What so much of the coin costs, or what the largest sum buys when it costs more. */
export async function getCryptoToFiatQuote({ nonce, ...question }: Question): Promise<PurchaseQuote> {
  const { requestedAmount, cryptoCurrencySymbol } = question;
  if (!isPositive(requestedAmount)) return { fiatValue: '0', cryptoValue: requestedAmount, nonce };
  const { data } = await fetchQuote({
    userId: QUOTE_USER_ID,
    requestedSymbol: cryptoCurrencySymbol,
    ...question,
  });
  const fiatValue = readAmount(data.fiat?.totalAmount);
  return readQuantity(fiatValue).gt(MAX_FIAT_VALUE)
    ? getFiatToCryptoQuote({ ...question, requestedAmount: MAX_FIAT_VALUE, nonce })
    : { fiatValue, cryptoValue: requestedAmount, nonce };
}

const isPositive = (amount: string | number): boolean => readQuantity(amount).gt(0);

/** What is missing or negative counts as nothing. */
const readAmount = (amount = '0'): string => (isPositive(amount) ? amount : '0');
