/*
 * Ties each page name to the component that draws it. App hands the map to Navigator, which looks
 * up the name on top of the stack, filters the props down to those declared for that name and
 * renders the component. A name without an entry does not fail there: Navigator shows YOUR_ASSETS
 * and replaces the top of the stack with it, so deleting an entry quietly sends its visitors to
 * the wallet page. The page modules are imported directly, so loading this map loads them all, and
 * none of them can rely on the finished map while it is itself being loaded.
 */
import type { ComponentType } from 'react';
import { Unseen } from '~/components/atoms/Unseen';
import { MainPageTemplate } from '~/components/templates/MainPageTemplate';
import type { PageName, PageProps } from '~/store/navigator/pageProps';
import { translate } from '~/translations';
import { FiatPurchaseDetailsPageContainer } from '../buy/FiatPurchaseDetailsPage';
import { FiatPurchasePageContainer } from '../buy/FiatPurchasePageContainer';
import { PurchaseToSPageContainer } from '../buy/PurchaseToSPage';
import { WireTransferPageContainer } from '../buy/WireTransferPageContainer';
import { CardPageContainer } from '../card/CardPageContainer';
import { ContactDetailsPage } from '../contacts/ContactDetailsPage';
import { ContactSelection } from '../contacts/ContactSelection';
import { ContactsPage } from '../contacts/ContactsPage';
import { ZorvaCrowdPageContainer } from '../earn/CrowdPage';
import { DefiExchangePageContainer } from '../earn/DefiExchangePage';
import { OfferingTransactionPageContainer } from '../earn/OfferingTransactionPageContainer';
import { QirOverviewPageContainer } from '../earn/QirOverviewPage';
import { QuickQirPurchasePageContainer } from '../earn/QuickQirPurchasePage';
import { StakeQirPage } from '../earn/StakeQirPage';
import { GenericError } from '../errors/GenericError';
import { InsufficientEthBalance } from '../errors/InsufficientEthBalance';
import { RootedDevice } from '../errors/RootedDevice';
import { StorageError } from '../errors/StorageError';
import { ExchangeFeesInfoPage } from '../exchange/ExchangeFeesInfoPage';
import { ExchangeMainPageContainer } from '../exchange/ExchangeMain';
import { ExchangePage } from '../exchange/ExchangePage';
import { ExchangePairPage } from '../exchange/ExchangePairPage';
import { ExchangeSelectionPage } from '../exchange/ExchangeSelectionPage';
import { NewOrderPage } from '../exchange/NewOrderPage';
import { OrderDetailPageContainer } from '../exchange/OrderDetailPage';
import { GlobalHistory } from '../history/GlobalHistory';
import { TransactionDetailsContainer } from '../history/TransactionDetailsContainer';
import { BackupPromptPage } from '../onboarding/BackupPromptPage';
import { CreateNewWalletPage } from '../onboarding/CreateNewWalletPage';
import { CreateOrRestore } from '../onboarding/CreateOrRestore';
import { NoBackupModal } from '../onboarding/NoBackupModal';
import { RestoreComplete } from '../onboarding/RestoreComplete';
import { RestorePassword } from '../onboarding/RestorePassword';
import { RestorePhrase } from '../onboarding/RestorePhrase';
import { ShowBackupPage } from '../onboarding/ShowBackupPage';
import { TermsAndConditionsPageContainer } from '../onboarding/TermsAndConditionsPage';
import { UnlockWallet } from '../onboarding/UnlockWallet';
import { VerifyBackup } from '../onboarding/VerifyBackup';
import { VerifyBackupComplete } from '../onboarding/VerifyBackupComplete';
import { RCUserNotVerified, RCUserVerified } from '../send/authorizationPages';
import { EditAddress } from '../send/EditAddress';
import { InvalidAddressError } from '../send/InvalidAddressError';
import { RawReviewTransactionContainer } from '../send/RawReviewTransactionContainer';
import { ReviewTransactionContainer } from '../send/ReviewTransactionContainer';
import { SendPageContainer } from '../send/SendPageContainer';
import { TransactionComplete } from '../send/TransactionComplete';
import { TransactionFail } from '../send/TransactionFail';
import { ChangePassword } from '../settings/ChangePassword';
import { ChangePasswordComplete } from '../settings/ChangePasswordComplete';
import { LanguagePage } from '../settings/LanguagePage';
import { MorePageContainer } from '../settings/MorePageContainer';
import { ReferenceCurrency } from '../settings/ReferenceCurrency';
import { ResetApplicationConfirm } from '../settings/ResetApplicationConfirm';
import { SendUsAReport } from '../settings/SendUsAReport';
import { SendUsAReportComplete } from '../settings/SendUsAReportComplete';
import { SendUsAReportFail } from '../settings/SendUsAReportFail';
import { TokvaneSettings } from '../settings/TokvaneSettings';
import { TurnOnFingerprintInfo } from '../settings/TurnOnFingerprintInfo';
import { TokenSwapPageContainer } from '../swap/TokenSwapPageContainer';
import { ActivateTradingWalletContainer } from '../tradingWallet/ActivateTradingWallet';
import { ActivationPending } from '../tradingWallet/ActivationPending';
import { DepositContainer } from '../tradingWallet/Deposit';
import { InsufficientFund } from '../tradingWallet/InsufficientFund';
import { TradingWalletRequired } from '../tradingWallet/TradingWalletRequired';
import { WithdrawFundsContainer } from '../tradingWallet/WithdrawFunds';
import { AssetDetailsPageContainer } from '../wallet/AssetDetailsPageContainer';
import { AssetInfo } from '../wallet/AssetInfo';
import { EditableTokenDetails } from '../wallet/EditableTokenDetails';
import { ForceEnrollToken } from '../wallet/ForceEnrollToken';
import { HiddenAssetsPage } from '../wallet/HiddenAssetsPage';
import { ReceivePage } from '../wallet/ReceivePage';
import { YourAssetsPage } from '../wallet/YourAssetsPage';
import { AjaxWebPage } from '../web/AjaxWebPage';
import { InAppWebPage } from '../web/InAppWebPage';

