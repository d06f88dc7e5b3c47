import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { getAdapters } from '~/wallet/adapters';
import { getAssetsRequest } from '../../assets/actions';
import { resetPageStack } from '../../navigator/actions';
import { addBalances } from '../../personalBalances/actions';
import { takeLatest } from '../../shared/supervisor';
import { genericError } from '../actions';
import { underLoading } from '../underLoading';
import { save, saveError, validate } from './actions';
import { addressFieldValue, isValid } from './selectors';

/** Puts a token into the wallet by its address. */
export default function* forceEnrollToken(): SagaGenerator<void> {
  yield* takeLatest(save.type, () => underLoading(onSave));
}

/** The page empties its form as soon as it has asked for this: the address is read before anything is waited for. */
function* onSave(): SagaGenerator<void> {
  try {
    yield* put(validate());
    if (!(yield* select(isValid))) return;
    const address = (yield* select(addressFieldValue))!;
    const token = yield* call(getAdapters(ETHEREUM).getAsset, address);
    if (!token) {
      yield* put(saveError());
      return;
    }
    yield* put(addBalances(0, ETHEREUM, [address]));
    yield* put(getAssetsRequest());
    yield* put(resetPageStack([{ name: 'YOUR_ASSETS', key: 'YourAssets' }]));
  } catch (error) {
    console.error('The token was not added', error);
    yield* put(genericError());
  }
}
