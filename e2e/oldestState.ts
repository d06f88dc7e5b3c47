/** In the mixed case that older versions kept. */
export const token = `0x${'aB'.repeat(20)}`;
const amountOf = (asset: object) => ({
  __TYPE__: 'amount',
  isAmount: true,
  asset: { __TYPE__: 'asset', isAsset: true, ...asset },
  value: { '@@type@@': 'BigNumber', value: '1e+21' },
});

/** What the first version wrote: one record a wallet, contacts by address, balances with everything in them. */
export const oldestState = {
  wallets: { eth: { address: '0x5aeda56215b167893e80b4fe645ba6d5bab767de' }, backupDone: true },
  addressBook: { byAddress: { '0x5aeda56215b167893e80b4fe645ba6d5bab767de': 'Ada' } },
  ui: {
    shared: { onboardingComplete: true, locale: 'it' },
    pages: { Preferences: { isFingerprintEnabled: true } },
  },
  bitcoinWallet: {
    initialized: true,
    blockchains: { bitcoin: { address: '2N', publicKey: 'tpub' }, ethereum: { address: '0x5a', nonce: 3 } },
  },
  bitcoinBalances: {
    currency: 'XBT',
    byAddress: {
      bitcoin: amountOf({ blockchain: 'bitcoin', address: 'bitcoin', decimals: 8 }),
      [token]: {
        amount: amountOf({
          blockchain: 'ethereum',
          address: token,
          decimals: 18,
          isToken: true,
          userCertified: true,
        }),
      },
    },
  },
  historyTokens: { byId: { 1: {} }, byTransaction: {}, byToken: {} },
};
