/*
 * Stores the token that the user has edited, then makes the list of assets the only page on the
 * stack. The update is dispatched first, so the list opens after it.
 */
import { put, type SagaGenerator } from 'typed-redux-saga';
import { updateAsset } from '../../assets/actions';
import { resetPageStack } from '../../navigator/actions';
import { takeLatest } from '../../shared/supervisor';
import { SAVE, type save } from './actions';

export default function* editableTokenDetails(): SagaGenerator<void> {
  yield* takeLatest(SAVE, onSave);
}

function* onSave({ payload }: ReturnType<typeof save>): SagaGenerator<void> {
  yield* put(updateAsset(payload.token));
  yield* put(resetPageStack([{ name: 'YOUR_ASSETS', key: 'YourAssets' }]));
}
