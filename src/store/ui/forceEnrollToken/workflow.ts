/*
 * Takes the address from the form, asks the Ethereum adapter for its token and, if there is one,
 * adds it to the balances, requests the assets and shows their list. One save runs at a time, as a
 * newer one cancels the older.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import { getAdapters } from '~/wallet/adapters';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';
import { getAssetsRequest } from '../../assets/actions';
import { resetPageStack } from '../../navigator/actions';
import { showDialog } from '../../notifications/actions';
import { findFailureDialog } from '../../notifications/outcomes';
import { addBalances } from '../../personalBalances/actions';
import { inTime } from '../../shared/inTime';
import { takeLatest } from '../../shared/supervisor';
import { genericError } from '../actions';
import { underLoading } from '../underLoading';
import { cleanup, save, saveError, validate } from './actions';
import { addressFieldValue, isValid } from './selectors';

/** Puts a token into the wallet by its address. */
export default function* forceEnrollToken(): SagaGenerator<void> {
  yield* takeLatest(save.type, () => underLoading(onSave));
}

/** The form is empty afterwards, unless nobody could be asked: then the user may try again. */
function* onSave(): SagaGenerator<void> {
  try {
    // The reducer has handled this before `isValid` is read, so the answer concerns the current
    // text.
    yield* put(validate());
    const address = (yield* select(isValid)) && (yield* select(addressFieldValue));
    // An invalid form gives `false` here, and no lookup is made.
    const token = address && (yield* inTime(() => call(getAdapters(ETHEREUM).getAsset, address)));
    // Comes after the lookup, so that one that throws leaves the typed address in place.
    yield* put(cleanup());
    if (!address) return;
    if (!token) {
      // Must follow the cleanup, which would otherwise wipe this error too.
      yield* put(saveError());
      return;
    }
    yield* put(addBalances(0, ETHEREUM, [address]));
    yield* put(getAssetsRequest());
    yield* put(resetPageStack([{ name: 'YOUR_ASSETS', key: 'YourAssets' }]));
  } catch (error) {
    console.error('The token was not added', error);
    // Only a lost connection gets a dialog over the form; any other failure leads to the general
    // error page.
    const isUnreachable = messageOf(error) === CONNECTION_ERROR;
    yield* put(isUnreachable ? showDialog(findFailureDialog(error)) : genericError());
  }
}