/** Remote content may name these, and nothing in the application does: they have no page. */
type NameWithoutPage =
  | 'ICO_CAMPAIGN_AGREEMENT'
  | 'ICO_LIST'
  | 'ICO_PARTECIPATE'
  | 'KYC_TIER_THREE_MODAL'
  | 'KYC_USER_VERIFICATION_ERROR'
  | 'NEW_ORDER_COMPLETE'
  | 'NEW_ORDER_ERROR'
  | 'RESET_NONCE_COMPLETE'
  | 'RESET_NONCE_CONFIRM'
  | 'RESTORE'
  | 'TRADING_WALLET';

/**
 * The names are computed from PageName, which makes the compiler keep the map complete. A new page
 * name needs either an entry in the map or a place in NameWithoutPage, or the map no longer
 * compiles; a name that has both is refused as well, since the object literal may not hold an
 * unknown key. Exclude ignores names that PageName lacks, so a leftover in NameWithoutPage raises
 * no error when its page name is removed. At run time Navigator asks the map itself whether a name
 * such as RESTORE has a page, and falls back when it has none.
 */
export type PagesMap = {
  /**
   * Each component must accept the props declared for its own name, so one that requires a further
   * prop is refused here, under strict function types. This is the place where the two are
   * compared: Navigator casts what it finds to a plain ComponentType and spreads an untyped object
   * into it. A page that needs a new prop therefore gets it in pageProps first, because Navigator
   * also drops each prop whose name is not declared there. Whatever else a page needs has to come
   * from the store or from hooks, as with the containers.
   */
  readonly [Name in Exclude<PageName, NameWithoutPage>]: ComponentType<PageProps<Name>>;
};

