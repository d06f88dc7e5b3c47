/*
 * Fills the device slice from the phone. One saga asks once for the biometric sensor, the other
 * passes on every connection state it takes, for as long as it runs.
 */
import { buffers, eventChannel } from 'redux-saga';
import { call, put, type SagaGenerator, take } from 'typed-redux-saga';
import { FingerprintService } from '~/native/biometrics';
import { followConnection } from '~/native/network';
import { start } from '../shared/supervisor';
import { setBiometricInfo, setOnlineStatus } from './actions';

export default function* device(): SagaGenerator<void> {
  yield* start([biometricInfoWorkflow, networkConnectivityWorkflow]);
}

/** Asks once. Without a phone the service never answers, and the slice keeps saying that there is none. */
export function* biometricInfoWorkflow(): SagaGenerator<void> {
  const adapter = yield* call(() => FingerprintService);
  const available = yield* call(adapter.isAvailable);
  const type = yield* call(adapter.biometricsType);
  yield* put(setBiometricInfo(available, type));
}

export function* networkConnectivityWorkflow(): SagaGenerator<never> {
  // Holds only the newest state: if offline and online both arrive before the next take, offline
  // is dropped and the slice goes straight to online.
  const channel = eventChannel<boolean>(followConnection, buffers.sliding(1));
  try {
    while (true) yield* put(setOnlineStatus(yield* take(channel)));
  } finally {
    channel.close();
  }
}
