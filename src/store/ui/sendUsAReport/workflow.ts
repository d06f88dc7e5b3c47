/*
 * Sends a report to the support when the form's send action comes. The form is checked first, and
 * an invalid one stops the work before the loader shows. The report then goes out under the
 * loader. Success replaces the page stack, while a failure only pushes a page on top of it.
 */
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { send as sendReport } from '~/api/supportReport';
import { withoutSecrets } from '~/lib/withoutSecrets';
import { getDeviceInfo } from '~/native/device';
import type { StoredState } from '../../core/actions';
import { pushPage, resetPageStack } from '../../navigator/actions';
import { takeLatest } from '../../shared/supervisor';
import { appVersion } from '../selectors';
import { underLoading } from '../underLoading';
import { send, validate } from './actions';
import { formValues, isValid } from './selectors';

/** Sends the support what the user has written, and with it what the application holds. */
export default function* sendUsAReport(): SagaGenerator<void> {
  yield* takeLatest(send.type, onSend);
}

function* onSend(): SagaGenerator<void> {
  // Taken before the check and the loader change anything, so the report holds the state as it was
  // at the moment of sending.
  const state = yield* select((state: StoredState) => state);
  const fields = yield* select(formValues);
  // Without a field name both fields are checked. The reducer has run when put returns, so isValid
  // below judges this very check.
  yield* put(validate(fields));
  if (!(yield* select(isValid))) return;
  const version = yield* select(appVersion);
  yield* underLoading(function* () {
    try {
      yield* call(sendReport, {
        from: fields.email?.value ?? '',
        description: fields.description?.value ?? '',
        deviceInfo: getDeviceInfo(),
        state: withoutSecrets(state),
        appVersion: version ?? '',
        errors: {},
      });
      yield* put(resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'SEND_US_A_REPORT_COMPLETE' }]));
    } catch (error) {
      console.error('The report was not sent', error);
      yield* put(pushPage({ name: 'SEND_US_A_REPORT_FAIL' }));
    }
  });
}
