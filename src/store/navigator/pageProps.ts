import type { ReactElement } from 'react';
import type { Amount } from '~/lib/amount';
import { type Asset, BLOCKCHAINS, PBTC } from '~/lib/asset';
import {
  boolean,
  excerpt,
  nullable,
  number,
  oneOf,
  type Rule,
  required as requiredField,
  text,
} from '~/lib/schema';
import type { TranslationKey } from '~/translations';
import type { Transaction } from '~/wallet/transaction';
import type { Contact } from '../addressBook/contact';
import type * as pageIds from './pageIds';

/**
 * What each page is given by whoever opens it. The types that opening a page is checked against come from this table. At
 * run time it decides what reaches the page: props that it names and, from unsigned content, only those of the stated
 * kind. A prop without a kind (a function, a record of ours) is the application's own to give.
 */
export const pageProps = {
  AJAX_WEB_PAGE: {
    url: required(text),
    title: optional(text),
    /** In px. */
    verticalMargin: optional(number),
    onClose: optional<() => void>(),
    onError: optional<() => void>(),
  },
  ASSET_DETAILS: { address: required(text), blockchain: required(oneOf(BLOCKCHAINS)) },
  ASSET_INFO: { asset: required<Asset>() },
  BACKUP_PROMPT: {},
  CARD: {},
  CHANGE_PASSWORD: {},
  CHANGE_PASSWORD_COMPLETE: {},
  CONTACTS: {},
  /** A new contact when there is none to edit. */
  CONTACT_DETAIL: { contact: optional<Contact>() },
  CONTACT_SELECTION: {
    blockchain: required(oneOf(BLOCKCHAINS)),
    onSelectContact: required<(address: string) => void>(),
  },
  CREATE_OR_RESTORE: {},
  CREATE_TRANSACTION: { asset: required<Asset>(), recipient: optional(text) },
  CREATE_WALLET: {},
  CROWD: {},
  DEFI_EXCHANGE: {},
  EDITABLE_TOKENS_DETAILS: { address: required(text), blockchain: required(oneOf(BLOCKCHAINS)) },
  /** `label`: of the field, unless it is a recipient's address. */
  EDIT_ADDRESS: {
    blockchain: required(oneOf(BLOCKCHAINS)),
    initialAddress: required(text),
    label: optional(text),
    onProceed: required<(address: string) => void>(),
  },
  /** `isSeen`: the markets have been shown before, and the user comes back to them. */
  EXCHANGE: {
    type: optional(oneOf(['hybrid', 'security'])),
    lastScrollTop: optional(number),
    isSeen: optional<boolean>(),
  },
  ACTIVATE_TRADING_WALLET: {},
  ACTIVATION_PENDING: {},
  DEPOSIT: { address: required(text) },
  EXCHANGE_FEES_INFO: { url: required(text), onClose: required<() => void>() },
  INSUFFICIENT_FUND: { backTo: optional<AnyPage>() },
  /** `active`: 0 the markets, 1 the trading wallet. `isSeen` as in EXCHANGE. */
  EXCHANGE_MAIN: {
    active: optional(number),
    tradingWalletScrollTop: optional(number),
    isSeen: optional<boolean>(),
  },
  NEW_ORDER: {
    baseId: required(text),
    quoteId: required(text),
    orderType: required(oneOf(['BUY', 'SELL'])),
  },
  NEW_ORDER_COMPLETE: {},
  NEW_ORDER_ERROR: {},
  /** `active`: 0 the order book, 1 the trades, 2 the user's orders. */
  EXCHANGE_PAIR: { baseId: required(text), quoteId: required(text), active: optional(number) },
  EXCHANGE_SELECTION: {},
  TRADING_WALLET: {},
  TRADING_WALLET_REQUIRED: {},
  WITHDRAW_FUNDS: { address: required(text) },
  /** `id`: the asset to buy. */
  FIAT_PURCHASE: { id: required(text) },
  /** `id`: the payment. */
  FIAT_PURCHASE_DETAILS_PAGE: { id: required(text), asset: required<Asset>() },
  FORCE_ENROLL_TOKEN: {},
  GENERIC_ERROR: {},
  GLOBAL_HISTORY: {},
  HIDDEN_ASSETS: {},
  ICO_CAMPAIGN_AGREEMENT: {},
  ICO_LIST: {},
  ICO_PARTECIPATE: {},
  INSUFFICIENT_ETH_BALANCE: {
    text: optional(text),
    secondaryText: optional(text),
    mainCtaLabel: optional(text),
    secondaryCtaLabel: optional(text),
  },
  INVALID_ADDRESS_ERROR: {
    address: required(text),
    blockchain: required(oneOf(BLOCKCHAINS)),
    label: optional(text),
    onProceed: required<(address: string) => void>(),
  },
  IN_APP_WEB_PAGE: {
    url: required(text),
    title: optional(text),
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
    blockchain: required(oneOf([...BLOCKCHAINS, PBTC])),
    isToken: optional(boolean),
    isPegged: optional(boolean),
  },
  OFFERING_TRANSACTION: { offeringId: required(text) },
  ORDER_DETAIL_PAGE: {
    orderId: required(text),
    baseId: required(text),
    quoteId: required(text),
  },
  PREFERENCES: {},
  /** `id`: the asset to buy. `nextPage` takes this page's place once the terms are accepted. */
  PURCHASE_TOS: {
    id: required(text),
    nextPage: required(
      excerpt({
        name: requiredField(oneOf(['FIAT_PURCHASE', 'WIRE_TRANSFER'])),
        props: requiredField(excerpt({ id: requiredField(text) })),
      }),
    ),
  },
  QIR_OVERVIEW_PAGE: { activeTab: optional(number) },
  QUICK_QIR_PURCHASE: {},
  RAW_TRANSACTION_REVIEW: {
    transaction: required<{
      readonly to: string;
      readonly amount: Amount;
      readonly fee: Amount;
      readonly [parameter: string]: unknown;
    }>(),
    onConfirmTransaction: required<(password: string) => void>(),
    recipientName: optional(text),
    /** The Ethereum assets whose rates price the amount and the fee. */
    assetAddress: optional(text),
    feeAssetAddress: optional(text),
  },
  RC_USER_NOT_VERIFIED: {},
  RC_USER_VERIFIED: {},
  RECEIVE: {
    blockchain: optional(oneOf([...BLOCKCHAINS, PBTC])),
    isToken: optional(boolean),
    isPegged: optional(boolean),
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
    baseAssetId: required(text),
    quoteAssetId: optional(nullable(text)),
    isBuyingAsset: optional(boolean),
  },
  TOKVANE_SETTINGS: {},
  TRANSACTION_COMPLETE: {},
  TRANSACTION_DETAILS: {
    id: required(text),
    asset: required<Asset>(),
    isToken: optional(boolean),
  },
  TRANSACTION_FAIL: {
    title: optional<TranslationKey>(),
    reason: optional<TranslationKey>(),
    action: optional<TranslationKey>(),
  },
  /** `recipient`: who receives the value, when `to` is a token's contract. */
  TRANSACTION_REVIEW: { transaction: required<Transaction>(), recipient: optional(text) },
  TURN_ON_FINGERPRINT_INFO: {},
  /** `goBack`: the page lies over others, which come back after the unlock. */
  UNLOCK_WALLET: { goBack: optional(boolean) },
  /** As in SHOW_BACKUP. */
  VERIFY_BACKUP: { words: required<() => readonly string[]>() },
  VERIFY_BACKUP_COMPLETE: {},
  /** `id`: the asset to buy. */
  WIRE_TRANSFER: { id: required(text) },
  YOUR_ASSETS: {
    active: optional(number),
    personalWalletScrollTop: optional(number),
    showUnlockSheet: optional(boolean),
  },
} as const satisfies Record<PageName, Readonly<Record<string, Prop<unknown, boolean>>>>;

