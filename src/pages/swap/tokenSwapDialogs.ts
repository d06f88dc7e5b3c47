/*
 * Builds the dialogs for a swap that failed, that the user's identity tier does not permit, or
 * that has been sent. Nothing is shown from here: createErrorProps returns bare dialog props, the
 * other two return what showDialog makes of theirs, and the caller has to pass it on. The dispatch
 * handed in is used only once a button is pressed.
 */
import { etherAsset } from '~/lib/asset';
import { getKycDialog } from '~/store/kyc/dialogs';
import { resetPageStack } from '~/store/navigator/actions';
import { closeDialog, type Dialog, showDialog } from '~/store/notifications/actions';
import { findFailureDialog } from '~/store/notifications/outcomes';
import type { Dispatch } from '~/store/shared/requests';
import { isUserBlocked } from '~/store/userSpecificTiers/tiers';
import { translate } from '~/translations';
import { INSUFFICIENT_GAS_FUNDS } from '~/wallet/errorCodes';

const { address, blockchain, symbol: ETHER_SYMBOL } = etherAsset;

/** Why a swap could not be simulated or sent. Whoever cannot know what went wrong has to `leave` the page. */
export const createErrorProps = (dispatch: Dispatch, error: unknown, leave: () => void): Dialog =>
  findFailureDialog(error, {
    [INSUFFICIENT_GAS_FUNDS]: {
      variant: 'info',
      title: translate('error_pages.insufficient_eth'),
      text: translate('error_pages.insufficient_eth_sub'),
      primaryButton: {
        text: translate('shared.add_funds_with_symbol', { symbol: ETHER_SYMBOL }),
        action: resetPageStack([
          { name: 'YOUR_ASSETS', props: { active: 0 } },
          { name: 'ASSET_DETAILS', props: { address, blockchain } },
        ]),
      },
      safeButton: { text: translate('shared.not_now') },
    },
    otherwise: {
      variant: 'danger',
      title: translate('error_pages.token_swap.title'),
      text: translate('error_pages.token_swap.text'),
      closeable: false,
      primaryButton: {
        text: translate('shared.ok'),
        // The dialog offers no other way to close it, so the handler does that itself, and does it
        // first: leave may do nothing once the swap page has gone, and the dialog must not depend
        // on it.
        action: () => {
          dispatch(closeDialog());
          leave();
        },
      },
    },
  });

type KycQuestion = {
  readonly isActionable: boolean;
  readonly pairSymbol: string;
  /**
   * Picks the dialog: a tier for which isUserBlocked holds gives the plain notice with the pair's
   * symbol, and isActionable then plays no part.
   */
  readonly minKycTier: number;
};

/** The pair asks for a higher identity tier, or is closed to this user. */
export const createKycDialog = ({ isActionable, pairSymbol, minKycTier }: KycQuestion) =>
  showDialog(
    isUserBlocked(minKycTier)
      ? {
          variant: 'info',
          title: translate('token_swap_page.user_blocked.title'),
          text: translate('token_swap_page.user_blocked.text', { symbol: pairSymbol }),
          safeButton: { text: translate('shared.close') },
        }
      : getKycDialog(isActionable, minKycTier, { from: 'token_swap_page' }),
  );

/** The swap has left. The one way on leads away, so that nobody sends it again. */
export const showSuccessDialog = (dispatch: Dispatch) =>
  showDialog({
    variant: 'success',
    title: translate('token_swap_page.success_dialog.title'),
    text: translate('token_swap_page.success_dialog.text'),
    closeable: false,
    primaryButton: {
      text: translate('shared.ok'),
      action: () => {
        dispatch(closeDialog());
        // The new stack holds these two pages alone, so going back from the history cannot reach
        // the swap page with its old amounts.
        dispatch(resetPageStack([{ name: 'YOUR_ASSETS', props: { active: 0 } }, { name: 'GLOBAL_HISTORY' }]));
      },
    },
  });
