import type { EnvironmentSettings } from './shape';
import { remoteConfigEntries, shared } from './shared';

/** Everything on this machine. All ports count from one base, so that several copies can run side by side. */
export function sandbox(): EnvironmentSettings {
  const basePort = Number(process.env.ZORVA_PORT ?? 4200);
  const local = (offset: number) => `http://127.0.0.1:${basePort + offset}`;
  const services = local(3);
  // The two keys that the local services sign remote values with are made anew on each machine.
  const [generalKey = '', exchangeKey = ''] = (process.env.ZORVA_SIGNATURE_KEYS ?? '').split(',');
  return {
    apiGateway: [local(1), local(2)],
    hostedBackendUrl: `${services}/hosted`,
    notificationsApiUrl: services,
    loansApiUrl: services,
    cardsApiUrl: services,
    transactionInfoApiUrl: `${services}/transactions/info?source=wallet`,
    tokenSwapApiUrl: services,
    tokvaneKycUrl: `${services}/identity/`,
    zorvaCrowd: { host: services, path: '/pages/crowd' },
    statsPageUrl: `${services}/pages/stats/`,
    currencyRatesApiUrl: `${services}/rates`,
    staking: { basePath: `${services}/staking/api/v1` },
    peggedBitcoin: { nodes: [`${services}/pegged-bitcoin`], publicKey: generalKey },
    pushApi: {
      host: `${services}/push`,
      base: `${services}/push/api/v1`,
      players: `${services}/push/api/v1/players`,
      notifications: `${services}/push/api/v1/notifications`,
      apps: `${services}/push/api/v1/apps`,
    },
    fiatPurchase: {
      ...shared.fiatPurchase,
      baseUrl: services,
      paymentStatusUrl: `${services}/payments/`,
    },
    staticContentHost: services,
    termsUrl: `${services}/pages/terms-of-service`,
    privacyPolicyUrl: `${services}/pages/privacy-policy`,
    tokenInfoUrl: `${services}/pages/info-asset`,
    explorers: {
      ethereum: `${services}/explorer/ethereum`,
      bitcoin: `${services}/explorer/bitcoin`,
      litecoin: `${services}/explorer/litecoin`,
    },
    exchangeFeeInfoPage: `${services}/pages/exchange-fees`,
    exchangeUpdateInfoPage: `${services}/pages/exchange-address-update`,
    tradingWalletUpdateInfoPage: `${services}/pages/trading-wallet-logic-update`,
    pushAppId: 'sandbox',
    webAnalytics: { trackingId: 'sandbox', url: `${services}/analytics` },
    errorTrackingApiKey: `${services}/crashes/sandbox`,
    remoteConfigOpts: {
      keys: remoteConfigEntries((key) =>
        key === 'exchangeConfig' || key === 'featureFlags' ? exchangeKey : generalKey,
      ),
    },
    // Outside sites, to try what they may do inside the application: the address behind the services' own, and that
    // one under another name.
    allowedUrls: [local(4), `http://localhost:${basePort + 3}`],
    bitcoinNetwork: 'testnet',
    litecoinNetwork: 'testnet',
    addressValidationNetwork: 'testnet',
    qirTokenAddress: '0x5fbdb2315678afecb367f032d93f642f64180aa3',
    walletConnectorAddress: '0x8464135c8f25da09e49bc8782676a84730c318bc',
  };
}
