export type Network = 'mainnet' | 'testnet';

/** A remote value that is taken, and the public key whose signature it must carry (33 bytes, hexadecimal). */
export type RemoteConfigEntry = { readonly key: string; readonly signatureKey: string };

/** How many milliseconds somebody waits. */
type Patience = {
  /** For a gateway, until the next one is asked. */
  readonly gateway: number;
  /** For the review of a payment, and for what is asked again when it is confirmed. */
  readonly preparation: number;
  /** For each gateway where all of them must agree. Who is silent is left out. */
  readonly agreement: number;
  /** For what the network knows of earlier payments, while one is about to leave. */
  readonly question: number;
  /** For the device to store what is about to leave. */
  readonly storage: number;
  /** For the gateways to take a signed transaction. Together with two tries and the questions around them: half a minute. */
  readonly broadcast: number;
};

/** What every environment shares unless it says otherwise. */
export type SharedSettings = {
  readonly bitcoinBasePath: string;
  readonly litecoinBasePath: string;
  readonly currencyRatesApiUrl: string;
  readonly patience: Patience;
  readonly staking: { readonly basePath: string };
  /** The network that takes Bitcoin and gives a token for it: its nodes, and the key by which it signs (33 bytes, hexadecimal). */
  readonly peggedBitcoin: { readonly nodes: readonly string[]; readonly publicKey: string };
  readonly pushApi: {
    readonly host: string;
    readonly base: string;
    readonly players: string;
    readonly notifications: string;
    readonly apps: string;
  };
  readonly fiatPurchase: {
    readonly forceCardPurchase: boolean;
    readonly baseUrl: string;
    readonly commitPaymentUrl: string;
    readonly paymentStatusUrl: string;
  };
  /** Has the pictures that move in some dialogs. */
  readonly staticContentHost: string;
  readonly termsUrl: string;
  readonly privacyPolicyUrl: string;
  readonly tokenInfoUrl: string;
  /** The public sites that show what happens on the blockchains. */
  readonly explorers: { readonly ethereum: string; readonly bitcoin: string; readonly litecoin: string };
  readonly exchangeFeeInfoPage: string;
  readonly exchangeUpdateInfoPage: string;
  readonly tradingWalletUpdateInfoPage: string;
  readonly forceExchange: boolean;
  readonly tokenSwap: { readonly forceFeature: boolean };
  readonly sessionRecording: { readonly enabled: boolean };
  /** Tokens whose withdrawal from an outdated trading wallet needs the update first. */
  readonly malformedTokenList: readonly string[];
  /** The address that takes this project's crash reports, its key included. Without one nothing is sent. */
  readonly errorTrackingApiKey: string;
  readonly pushAppId: string;
  /** Where the use of the application is told. Without a tracking id nothing is. */
  readonly webAnalytics: { readonly trackingId: string; readonly url: string };
  readonly FingerprintConstants: { readonly clientId: string; readonly username: string };
  /** Which installed application opens a link of a scheme. */
  readonly appIDs: Readonly<Record<string, { readonly ios: string; readonly android: string }>>;
  readonly remoteConfigOpts: { readonly keys: readonly RemoteConfigEntry[] };
  readonly allowedUrls: readonly string[];
  readonly tagManagerContainerId: string;
  readonly bitcoinEnabled: boolean;
  readonly tierOneChfLimit: number;
  readonly timeZone: string;
  readonly cDaiId: string;
  readonly cDaiUrl: string;
  readonly cDaiApiKey: string;
};

/** What each environment must say for itself. */
export type OwnSettings = {
  /** Base addresses of the backend, the preferred one first. */
  readonly apiGateway: readonly string[];
  readonly hostedBackendUrl: string;
  readonly notificationsApiUrl: string;
  readonly loansApiUrl: string;
  readonly cardsApiUrl: string;
  /** Already ends in a query: "&hash=" and the hash are appended. */
  readonly transactionInfoApiUrl: string;
  readonly tokenSwapApiUrl: string;
  /** Ends in "/": the user's Ethereum address is appended. */
  readonly tokvaneKycUrl: string;
  readonly zorvaCrowd: { readonly host: string; readonly path: string };
  readonly statsPageUrl: string;
  readonly bitcoinNetwork: Network;
  readonly litecoinNetwork: Network;
  readonly addressValidationNetwork: 'prod' | 'testnet' | 'both';
  /** Lower case, as every Ethereum address inside an asset id. */
  readonly qirTokenAddress: string;
  readonly walletConnectorAddress: string;
};

export type Environment = SharedSettings & OwnSettings;
export type EnvironmentSettings = OwnSettings & Partial<SharedSettings>;
