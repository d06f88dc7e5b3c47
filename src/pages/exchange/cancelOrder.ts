/*
 * Runs the cancel request under the loader and then tells the user the outcome: a snackbar when
 * the request went through, a dialog when something on the way threw. The failure is swallowed
 * once the dialog is shown, so a caller cannot learn from the returned promise whether the order
 * was cancelled.
 */
import { cancelOrderRequest } from '~/store/exchange/actions';
import { popPage } from '~/store/navigator/actions';
import { addSnackbar, showDialog } from '~/store/notifications/actions';
import { underLoader } from '~/store/notifications/outcomes';
import type { Dispatch } from '~/store/shared/requests';
import { translate } from '~/translations';

type Cancellation = {
  readonly orderId: string;
  readonly password: string;
  readonly personalWalletAddress: string;
  /** The page shows the order alone, and goes with it. */
  readonly leavesPage?: boolean;
};

/** Takes an order back, and tells what came of it. */
export async function cancelOrder(
  dispatch: Dispatch,
  { orderId, password, personalWalletAddress, leavesPage = false }: Cancellation,
): Promise<void> {
  try {
    await underLoader(dispatch, async () => {
      await dispatch(cancelOrderRequest(orderId, password, personalWalletAddress));
      // Reached only when the request has been fulfilled, so after a failure the page of the order
      // stays in place beneath the dialog.
      if (leavesPage) dispatch(popPage());
    });
    dispatch(addSnackbar(translate('exchange.cancel_order.snackbar_text')));
  } catch {
    dispatch(
      showDialog({
        variant: 'danger',
        title: translate('exchange.cancel_order.error_title'),
        text: translate('exchange.cancel_order.error_message'),
        primaryButton: { text: translate('shared.ok') },
      }),
    );
  }
}
