import type { ReactElement } from 'react';
import type { Amount } from '~/lib/amount';
import type { Asset, Blockchain, PBTC } from '~/lib/asset';
import type { TranslationKey } from '~/translations';
import type { Transaction } from '~/wallet/transaction';
import type { Contact } from '../addressBook/contact';
import type * as pageIds from './pageIds';

/**
 * What each page is given by whoever opens it. The table serves twice: the types that opening a page is checked
 * against come from it, and so do the names, at run time, that decide what of a remote entry reaches the page.
 */
export const pageProps = {
  AJAX_WEB_PAGE: {
    url: required<string>(),
    title: optional<string>(),
    /** In px. */
    verticalMargin: optional<number>(),
    onClose: optional<() => void>(),
    onError: optional<() => void>(),
  },
  ASSET_DETAILS: { address: required<string>(), blockchain: required<Blockchain>() },
  ASSET_INFO: { asset: required<Asset>() },
  BACKUP_PROMPT: {},
  CARD: {},
  CHANGE_PASSWORD: {},
  CHANGE_PASSWORD_COMPLETE: {},
  CONTACTS: {},
  /** A new contact when there is none to edit. */
  CONTACT_DETAIL: { contact: optional<Contact>() },
  CONTACT_SELECTION: {
    blockchain: required<Blockchain>(),
    onSelectContact: required<(address: string) => void>(),
  },
  CREATE_OR_RESTORE: {},
  CREATE_TRANSACTION: { asset: required<Asset>(), recipient: optional<string>() },
  CREATE_WALLET: {},
  CROWD: {},
  DEFI_EXCHANGE: {},
  EDITABLE_TOKENS_DETAILS: { address: required<string>(), blockchain: required<Blockchain>() },
  EDIT_ADDRESS: {
    blockchain: required<Blockchain>(),
    initialAddress: required<string>(),
    onProceed: required<(address: string) => void>(),
  },
  EXCHANGE: { type: optional<'hybrid' | 'security'>(), lastScrollTop: optional<number>() },
  ACTIVATE_TRADING_WALLET: {},
  ACTIVATION_PENDING: {},
  DEPOSIT: { address: required<string>() },
  EXCHANGE_FEES_INFO: { url: required<string>(), onClose: required<() => void>() },
  INSUFFICIENT_FUND: { backTo: optional<AnyPage>() },
  /** `active`: 0 the markets, 1 the trading wallet. */
  EXCHANGE_MAIN: { active: optional<number>(), tradingWalletScrollTop: optional<number>() },
  NEW_ORDER: {
    baseId: required<string>(),
    quoteId: required<string>(),
    orderType: required<'BUY' | 'SELL'>(),
  },
  NEW_ORDER_COMPLETE: {},
  NEW_ORDER_ERROR: {},
  /** `active`: 0 the order book, 1 the trades, 2 the user's orders. */
  EXCHANGE_PAIR: { baseId: required<string>(), quoteId: required<string>(), active: optional<number>() },
  EXCHANGE_SELECTION: {},
  TRADING_WALLET: {},
  TRADING_WALLET_REQUIRED: {},
  WITHDRAW_FUNDS: { address: required<string>() },
  /** `id`: the asset to buy. */
  FIAT_PURCHASE: { id: required<string>() },
  /** `id`: the payment. */
  FIAT_PURCHASE_DETAILS_PAGE: { id: required<string>(), asset: required<Asset>() },
  FORCE_ENROLL_TOKEN: {},
  GENERIC_ERROR: {},
  GLOBAL_HISTORY: {},
  HIDDEN_ASSETS: {},
  ICO_CAMPAIGN_AGREEMENT: {},
  ICO_LIST: {},
  ICO_PARTECIPATE: {},
  INSUFFICIENT_ETH_BALANCE: {
    text: optional<string>(),
    secondaryText: optional<string>(),
    mainCtaLabel: optional<string>(),
    secondaryCtaLabel: optional<string>(),
  },
  INVALID_ADDRESS_ERROR: {
    address: required<string>(),
    blockchain: required<Blockchain>(),
    onProceed: required<(address: string) => void>(),
  },
  IN_APP_WEB_PAGE: {
    url: required<string>(),
    title: optional<string>(),
    onClose: optional<() => void>(),
    /** Stands in for the page until it has loaded. The store names it, a component may bring its own. */
    skeleton: optional<'text' | ReactElement>(),
  },
  KYC_TIER_THREE_MODAL: {},
  KYC_USER_VERIFICATION_ERROR: {},
  LANDING: {},
  LANGUAGE: {},
  /** Stands before RECEIVE and hands its props on. */
  NO_BACKUP: {
    blockchain: required<Blockchain | typeof PBTC>(),
    isToken: optional<boolean>(),
    isPegged: optional<boolean>(),
  },
  OFFERING_TRANSACTION: { offeringId: required<string>() },
  ORDER_DETAIL_PAGE: {
    orderId: required<string>(),
    baseId: required<string>(),
    quoteId: required<string>(),
  },
  PREFERENCES: {},
  /** `id`: the asset to buy. `nextPage` takes this page's place once the terms are accepted. */
  PURCHASE_TOS: {
    id: required<string>(),
    nextPage: required<{
      readonly name: 'FIAT_PURCHASE' | 'WIRE_TRANSFER';
      readonly props: { readonly id: string };
    }>(),
  },
  QIR_OVERVIEW_PAGE: { activeTab: optional<number>() },
  QUICK_QIR_PURCHASE: {},
  RAW_TRANSACTION_REVIEW: {
    transaction: required<{
      readonly to: string;
      readonly amount: Amount;
      readonly fee: Amount;
      readonly [parameter: string]: unknown;
    }>(),
    onConfirmTransaction: required<(password: string) => void>(),
    recipientName: optional<string>(),
    /** The Ethereum assets whose rates price the amount and the fee. */
    assetAddress: optional<string>(),
    feeAssetAddress: optional<string>(),
  },
  RC_USER_NOT_VERIFIED: {},
  RC_USER_VERIFIED: {},
  RECEIVE: {
    blockchain: optional<Blockchain | typeof PBTC>(),
    isToken: optional<boolean>(),
    isPegged: optional<boolean>(),
  },
  REFERENCE_CURRENCY: {},
  RESET_APPLICATION_CONFIRM: {},
  RESET_NONCE_COMPLETE: {},
  RESET_NONCE_CONFIRM: {},
  RESTORE: {},
  RESTORE_COMPLETE: {},
  RESTORE_PASSWORD: { restoreWallet: required<(password: string) => void>() },
  RESTORE_PHRASE: {},
  ROOTED_DEVICE: {},
  SEND_US_A_REPORT: {},
  SEND_US_A_REPORT_COMPLETE: {},
  SEND_US_A_REPORT_FAIL: {},
  /** The mnemonic's words come behind a function, since whatever else the stack holds is written to the device. */
  SHOW_BACKUP: { wordsList: required<() => readonly string[]>() },
  STAKE_QIR_PAGE: {},
  STORAGE_ERROR: {},
  /** `onAgree` is what agreeing leads to: the wallet, unless the opener says otherwise. */
  TERMS: { onAgree: optional<() => void>(), disableBack: optional<boolean>() },
  TOKEN_SWAP: {
    baseAssetId: required<string>(),
    quoteAssetId: optional<string | null>(),
    isBuyingAsset: optional<boolean>(),
  },
  TOKVANE_SETTINGS: {},
  TRANSACTION_COMPLETE: {},
  TRANSACTION_DETAILS: {
    id: required<string>(),
    asset: required<Asset>(),
    isToken: optional<boolean>(),
  },
  TRANSACTION_FAIL: {
    title: optional<TranslationKey>(),
    reason: optional<TranslationKey>(),
    action: optional<TranslationKey>(),
  },
  /** `recipient`: who receives the value, when `to` is a token's contract. */
  TRANSACTION_REVIEW: { transaction: required<Transaction>(), recipient: optional<string>() },
  TURN_ON_FINGERPRINT_INFO: {},
  /** `goBack`: the page lies over others, which come back after the unlock. */
  UNLOCK_WALLET: { goBack: optional<boolean>() },
  /** As in SHOW_BACKUP. */
  VERIFY_BACKUP: { words: required<() => readonly string[]>() },
  VERIFY_BACKUP_COMPLETE: {},
  /** `id`: the asset to buy. */
  WIRE_TRANSFER: { id: required<string>() },
  YOUR_ASSETS: {
    active: optional<number>(),
    personalWalletScrollTop: optional<number>(),
    showUnlockSheet: optional<boolean>(),
  },
} as const satisfies Record<PageName, Readonly<Record<string, Prop<unknown, boolean>>>>;

