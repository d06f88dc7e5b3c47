/*
 * Ties the reducer of each slice to the key it lives under and combines them into the root reducer
 * of the store. A slice module exports its reducer as default and its key as STATE_KEY, and the
 * table below uses that key as a computed property. For remoteConfig the key is 'remoteConfig', so
 * its reducer answers for the state.remoteConfig that its selectors read. A new slice needs an
 * import and an entry in the table, and the type of the state follows from there. Keys must
 * differ, since a later entry of an object literal replaces an earlier one with the same key.
 */
import addressBook, { STATE_KEY as ADDRESS_BOOK } from './addressBook/reducer';
import ads, { STATE_KEY as ADS } from './ads/reducer';
import assets, { STATE_KEY as ASSETS } from './assets/reducer';
import assetsConfiguration, { STATE_KEY as ASSETS_CONFIGURATION } from './assetsConfiguration/reducer';
import cards, { STATE_KEY as CARDS } from './cards/reducer';
import dataCollection, { STATE_KEY as DATA_COLLECTION } from './dataCollection/reducer';
import defiExchange, { STATE_KEY as DEFI_EXCHANGE } from './defiExchange/reducer';
import device, { STATE_KEY as DEVICE } from './device/reducer';
import storeExchange, { STATE_KEY as STORE_EXCHANGE } from './exchange/reducer';
import fiatPurchase, { STATE_KEY as FIAT_PURCHASE } from './fiatPurchase/reducer';
import form, { STATE_KEY as FORM } from './form/reducer';
import history, { STATE_KEY as HISTORY } from './history/reducer';
import historyBtc, { STATE_KEY as HISTORY_BTC } from './historyBtc/reducer';
import historyTokens, { STATE_KEY as HISTORY_TOKENS } from './historyTokens/reducer';
import kyc, { STATE_KEY as KYC } from './kyc/reducer';
import loans, { STATE_KEY as LOANS } from './loans/reducer';
import navigator, { STATE_KEY as NAVIGATOR } from './navigator/reducer';
import notifications, { STATE_KEY as NOTIFICATIONS } from './notifications/reducer';
import offerings, { STATE_KEY as OFFERINGS } from './offerings/reducer';
import outbox, { STATE_KEY as OUTBOX } from './outbox/reducer';
import personalBalances, { STATE_KEY as PERSONAL_BALANCES } from './personalBalances/reducer';
import preferences, { STATE_KEY as PREFERENCES } from './preferences/reducer';
import ptokens, { STATE_KEY as PTOKENS } from './ptokens/reducer';
import remoteConfig, { STATE_KEY as REMOTE_CONFIG } from './remoteConfig/reducer';
import { combine } from './shared/combine';
import staking, { STATE_KEY as STAKING } from './staking/reducer';
import support, { STATE_KEY as SUPPORT } from './support/reducer';
import termsOfService, { STATE_KEY as TERMS_OF_SERVICE } from './termsOfService/reducer';
import thunk, { STATE_KEY as THUNK } from './thunk/reducer';
import tokenSwap, { STATE_KEY as TOKEN_SWAP } from './tokenSwap/reducer';
import tradingBalances, { STATE_KEY as TRADING_BALANCES } from './tradingBalances/reducer';
import tradingWallets, { STATE_KEY as TRADING_WALLETS } from './tradingWallets/reducer';
import ui, { STATE_KEY as UI } from './ui/reducer';
import user, { STATE_KEY as USER } from './user/reducer';
import userSpecificTiers, { STATE_KEY as USER_SPECIFIC_TIERS } from './userSpecificTiers/reducer';
import vault, { STATE_KEY as VAULT } from './vault/reducer';
import wallets, { STATE_KEY as WALLETS } from './wallets/reducer';

/** Every slice of the state, in the order of the stored snapshot. */
export const reducers = {
  [FORM]: form,
  [THUNK]: thunk,
  [HISTORY_TOKENS]: historyTokens,
  [HISTORY]: history,
  [SUPPORT]: support,
  [UI]: ui,
  [KYC]: kyc,
  [ADDRESS_BOOK]: addressBook,
  [ADS]: ads,
  [ASSETS]: assets,
  [ASSETS_CONFIGURATION]: assetsConfiguration,
  [CARDS]: cards,
  [DATA_COLLECTION]: dataCollection,
  [DEFI_EXCHANGE]: defiExchange,
  [DEVICE]: device,
  [STORE_EXCHANGE]: storeExchange,
  [FIAT_PURCHASE]: fiatPurchase,
  [HISTORY_BTC]: historyBtc,
  [LOANS]: loans,
  [NAVIGATOR]: navigator,
  [NOTIFICATIONS]: notifications,
  [OFFERINGS]: offerings,
  [OUTBOX]: outbox,
  [PERSONAL_BALANCES]: personalBalances,
  [PREFERENCES]: preferences,
  [PTOKENS]: ptokens,
  [REMOTE_CONFIG]: remoteConfig,
  [STAKING]: staking,
  [TERMS_OF_SERVICE]: termsOfService,
  [TOKEN_SWAP]: tokenSwap,
  [TRADING_BALANCES]: tradingBalances,
  [TRADING_WALLETS]: tradingWallets,
  [USER]: user,
  [USER_SPECIFIC_TIERS]: userSpecificTiers,
  [VAULT]: vault,
  [WALLETS]: wallets,
};

/**
 * Runs while the module loads, so the slices have to be loaded before it. A slice module that
 * imported a value from here would close a cycle and might find it not yet initialised; importing
 * only the type is harmless, as it leaves nothing at run time.
 */
const root = combine(reducers);
/**
 * Derived from the root reducer, so it cannot drift from the table. The selectors of ptokens and
 * remoteConfig ask for less, an object that may hold their own slice, which lets them be called
 * with a partial state.
 */
export type RootState = ReturnType<typeof root>;
export default root;
