/**
 * Builds the Etherscan links of a transaction, an account and a token.
 */
const EXPLORER = 'https://etherscan.io';

export const getTransactionLink = (hash: string): string => `${EXPLORER}/tx/${hash}`;
export const getAccountLink = (address: string): string => `${EXPLORER}/address/${address}`;
export const getTokenLink = (address: string): string => `${EXPLORER}/token/${address}`;
