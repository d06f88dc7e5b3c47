import { toPretty } from './amount';
import { BigNumber } from './bigNumber';

// How the exchange's pages write prices and amounts. They round differently on purpose: what somebody offers is never shown as
// more than it is, what has been traded is shown as closely as possible. `precision` counts significant digits, `decimals` are
// those of the asset, and amounts come in base units.

/** The price at which an order stands. */
export const formatOrderPrice = (price: string, precision?: number): string => toPretty(price, 0, precision);

/** The last price that was paid; "0" for none, whatever the exchange says then. */
export const formatLastPrice = (price: string, precision?: number): string =>
  toPretty(Number(price) ? price : '0', 0, precision, BigNumber.ROUND_HALF_UP);

/** What the order book offers: two digits tell enough at a glance. */
export const formatBookAmount = (amount: string, decimals: number): string => toPretty(amount, decimals, 2);

/** How much an order is for, in a list. */
export const formatListedAmount = (amount: string, decimals: number): string =>
  toPretty(amount, decimals, undefined, BigNumber.ROUND_HALF_UP);

/** How much an order is for, on its own page. */
export const formatOrderAmount = (amount: string, decimals: number): string => toPretty(amount, decimals);

/** A price as the exchange writes it in its book, to find it there by its text. */
export const toBookPrice = (price: string, precision: number): string => Number(price).toPrecision(precision);
