import type { AmountSide } from '~/api/fiatPurchase';
import { decimal, unixTime } from '~/lib/quantityRules';
import { open, required, sifted, text } from '~/lib/schema';
import { report } from '../shared/supervisor';

export const paymentStatus = {
  /** The provider's page has been opened. The backend alone sets the others. */
  SUBMITTED: 'submitted',
  APPROVED: 'approved',
  DECLINED: 'declined',
  REFUNDED: 'refunded',
} as const;
export type PaymentStatus = (typeof paymentStatus)[keyof typeof paymentStatus];

/** The side whose amount the user typed; also where a payment keeps it. */
export const bases = { CRYPTO: 'crypto', FIAT: 'fiat' } as const;
export type Base = (typeof bases)[keyof typeof bases];

/** A card payment for crypto. */
export type Payment = {
  readonly paymentId: string;
  readonly quoteId: string | number;
  readonly status: PaymentStatus;
  readonly crypto: AmountSide;
  readonly fiat: AmountSide;
  /** The user's own, on the blockchain of what is bought. */
  readonly userAddress: string;
  /** The wallet's internal identity. */
  readonly userId: string;
  readonly base: Base;
  /** Unix seconds, as all times here. */
  readonly createdAt?: number;
  readonly updatedAt?: number;
  readonly history?: readonly { readonly timestamp?: number; readonly status: PaymentStatus }[];
};

/**
 * Reads a payment as the backend or an earlier version wrote it. A time or a history that cannot be read is left out;
 * without an id or an amount it fails.
 */
export const readPayment = (value: unknown): Payment => payment(value) as Payment;

/** One that cannot be read does not keep the others away. */
export const readPayments = (values: readonly unknown[]): Payment[] =>
  values.flatMap((value) => {
    try {
      return [readPayment(value)];
    } catch (error) {
      report(error);
      return [];
    }
  });

const side = open({ symbol: required(text), value: required(decimal) });

const payment = open({
  paymentId: required(text),
  crypto: required(side),
  fiat: required(side),
  createdAt: unixTime,
  updatedAt: unixTime,
  status: text,
  history: sifted(open({ timestamp: unixTime, status: required(text) })),
});
