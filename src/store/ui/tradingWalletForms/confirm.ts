import { put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { isSameAddress } from '~/lib/ethereumAddress';
import { messageOf } from '~/lib/namedError';
import type { TxParams } from '~/lib/txParams';
import { CONNECTION_ERROR, WRONG_PASSWORD } from '~/wallet/errorCodes';
import type { Errand } from '../../outbox/etherNote';
import { sendInOrder } from '../../payments/sendInOrder';
import { report } from '../../shared/supervisor';
import { tradingWalletAddress } from '../../tradingWallets/selectors';
import { requirePassword } from '../../vault/requirePassword';
import { underLoading } from '../underLoading';
import type { deposit, withdrawal } from './forms';
import { codeOf, type ErrorCode } from './prepare';

export type Outcome = 'sent' | 'cancelled' | ErrorCode;

type Form = typeof deposit | typeof withdrawal;
type Sending = {
  readonly errand?: Errand;
  /** Shows what has come of it. */
  readonly tell?: (outcome: 'sent' | ErrorCode) => SagaGenerator<void>;
};

/** Asks again after a password that the key store refuses. Whatever else comes of it, nothing is left to confirm. */
export function* sendWhenConfirmed(
  form: Form,
  series: readonly TxParams[],
  options: Sending = {},
): SagaGenerator<Outcome> {
  while (true) {
    const outcome = yield* sendOnce(form, series, options);
    if (outcome === 'password refused') continue;
    if (outcome !== 'cancelled') yield* put(form.actions.cancelTransactionSummaryDialog());
    return outcome;
  }
}

/** Waits for the user's word. The password is gone with this call. */
function* sendOnce(
  { actions }: Form,
  series: readonly TxParams[],
  { errand, tell }: Sending,
): SagaGenerator<Outcome | 'password refused'> {
  const { confirmTransactionSummaryDialog: confirm, cancelTransactionSummaryDialog: cancel } = actions;
  const answer = yield* take<ReturnType<typeof confirm>>([confirm.type, cancel.type]);
  if (answer.type !== confirm.type) return 'cancelled';
  const { password } = answer.payload;
  return yield* underLoading(function* () {
    const outcome = yield* send(series, password, errand);
    if (tell && outcome !== 'password refused') yield* tell(outcome);
    return outcome;
  });
}

function* send(
  series: readonly TxParams[],
  password: string,
  errand?: Errand,
): SagaGenerator<'sent' | 'password refused' | ErrorCode> {
  try {
    const passwordKey = yield* requirePassword(password);
    // A block that made the trading wallet may have been taken back under the sheet.
    const wallet = yield* select(tradingWalletAddress);
    if (!isSameAddress(wallet ?? '', series.at(-1)!.to ?? '')) throw new Error(CONNECTION_ERROR);
    yield* sendInOrder(series, passwordKey, errand);
    return 'sent';
  } catch (error) {
    if (messageOf(error) === WRONG_PASSWORD) return 'password refused';
    report(error);
    return codeOf(error);
  }
}
