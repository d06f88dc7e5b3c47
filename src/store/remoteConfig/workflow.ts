import { put, type SagaGenerator, select } from 'typed-redux-saga';
import type { DocumentSnapshot } from '~/api/hosted/face';
import { environment } from '~/environment';
import { isEqual } from '~/lib/equality';
import { lookUp } from '~/lib/ownKey';
import { APP_READY } from '../core/actions';
import { handleSnapshots } from '../shared/follow';
import type { Services } from '../shared/services';
import { takeLatest } from '../shared/supervisor';
import { remoteConfigUpdateFailure, remoteConfigUpdateSuccess, updateConfig } from './actions';
import type { RemoteConfigState, STATE_KEY } from './reducer';
import { listsContracts, type SignedEntry } from './settings';
import { isSigned } from './signed';

/** Follows the document by which the maker steers the application, and takes from it what the maker has signed. */
export default function* remoteConfig({ hostedBackend }: Services): SagaGenerator<void> {
  yield* takeLatest(APP_READY, function* () {
    try {
      yield* handleSnapshots(hostedBackend.document('settings/2'), updateRemoteConfig);
    } catch (error) {
      console.error(error);
      yield* put(remoteConfigUpdateFailure(error));
    }
  });
}

/** Each value is taken or refused on its own; the last one accepted stays in place of a refused one. */
function* updateRemoteConfig(snapshot: DocumentSnapshot): SagaGenerator<void> {
  const document = snapshot.data();
  if (!document) return;
  const errors: unknown[] = [];
  for (const { key, signatureKey } of environment.remoteConfigOpts.keys) {
    try {
      yield* handleSingleConfig(key, document[key] as SignedEntry | undefined, signatureKey);
    } catch (error) {
      console.error(error);
      errors.push(error);
    }
  }
  yield* put(errors.length > 0 ? remoteConfigUpdateFailure(errors[0]) : remoteConfigUpdateSuccess());
}

function* handleSingleConfig(
  key: string,
  value: SignedEntry | undefined,
  signatureKey: string,
): SagaGenerator<void> {
  if (!value) {
    console.error(`Missing key in remote config: ${key}`);
    return;
  }
  // Most documents repeat what was accepted long ago, and a phone takes its time over a signature.
  const accepted = yield* select((state: Store) => lookUp(state.remoteConfig, key));
  const isGenuine = isEqual(value, accepted) || isSigned(value, signatureKey);
  // Whoever changes a record could put back an older entry, which lets every contract take money.
  const isOlder = key === 'assets' && listsContracts(accepted) && !listsContracts(value);
  if (isGenuine && !isOlder) yield* put(updateConfig({ [key]: value }));
  else console.error(`Wrong signature for key in remote config: ${key}`);
}

type Store = { readonly [STATE_KEY]: RemoteConfigState };
