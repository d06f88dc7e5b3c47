import type { RemoteConfigKey } from '~/environment/shared';

/** What the maker steers the installed application by, as far as it is read, under the keys that it is signed by. */
export type RemoteSettings = {
  readonly ads: readonly Ad[];
  readonly assets: {
    /** Asset ids. */
    readonly defaultAssets?: readonly string[];
    /** By asset id. */
    readonly buyConfiguration?: BuySettings;
    /** The place of an asset in the list of those to swap, by asset id. */
    readonly swapOrdering?: Readonly<Record<string, number>>;
    /** Those that may take money although only records that nobody signs name them. Without a list every one may. */
    readonly contracts?: readonly string[];
  };
  readonly cards: unknown;
  readonly exchangeConfig: {
    /** Of the exchange's contract. */
    readonly address?: string;
    readonly enabled?: boolean;
    /** In whole Ether, as "0.01". */
    readonly minEthForWithdrawal?: string;
  };
  /** Who may sell where others cannot, by pair ("QIR-ETH"). */
  readonly exchangeSpecialSells: Readonly<Record<string, { readonly owners?: readonly string[] }>>;
  readonly featureFlags: FeatureFlags;
  readonly wireTransfer: WireTransferData;
  readonly staking: { readonly contractAddress?: string };
};

export type RemoteConfig = { readonly [Key in RemoteConfigKey]?: SignedEntry<RemoteSettings[Key]> };

/** A value as it came. The signature covers every other member. */
export type SignedEntry<Data = unknown> = { readonly signature?: string; readonly data?: Data };

/** Whether an entry under "assets" says which contracts may take money. */
export const listsContracts = (assets?: SignedEntry): boolean =>
  Boolean((assets as RemoteConfig['assets'])?.data?.contracts);

export type Ad = {
  readonly id?: string;
  readonly configuration?: {
    /** The versions of the application that it is for, as ">=2.9.0". */
    readonly appVersionSemVer?: string;
    readonly visibleUntilUnixTimestamp?: number;
  };
};

export type BuySettings = Readonly<Record<string, BuySetting>>;
/** How an asset can be bought. */
export type BuySetting = {
  readonly card?: boolean;
  readonly wire?: boolean;
  /** The address of terms to accept first. */
  readonly tos?: string;
  /** The price of purchases by wire, where it is not the market's. */
  readonly fixedRate?: string;
  /** The asset stands for money of a state. */
  readonly isFiat?: boolean;
};

export type FeatureFlags = Readonly<Partial<Record<FeatureFlag, boolean>>>;
export type FeatureFlag =
  | 'isSimplexEnabled'
  | 'isTokenSwapEnabled'
  | 'autoPlayBannersCarousel'
  | 'isZorvaCrowdActive'
  | 'isStakingV2Active'
  | 'isDefiExchangeActive'
  | 'isSecurityDexEnabled';

/** Where money is sent by wire: one record a kind of transfer, and at the top what goes into the message to share. */
export type WireTransferData = {
  readonly sepa?: WireDetails;
  readonly instantSepa?: WireDetails;
  readonly notes?: readonly string[];
  readonly assetSpecificNotes?: Readonly<Record<string, readonly string[]>>;
  readonly bank?: string;
  /** Spelled so by those who write it. */
  readonly benificiary?: string;
  readonly bic?: string;
  readonly iban?: string;
};

type BankDetails = {
  readonly beneficiary?: string;
  readonly iban?: string;
  readonly bic?: string;
  /** Its name and address, line by line. */
  readonly bank?: readonly string[];
  readonly notes?: readonly string[];
};
export type WireDetails = BankDetails & {
  /** By asset id; these win. `enabled`: the asset can be bought by such a transfer. */
  readonly assetSpecificSettings?: Readonly<Record<string, BankDetails & { readonly enabled?: boolean }>>;
};
