/*
 * Reads the instance id, the app version and the device data from the store once the app is ready,
 * and passes them to crash reports, the recorder and analytics.
 */
import { type SagaGenerator, select } from 'typed-redux-saga';
import { analytics } from '~/api/analytics';
import { crashReportUserConfig } from '~/api/crashReports';
import { APP_READY } from '../core/actions';
import { waitForRecorder } from '../dataCollection/waitForRecorder';
import { getDeviceInfo } from '../device/selectors';
import { takeLatest } from '../shared/supervisor';
import { getAppVersion, getInstanceId } from '../support/selectors';

export default function* thirdParty(): SagaGenerator<void> {
  yield* takeLatest(APP_READY, thirdPartiesSetup);
}

/** Tells the outside services which installation this is. */
function* thirdPartiesSetup(): SagaGenerator<void> {
  const id = yield* select(getInstanceId);
  const appVersion = yield* select(getAppVersion);
  const device = yield* select(getDeviceInfo);
  crashReportUserConfig({ id, appVersion });
  // Crash reports are set up before this wait, analytics only after it. There may be no recorder
  // at the end of it, hence the `?.` below.
  const recorder = yield* waitForRecorder({ interval: 1000 });
  recorder?.identify(id, { appVersion, environment: 'production', ...device });
  analytics.setUserId(id);
}
