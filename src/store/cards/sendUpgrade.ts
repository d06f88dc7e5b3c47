import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { statusOf } from '~/api/ethereum/errors';
import { messageOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import type { StoredState } from '../core/actions';
import { persistence } from '../persistence';
import { noteSentUpgrade, type SentUpgrade } from './actions';
import { getSentUpgrade } from './selectors';

/**
 * Sends the transaction that upgrades the card, and notes it before it leaves. Its answer may be lost, or the application
 * may end before it comes: the next upgrade would then spend the same QIR again.
 */
export function* sendUpgrade<Sent>(
  upgrade: Omit<SentUpgrade, 'sentAt'>,
  sending: SagaGenerator<Sent>,
): SagaGenerator<Sent> {
  const isRepeated = (yield* select(getSentUpgrade))?.hash === upgrade.hash;
  yield* note({ ...upgrade, sentAt: getUnixTimestamp() });
  try {
    return yield* sending;
  } catch (error) {
    // What is refused the second time may have arrived the first time.
    if (!isRepeated && isRefusal(error)) yield* note();
    throw error;
  }
}

function* note(sent?: SentUpgrade): SagaGenerator<void> {
  yield* put(noteSentUpgrade(sent));
  persistence.writeChanges(yield* select((state: StoredState) => state));
}

/** Whoever refuses it gives a reason. A gateway that is in trouble or says nothing may have passed it on. */
const isRefusal = (error: unknown): boolean => statusOf(error) === undefined || Boolean(messageOf(error));
