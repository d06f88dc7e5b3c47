/**
 * Messages by which a screen recognises why an operation failed, whatever kind of error or record carries them.
 * Nobody reads them on a screen: each has a translated text there.
 */

/** The balance does not cover the amount, or the amount and the fee. */
export const INSUFFICIENT_FUNDS = 'INSUFFICIENT_FUNDS';
/** The Ether balance does not cover the fees of a token operation. */
export const INSUFFICIENT_GAS_FUNDS = 'INSUFFICIENT_GAS_FUNDS';
export const WRONG_PASSWORD = 'WRONG_PASSWORD';
/** The user has to verify their identity first. */
export const UNAUTHORIZED = 'UNAUTHORIZED';
export const GENERIC_ERROR = 'GENERIC_ERROR';
/** Nothing was prepared, since the same payment had arrived after it seemed to fail. */
export const ARRIVED_ALREADY = 'ARRIVED_ALREADY';
/** No gateway answered, or they contradict each other. */
export const CONNECTION_ERROR = 'CONNECTION_ERROR';
/** The user has no trading wallet, or none yet. */
export const TRADING_WALLET_REQUIRED = 'TRADING_WALLET_REQUIRED';

/** A Bitcoin or Litecoin payment that could not be prepared, for any reason that has no code of its own. */
export const COIN_INSUFFICIENT_FUNDS = 'Insufficient funds';
/** Nodes pass on no payment of Bitcoin or Litecoin that is worth so little, or nothing. */
export const COIN_AMOUNT_TOO_SMALL = 'AMOUNT_TOO_SMALL';