/** Every page by its name. */
export const pagesMap: PagesMap = {
  ACTIVATE_TRADING_WALLET: ActivateTradingWalletContainer,
  ACTIVATION_PENDING: ActivationPending,
  AJAX_WEB_PAGE: AjaxWebPage,
  ASSET_DETAILS: AssetDetailsPageContainer,
  ASSET_INFO: AssetInfo,
  BACKUP_PROMPT: BackupPromptPage,
  CONTACTS: ContactsPage,
  CONTACT_DETAIL: ContactDetailsPage,
  CONTACT_SELECTION: ContactSelection,
  CREATE_OR_RESTORE: CreateOrRestore,
  CREATE_TRANSACTION: SendPageContainer,
  CREATE_WALLET: CreateNewWalletPage,
  EDITABLE_TOKENS_DETAILS: EditableTokenDetails,
  EDIT_ADDRESS: EditAddress,
  FIAT_PURCHASE: FiatPurchasePageContainer,
  FIAT_PURCHASE_DETAILS_PAGE: FiatPurchaseDetailsPageContainer,
  FORCE_ENROLL_TOKEN: ForceEnrollToken,
  GENERIC_ERROR: GenericError,
  GLOBAL_HISTORY: GlobalHistory,
  HIDDEN_ASSETS: HiddenAssetsPage,
  INSUFFICIENT_ETH_BALANCE: InsufficientEthBalance,
  INSUFFICIENT_FUND: InsufficientFund,
  INVALID_ADDRESS_ERROR: InvalidAddressError,
  IN_APP_WEB_PAGE: InAppWebPage,
  /** Shows nothing, under the splash screen, until the boot knows the first page. */
  LANDING: () => <div />,
  NO_BACKUP: NoBackupModal,
  PURCHASE_TOS: PurchaseToSPageContainer,
  RAW_TRANSACTION_REVIEW: RawReviewTransactionContainer,
  RC_USER_NOT_VERIFIED: RCUserNotVerified,
  RC_USER_VERIFIED: RCUserVerified,
  RESTORE_COMPLETE: RestoreComplete,
  RESTORE_PASSWORD: RestorePassword,
  RESTORE_PHRASE: RestorePhrase,
  RECEIVE: ReceivePage,
  ROOTED_DEVICE: RootedDevice,
  SHOW_BACKUP: ShowBackupPage,
  STORAGE_ERROR: StorageError,
  TRADING_WALLET_REQUIRED: TradingWalletRequired,
  TRANSACTION_COMPLETE: TransactionComplete,
  TRANSACTION_DETAILS: TransactionDetailsContainer,
  TRANSACTION_FAIL: TransactionFail,
  TRANSACTION_REVIEW: ReviewTransactionContainer,
  TERMS: TermsAndConditionsPageContainer,
  UNLOCK_WALLET: UnlockWallet,
  VERIFY_BACKUP: VerifyBackup,
  VERIFY_BACKUP_COMPLETE: VerifyBackupComplete,
  YOUR_ASSETS: YourAssetsPage,
  DEPOSIT: DepositContainer,
  WITHDRAW_FUNDS: WithdrawFundsContainer,
  // Adds isOwnPage to the props that come from the stack. They are spread after it, so a declared
  // prop of the same name would win. The wrapper is created once with the map and keeps its
  // identity; written inside a render, it would be a new component type each time, and React would
  // mount the page anew and lose its state.
  EXCHANGE: (props) => <ExchangePage isOwnPage {...props} />,
  EXCHANGE_FEES_INFO: ExchangeFeesInfoPage,
  EXCHANGE_MAIN: ExchangeMainPageContainer,
  EXCHANGE_PAIR: ExchangePairPage,
  // Puts the template and a heading around ExchangeSelectionPage, which is drawn without props:
  // anything sent along with this name goes no further than this wrapper. The translate call sits
  // inside the function and so runs at each drawing. Moved out to the level of the module, it
  // would run once while the map is loaded, and the heading would keep the language of that
  // moment.
  EXCHANGE_SELECTION: () => (
    <MainPageTemplate>
      <Unseen as="h1">{translate('exchange_tabbar.exchange')}</Unseen>
      <ExchangeSelectionPage />
    </MainPageTemplate>
  ),
  NEW_ORDER: NewOrderPage,
  ORDER_DETAIL_PAGE: OrderDetailPageContainer,
  CARD: CardPageContainer,
  CHANGE_PASSWORD: ChangePassword,
  CHANGE_PASSWORD_COMPLETE: ChangePasswordComplete,
  LANGUAGE: LanguagePage,
  PREFERENCES: MorePageContainer,
  REFERENCE_CURRENCY: ReferenceCurrency,
  RESET_APPLICATION_CONFIRM: ResetApplicationConfirm,
  SEND_US_A_REPORT: SendUsAReport,
  SEND_US_A_REPORT_COMPLETE: SendUsAReportComplete,
  SEND_US_A_REPORT_FAIL: SendUsAReportFail,
  TOKVANE_SETTINGS: TokvaneSettings,
  TURN_ON_FINGERPRINT_INFO: TurnOnFingerprintInfo,
  CROWD: ZorvaCrowdPageContainer,
  DEFI_EXCHANGE: DefiExchangePageContainer,
  OFFERING_TRANSACTION: OfferingTransactionPageContainer,
  QIR_OVERVIEW_PAGE: QirOverviewPageContainer,
  QUICK_QIR_PURCHASE: QuickQirPurchasePageContainer,
  STAKE_QIR_PAGE: StakeQirPage,
  TOKEN_SWAP: TokenSwapPageContainer,
  WIRE_TRANSFER: WireTransferPageContainer,
};