export type PageName = (typeof pageIds)[keyof typeof pageIds];

/**
 * The pages that banners, remote dialogs and links may open, which nobody signs. Whoever makes a page answers this
 * question. It stays shut when it holds or replaces the key store, confirms a payment or an order, locks the wallet, has
 * no way out, or believes what it is told of an asset or a contact: with two decimals too many the user would send a
 * hundred times the amount.
 */
export const OPEN_PAGES: ReadonlySet<PageName> = new Set([
  'ACTIVATE_TRADING_WALLET',
  'ACTIVATION_PENDING',
  'AJAX_WEB_PAGE',
  'ASSET_DETAILS',
  'BACKUP_PROMPT',
  'CARD',
  'CHANGE_PASSWORD',
  'CHANGE_PASSWORD_COMPLETE',
  'CONTACTS',
  'CROWD',
  'DEFI_EXCHANGE',
  'DEPOSIT',
  'EDITABLE_TOKENS_DETAILS',
  'EXCHANGE',
  'EXCHANGE_MAIN',
  'EXCHANGE_PAIR',
  'EXCHANGE_SELECTION',
  'FIAT_PURCHASE',
  'FORCE_ENROLL_TOKEN',
  'GLOBAL_HISTORY',
  'HIDDEN_ASSETS',
  'ICO_CAMPAIGN_AGREEMENT',
  'ICO_LIST',
  'ICO_PARTECIPATE',
  'INSUFFICIENT_ETH_BALANCE',
  'INSUFFICIENT_FUND',
  'IN_APP_WEB_PAGE',
  'KYC_TIER_THREE_MODAL',
  'KYC_USER_VERIFICATION_ERROR',
  'LANGUAGE',
  'NEW_ORDER_COMPLETE',
  'NEW_ORDER_ERROR',
  'NO_BACKUP',
  'OFFERING_TRANSACTION',
  'ORDER_DETAIL_PAGE',
  'PREFERENCES',
  'PURCHASE_TOS',
  'QIR_OVERVIEW_PAGE',
  'QUICK_QIR_PURCHASE',
  'RC_USER_NOT_VERIFIED',
  'RC_USER_VERIFIED',
  'RECEIVE',
  'REFERENCE_CURRENCY',
  'RESET_NONCE_COMPLETE',
  'RESET_NONCE_CONFIRM',
  'RESTORE',
  'SEND_US_A_REPORT',
  'SEND_US_A_REPORT_COMPLETE',
  'SEND_US_A_REPORT_FAIL',
  'STAKE_QIR_PAGE',
  'TERMS',
  'TOKEN_SWAP',
  'TOKVANE_SETTINGS',
  'TRADING_WALLET',
  'TRADING_WALLET_REQUIRED',
  'TRANSACTION_COMPLETE',
  'TRANSACTION_FAIL',
  'TURN_ON_FINGERPRINT_INFO',
  'WIRE_TRANSFER',
  'WITHDRAW_FUNDS',
  'YOUR_ASSETS',
] satisfies readonly PageName[]);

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

type Prop<Type, Required extends boolean> = {
  readonly required: Required;
  /** What unsigned content may give. */
  readonly kind?: Rule<Type>;
};
type TypeOf<Entry> = Entry extends Prop<infer Type, boolean> ? Type : never;
type KeysOf<Name extends PageName, Required extends boolean> = {
  [Key in keyof (typeof pageProps)[Name]]: (typeof pageProps)[Name][Key] extends Prop<unknown, Required>
    ? Key
    : never;
}[keyof (typeof pageProps)[Name]];
type Flat<Type> = { [Key in keyof Type]: Type[Key] };

function required<Type>(kind?: Rule<Type>): Prop<Type, true> {
  return { required: true, kind };
}

function optional<Type>(kind?: Rule<Type>): Prop<Type, false> {
  return { required: false, kind };
}
