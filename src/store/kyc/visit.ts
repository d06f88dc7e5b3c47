import { buffers, eventChannel } from 'redux-saga';
import { call, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { webView } from '~/native/identityPage';
import type { WebViewOptions } from '~/native/webView';
import { translate } from '~/translations';
import { isActive } from '../dataCollection/selectors';
import { resetPageStack } from '../navigator/actions';
import { addSnackbar, showDialog } from '../notifications/actions';
import { getLanguage } from '../preferences/selectors';
import type { Dispatch } from '../shared/requests';
import { report } from '../shared/supervisor';
import { getInstanceId } from '../support/selectors';
import { WALLET_REPLACED } from '../wallets/actions';
import { requireAddress } from '../wallets/requireAddress';
import { updateKycStatus, updateVerificationData } from './actions';
import { kycRequiredEmailConfirmationModal } from './dialogs';
import { getStatusId } from './selectors';

export function* onOpenKyc(dispatch: Dispatch): SagaGenerator<void> {
  const address = yield* requireAddress(ETHEREUM);
  if ((yield* select(getStatusId)) === 'pending_email_verification')
    yield* put(showDialog(kycRequiredEmailConfirmationModal(dispatch, address)));
  else yield* showKyc(environment.tokvaneKycUrl + address, address);
}

export function* onOpenUrlWithKyc(url: string): SagaGenerator<void> {
  const address = yield* requireAddress(ETHEREUM);
  yield* showKyc(addAddress(url, address), address);
}

/**
 * Puts the user's address behind that of a page. Remote buttons bring the user's language along, which stays last, and
 * behind a bare host the address would become part of the host's name.
 */
export function addAddress(url: string, address: string): string {
  const [, page = '', language = ''] = /^(.*?)([?&]lang=[^&#]*)?$/s.exec(url) ?? [];
  const isBareHost = /^[a-z]+:\/\/[^/?#]*$/i.test(page);
  return `${page}${isBareHost ? '/' : ''}${address}${language}`;
}

/** Shows a page of the identity service until it hands over a text to sign, or is closed, by another visit too. */
function* showKyc(url: string, address: string): SagaGenerator<void> {
  const analytics = { enabled: yield* select(isActive), instanceId: yield* select(getInstanceId) };
  const language = yield* select(getLanguage);
  try {
    const page = yield* call(openPage, url, { analytics, language });
    try {
      const { outcome } = yield* race({ outcome: take(page), replaced: take(WALLET_REPLACED) });
      if (outcome === 'closed') yield* put(updateKycStatus(address));
      else if (outcome) {
        yield* put(updateVerificationData(outcome.text));
        yield* put(resetPageStack([{ name: 'YOUR_ASSETS', props: { showUnlockSheet: true } }]));
      }
    } finally {
      page.close();
    }
  } catch (error) {
    report(error);
    yield* put(addSnackbar(translate('error_pages.something_went_wrong')));
  }
}

/** What happens on the page. Closing the channel closes the page. */
const openPage = (url: string, options: WebViewOptions) =>
  eventChannel<'closed' | { readonly text: string }>(
    (emit) => webView(url, { transaction: (text) => emit({ text }), closed: () => emit('closed') }, options),
    buffers.sliding(1),
  );
