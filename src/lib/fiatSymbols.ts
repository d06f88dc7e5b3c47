import { lookUp } from './ownKey';

/** The signs of the currencies that are written before an amount. */
export const fiatSymbols = { EUR: '€', GBP: '£', USD: '$' } as const;

/** Empty for a currency without a sign, and for a coin. */
export const getFiatSign = (symbol: string): string => lookUp(fiatSymbols, symbol) ?? '';
