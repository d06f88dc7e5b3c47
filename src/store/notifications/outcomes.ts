import { messageOf } from '~/lib/namedError';
import { translate } from '~/translations';
import { ARRIVED_ALREADY, CONNECTION_ERROR, INSUFFICIENT_FUNDS, WRONG_PASSWORD } from '~/wallet/errorCodes';
import { resetPageStack } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import type { Dispatch } from '../shared/requests';
import { closeDialog, type Dialog, showDialog, startLoader, stopLoader } from './actions';

/**
 * Covers the page while a request is under way, and gives what comes of it. The loader goes before the caller tells the
 * outcome; what has to happen under it is part of the work.
 *
 * @example
 * const { transaction } = await underLoader(dispatch, () => dispatch(prepareTransaction(asset, to, amount)));
 */
export async function underLoader<Result>(dispatch: Dispatch, work: () => Promise<Result>): Promise<Result> {
  dispatch(startLoader());
  try {
    return await work();
  } finally {
    dispatch(stopLoader());
  }
}

type Buttons = Pick<Dialog, 'primaryButton' | 'secondaryButton' | 'safeButton'>;
/** The dialogs of a flow that differ from the usual ones, by the error's message. */
type Dialogs = Readonly<Record<string, Dialog>> & { readonly otherwise?: Dialog };

/** Tells the user why a request failed: each flow may have its own dialog for a code, and for all others. */
export function showFailure(dispatch: Dispatch, rejection: unknown, dialogs: Dialogs = {}): void {
  dispatch(showDialog(findFailureDialog(rejection, dialogs)));
}

export function findFailureDialog(rejection: unknown, dialogs: Dialogs = {}): Dialog {
  const code = codeOf(rejection);
  if (code && Object.hasOwn(dialogs, code)) return dialogs[code]!;
  if (code === INSUFFICIENT_FUNDS) return insufficientFundsDialog();
  if (code === WRONG_PASSWORD) return wrongPasswordDialog();
  if (code === CONNECTION_ERROR) return networkErrorDialog();
  if (code === ARRIVED_ALREADY) return arrivedAlreadyDialog();
  return dialogs.otherwise ?? somethingWentWrongDialog();
}

/** Requests fail with an error, with its text, or with a record that holds either. */
function codeOf(rejection: unknown): string | undefined {
  const error = (rejection as { error?: unknown } | undefined)?.error ?? rejection;
  const code = typeof error === 'string' ? error : messageOf(error);
  // What the vault says when the password is empty.
  return code === 'No Password' ? WRONG_PASSWORD : code;
}

const OK = 'shared.ok';

/** A transaction has left. The one way on leads to other pages, so that nobody sends it again. */
export const transactionSentDialog = (dispatch: Dispatch, pages: readonly Page[]): Dialog => ({
  variant: 'success',
  title: translate('transaction_complete.title'),
  text: translate('transaction_complete.message'),
  closeable: false,
  primaryButton: {
    text: translate(OK),
    action: () => {
      dispatch(resetPageStack(pages));
      dispatch(closeDialog());
    },
  },
});

/** Too little Ether for the amount or the fees. */
export const insufficientFundsDialog = (
  buttons: Buttons = { primaryButton: { text: translate(OK) } },
): Dialog => ({
  variant: 'danger',
  title: translate('exchange.insufficient_fund.title'),
  text: translate('exchange.insufficient_fund.text'),
  ...buttons,
});

export const wrongPasswordDialog = (
  buttons: Buttons = { primaryButton: { text: translate(OK) } },
): Dialog => ({
  variant: 'danger',
  title: translate('wrong_password_dialog.title'),
  text: translate('wrong_password_dialog.text'),
  ...buttons,
});

/** The payment that seemed to fail before is the one that the user wants. */
export const arrivedAlreadyDialog = (): Dialog => ({
  variant: 'success',
  title: translate('transaction_complete.title'),
  text: translate('shared.arrived_already'),
  primaryButton: { text: translate(OK) },
});

/** Nobody answers. */
const networkErrorDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('send.modals.connection_error.title'),
  text: translate('send.modals.connection_error.message_part_one'),
  primaryButton: { text: translate(OK) },
});

export const somethingWentWrongDialog = (): Dialog => ({
  variant: 'danger',
  title: translate('error_pages.something_went_wrong'),
  text: translate('error_pages.generic_error.sorry_try_again'),
  primaryButton: { text: translate(OK) },
});