export type PageName = (typeof pageIds)[keyof typeof pageIds];

/** An entry of the page stack. Opening a page without the props that it needs does not compile. */
export type Page = { [Name in PageName]: PageOf<Name> }[PageName];

export type PageProps<Name extends PageName> = keyof (typeof pageProps)[Name] extends never
  ? Readonly<Record<string, never>>
  : Flat<
      { readonly [Key in KeysOf<Name, true>]: TypeOf<(typeof pageProps)[Name][Key]> } & {
        readonly [Key in KeysOf<Name, false>]?: TypeOf<(typeof pageProps)[Name][Key]>;
      }
    >;

/** An entry that only names its page, where the props are somebody else's business. */
export type AnyPage = { readonly name: PageName; readonly key?: string; readonly props?: object };

export const isPageName = (name: string): name is PageName => Object.hasOwn(pageProps, name);

type PageOf<Name extends PageName> = { readonly name: Name; readonly key?: string } & ([
  KeysOf<Name, true>,
] extends [never]
  ? { readonly props?: PageProps<Name> }
  : { readonly props: PageProps<Name> });

// The type of a prop is carried by a member that never exists.
type Prop<Type, Required extends boolean> = { readonly required: Required; readonly type?: Type };
type TypeOf<Entry> = Entry extends Prop<infer Type, boolean> ? Type : never;
type KeysOf<Name extends PageName, Required extends boolean> = {
  [Key in keyof (typeof pageProps)[Name]]: (typeof pageProps)[Name][Key] extends Prop<unknown, Required>
    ? Key
    : never;
}[keyof (typeof pageProps)[Name]];
type Flat<Type> = { [Key in keyof Type]: Type[Key] };

function required<Type>(): Prop<Type, true> {
  return { required: true };
}

function optional<Type>(): Prop<Type, false> {
  return { required: false };
}
