/*
 * Builds the dialogs that offer an upgrade of the exchange or the logic, and recognises one that
 * is still open. Each factory takes the dispatch first and the addresses and pending flag second,
 * and returns a function that shows the dialog. Both end in one shared function, which takes the
 * texts by contract key and gives the main button either no action or the whole way from preparing
 * to sending. The workflow later asks whether the pending dialog is on the screen, to close it
 * when the upgrade is confirmed.
 */
import { environment } from '~/environment';
import type { TxParams } from '~/lib/txParams';
import { translate } from '~/translations';
import { createUpdateExchangeTransaction, createUpdateLogicTransaction } from '~/wallet/tradingWalletCalls';
import { popPage, pushPage } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import { type DialogButton, showDialog } from '../notifications/actions';
import { getDialog } from '../notifications/selectors';
import type { Dispatch } from '../shared/requests';
import { type ContractKey, updateTradingWalletRequest } from './actions';
import { makeExecuteTransaction } from './executeTransaction';

// The dialogs that ask the user to move the trading wallet to the newest contracts. They tell how things stood when they
// were made.

/** Offers the newest exchange, and leads back to the markets. */
export const exchangeUpdateFactory =
  (dispatch: Dispatch) =>
  (
    personalWalletAddress: string | undefined,
    tradingWalletAddress: string | undefined,
    exchangeAddress: string | undefined,
    exchangeUpdatePending: boolean,
  ) =>
  (): void =>
    offerUpdate(dispatch, 'exchange', exchangeUpdatePending, {
      transaction: createUpdateExchangeTransaction(
        personalWalletAddress ?? '',
        tradingWalletAddress ?? '',
        exchangeAddress ?? '',
      ),
      pendingText: translate('exchange.trading_wallet_exchange_update.dialog_pending_transaction'),
      infoPage: environment.exchangeUpdateInfoPage,
      landingPageStack: [{ name: 'EXCHANGE' }],
    });

/** Offers the newest logic, and leads back to the trading wallet. */
export const makeShowUpdateLogic =
  (dispatch: Dispatch) =>
  (
    personalWalletAddress: string | undefined,
    tradingWalletAddress: string | undefined,
    version: number | undefined,
    updatePending: boolean,
  ) =>
  (): void =>
    offerUpdate(dispatch, 'logic', updatePending, {
      transaction: createUpdateLogicTransaction(
        personalWalletAddress ?? '',
        tradingWalletAddress ?? '',
        version,
      ),
      pendingText: translate('shared.pending_transaction'),
      infoPage: environment.tradingWalletUpdateInfoPage,
      landingPageStack: [{ name: 'EXCHANGE_MAIN', props: { active: 1 } }],
    });

/** The dialog on the screen says that this upgrade is under way. */
export const isPendingUpdateShowing =
  (key: ContractKey) =>
  (state: Parameters<typeof getDialog>[0]): boolean => {
    const { text, primaryButton } = getDialog(state);
    // A dialog without a main button, or with one that can be pressed, is not about a pending
    // upgrade.
    const isPending = primaryButton?.disabled ?? false;
    // The dialog carries no key, so its translated text tells which contract it is about. It must
    // be the text that `offerUpdate` shows: if one of the two changed alone, the dialog would stay
    // open after the upgrade.
    return isPending && text === translate(`exchange.trading_wallet_${key}_update.dialog_message`);
  };

/**
 * What differs between the two upgrades, apart from the texts that follow from the key.
 */
type Update = {
  /**
   * The target is required here, because the call is prepared for it and the review page shows it.
   */
  readonly transaction: TxParams & { readonly to: string };
  readonly pendingText: string;
  readonly infoPage: string;
  /**
   * Used after a successful sending, not when the dialog is closed.
   */
  readonly landingPageStack: readonly Page[];
};

/**
 * The flag is read once, when the dialog is shown. A dialog that is open does not change when the
 * upgrade starts or ends.
 */
function offerUpdate(
  dispatch: Dispatch,
  key: ContractKey,
  isPending: boolean,
  { transaction, pendingText, infoPage, landingPageStack }: Update,
): void {
  // For 'logic' this is 'exchange.trading_wallet_logic_update'. `as const` keeps the literal type,
  // where a plain string would lose which keys are possible.
  const texts = `exchange.trading_wallet_${key}_update` as const;
  // While an upgrade is under way the button is disabled and has no action, so that no second one
  // can be started from here. Otherwise it prepares the call, has it reviewed and sends it with
  // the password.
  const primaryButton: DialogButton = isPending
    ? { text: pendingText, disabled: true }
    : {
        text: translate(`${texts}.dialog_primary_button`),
        action: makeExecuteTransaction({
          dispatch,
          transaction,
          transactionThunkRequestAction: updateTradingWalletRequest(key),
          recipient: translate(`${texts}.recipient`),
          landingPageStack,
        }),
      };
  // Handed to the information page as a prop, so that closing it takes just that page off the
  // stack.
  const onClose = () => dispatch(popPage());
  dispatch(
    showDialog({
      variant: 'info',
      icon: 'cached',
      iconProps: { rotating: isPending, color: 'primary' },
      title: translate(`${texts}.dialog_title`),
      text: translate(`${texts}.dialog_message`),
      primaryButton,
      safeButton: {
        text: translate('shared.learn_more'),
        action: pushPage({ name: 'EXCHANGE_FEES_INFO', props: { url: infoPage, onClose } }),
      },
    }),
  );
}
