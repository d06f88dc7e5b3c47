/*
 * Opens the hosted document that a link names and turns it into pages or a dialog. The fetch and
 * the wait for the application run side by side, and the document is read once both are done. What
 * fails after the check of the id is logged here and not thrown.
 */
import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { getKycDialog } from '../kyc/dialogs';
import { getLandingPage, getTier, isKycActionable } from '../kyc/selectors';
import { resetPageStack } from '../navigator/actions';
import { showDialog, startLoader, stopLoader } from '../notifications/actions';
import { getLanguage } from '../preferences/selectors';
import { createDialog } from '../remoteContent/actionStrings';
import { type DeepLinkDocument, readDeepLinkDocument } from '../remoteContent/gate';

import type { Services } from '../shared/services';
import { getAddress } from '../wallets/selectors';
import { waitForAppInit } from './arrival';

/** Shows the pages or the dialog that a hosted document describes. */
export function* handleDeepLink(
  [id = '']: readonly string[],
  { hostedBackend, dispatch }: Services,
): SagaGenerator<void> {
  // A longer path would lead to a document of another collection.
  if (id === '' || id.includes('/')) throw new Error(`"${id}" is no id of a deeplink`);
  // Turns true only when this saga is about to start the loader. A fetch that fails during the
  // wait must not stop a loader that belongs to something else.
  let showsLoader = false;
  try {
    const { snapshot } = yield* all({
      snapshot: call(() => hostedBackend.document(`deeplinks/${id}`).get()),
      ready: call(function* () {
        yield* waitForAppInit();
        // From here on the linked page would take the place of what the user begins.
        showsLoader = true;
        yield* put(startLoader());
      }),
    });
    const document = readDeepLinkDocument(snapshot.data());
    if (!document) throw new Error('There is nothing to show');
    yield* put(stopLoader());
    yield* show(document, dispatch);
  } catch (error) {
    console.error(`Unable to open ${id} deeplink`, error);
    if (showsLoader) yield* put(stopLoader());
  }
}

function* show(
  { requiredTier = 0, pageStack, modal }: DeepLinkDocument,
  dispatch: Services['dispatch'],
): SagaGenerator<void> {
  // The tier is checked first: a document that requires tier 2 gives a user of tier 1 the
  // verification dialog, even if it has pages. After that pages win over a modal, and a document
  // with neither shows nothing.
  if ((yield* select(getTier)) < requiredTier) {
    yield* put(showDialog(getKycDialog(yield* select(isKycActionable), requiredTier)));
  } else if (pageStack) {
    yield* put(resetPageStack(pageStack));
  } else if (modal) {
    const context = {
      language: yield* select(getLanguage),
      personalWalletAddress: yield* select(getAddress(ETHEREUM)),
      kycUrl: yield* select(getLandingPage),
    };
    yield* put(showDialog(createDialog(context, modal, { dispatch })));
  }
}
