/*
 * Gives every field of `SharedSettings` a value that an environment may override through
 * `EnvironmentSettings`. Service addresses needed in more than one place are constants at the top,
 * so that a setting and its entry in `allowedUrls` change together. One list of remote names
 * yields both the `RemoteConfigKey` type and, through `remoteConfigEntries`, the entries that pair
 * a name with its signature key. `shared` is built once, when the module loads.
 */
import type { RemoteConfigEntry, SharedSettings } from './shape';

const PUSH_HOST = 'https://push.example';
/**
 * `pushApi` appends its paths to this, so `players` ends in `/api/v1/players`. `allowedUrls` lists
 * this longer form too, not the bare host.
 */
const PUSH_BASE = `${PUSH_HOST}/api/v1`;
const CURRENCY_RATES = 'https://rates.example';
const TOKEN_INFO = 'https://www.zorva.example/info-asset';
const STATIC_HOST = 'https://static.zorva.example';
const STAKING = 'https://staking.example';
const ANALYTICS = 'https://analytics.example';
const LENDING_RATES = 'https://lending-rates.example';

/**
 * `as const` keeps the names as literals; without it `RemoteConfigKey` would be plain `string` and
 * a misspelt name would compile. The entries keep this order.
 */
const REMOTE_CONFIG_KEYS = [
  'ads',
  'assets',
  'cards',
  'exchangeConfig',
  'exchangeSpecialSells',
  'featureFlags',
  'wireTransfer',
  'staking',
] as const;
export type RemoteConfigKey = (typeof REMOTE_CONFIG_KEYS)[number];

/** Pairs each remote value with the key that verifies it. */
export const remoteConfigEntries = (signatureKeyOf: (key: RemoteConfigKey) => string): RemoteConfigEntry[] =>
  REMOTE_CONFIG_KEYS.map((key) => ({ key, signatureKey: signatureKeyOf(key) }));

/**
 * `Partial` reaches only the top level, so an environment that overrides `patience` must give all
 * six waits, not just the changed one. The waits also depend on each other: two broadcasts of 7000
 * ms take 14 of the 30 seconds that `Patience` describes, which leaves 16 for the questions around
 * them. `timeZone` is read from the device at load, so a later change of zone is not noticed.
 */
export const shared: SharedSettings = {
  bitcoinBasePath: '/api/btc-explorer/',
  litecoinBasePath: '/api/ltc-explorer/',
  currencyRatesApiUrl: CURRENCY_RATES,
  patience: {
    gateway: 30_000,
    preparation: 20_000,
    agreement: 5000,
    question: 4000,
    storage: 3000,
    broadcast: 7000,
  },
  staking: { basePath: `${STAKING}/dev/staking/api/v1` },
  peggedBitcoin: { nodes: [], publicKey: '' },
  pushApi: {
    host: PUSH_HOST,
    base: PUSH_BASE,
    players: `${PUSH_BASE}/players`,
    notifications: `${PUSH_BASE}/notifications`,
    apps: `${PUSH_BASE}/apps`,
  },
  fiatPurchase: {
    forceCardPurchase: false,
    baseUrl: 'http://localhost:5001',
    commitPaymentUrl: '/zorva/us-central1/fiatPurchase-paymentCommit',
    paymentStatusUrl: 'https://payments.example/#/payment/',
  },
  staticContentHost: STATIC_HOST,
  termsUrl: `${STATIC_HOST}/terms-of-service/index.html`,
  privacyPolicyUrl: `${STATIC_HOST}/privacy-policy/index.html`,
  tokenInfoUrl: TOKEN_INFO,
  explorers: {
    ethereum: 'https://etherscan.io',
    bitcoin: 'https://blockstream.info',
    litecoin: 'https://live.blockcypher.com',
  },
  exchangeFeeInfoPage: `${STATIC_HOST}/exchange-fees/index.html`,
  exchangeUpdateInfoPage: `${STATIC_HOST}/exchange-address-update/index.html`,
  tradingWalletUpdateInfoPage: `${STATIC_HOST}/trading-wallet-logic-update/index.html`,
  forceExchange: false,
  tokenSwap: { forceFeature: false },
  sessionRecording: { enabled: false },
  malformedTokenList: [],
  errorTrackingApiKey: '',
  pushAppId: '',
  webAnalytics: { trackingId: '', url: ANALYTICS },
  FingerprintConstants: { clientId: 'ZorvaApp', username: 'ZorvaAppUser' },
  appIDs: { 'otpauth:': { ios: '388497605', android: 'com.google.android.apps.authenticator2' } },
  remoteConfigOpts: { keys: remoteConfigEntries(() => '') },
  allowedUrls: [
    'https://*.ptokens.example',
    'https://scripts.example',
    'https://token-data.example',
    'https://cdn.push.example',
    'https://crashes.example',
    'https://*.tokvane.example',
    'https://assets.site-builder.example',
    'https://fonts.site-builder.example',
    'https://recorder.example',
    'https://*.recorder.example',
    STATIC_HOST,
    'https://*.zorva.example',
    'https://static.hosted-backend.example',
    'https://api.hosted-backend.example',
    'https://*.functions.hosted-backend.example',
    'https://*.hosted-backend.example',
    'https://cdn.example',
    'https://assets.help-desk.example',
    'https://zorva.help-desk.example',
    'https://fonts.example',
    'https://font-files.example',
    ANALYTICS,
    'https://static.partner.example',
    'https://video.example',
    'https://video-images.example',
    STAKING,
    'wss://chat.example',
    'https://news.partner.example',
    'about:*',
    CURRENCY_RATES,
    PUSH_BASE,
    TOKEN_INFO,
    LENDING_RATES,
  ],
  tagManagerContainerId: '',
  bitcoinEnabled: true,
  tierOneChfLimit: 3000,
  timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  cDaiId: 'ethereum__',
  cDaiUrl: `${LENDING_RATES}/staging`,
  cDaiApiKey: '',
};
