import { call, delay, join, put, race, type SagaGenerator, select, spawn, take } from 'typed-redux-saga';
import { environment } from '~/environment';
import { messageOf } from '~/lib/namedError';
import { get } from '~/lib/path';
import { getAdapters } from '~/wallet/adapters';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';
import type { StoredState } from '../core/actions';
import { endDoubts, noteGivenUp, noteSigned, noteTaken } from '../outbox/actions';
import { isWithNetwork, type Note } from '../outbox/note';
import { getNotes } from '../outbox/selectors';
import { persistence } from '../persistence';
import { readAgain } from '../readings/read';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { isInitialized } from '../wallets/selectors';

/**
 * Hands a signed transaction to the network, whatever its chain. It is noted before it leaves: its answer may be lost, or the
 * application may end before it comes.
 *
 * Fails with the network's reason against it, or with CONNECTION_ERROR when nobody can tell what has become of it.
 *
 * @param show Puts it into the history once the network has it.
 */
export function* deliver(note: Note, show: () => SagaGenerator<void>): SagaGenerator<void> {
  // Nobody calls back what has left: when the sender is cancelled, its outcome is noted all the same.
  const sending = yield* spawn(function* () {
    try {
      yield* handOver(note);
      // The notes of another wallet lack it.
      if (yield* select(find(note))) yield* show();
      // Who was told of its success finds it, and does not send it again, whenever the application ends.
      yield* storeNow();
      return {};
    } catch (error) {
      return { error };
    }
  });
  const { error } = yield* join(sending);
  if (error) throw error;
}

function* handOver(note: Note): SagaGenerator<void> {
  const known = yield* select(find(note));
  if (known?.isRejected) throw new Error('The network has rejected this transaction.');
  // Confirmed twice, it is the same one.
  if (known && isWithNetwork(known)) return;
  yield* put(noteSigned(note));
  yield* storeNow();
  try {
    if (!(yield* offer(note))) throw new Error(CONNECTION_ERROR);
  } catch (error) {
    // A first attempt that all refuse lies with no node. Only who offers too little for it may have met another.
    const mayLie = known || messageOf(error) === CONNECTION_ERROR || /underpriced/i.test(reasonOf(error));
    yield* put(noteGivenUp(mayLie ? note : { ...note, gasPrice: undefined }));
    throw error;
  }
  yield* put(endDoubts(note.purpose));
  yield* put(noteTaken(note));
}

/** A device that does not answer holds up no payment. */
function* storeNow(): SagaGenerator<void> {
  const state = yield* select((state: StoredState) => state);
  yield* race({
    isStored: call(persistence.writeChanges, state),
    isLate: delay(environment.patience.storage),
  });
}

/**
 * One gateway that takes it is enough. While none can say, the history decides; where that answers and lacks it, they are
 * asked once more.
 */
function* offer(note: Note): SagaGenerator<boolean> {
  const { broadcast } = getAdapters(note.blockchain);
  for (let tries = 0; tries < 2; tries += 1) {
    // Another window has the wallet now, and would not know of it.
    if (persistence.isClosed()) return false;
    const { isTaken } = yield* race({
      isTaken: call(broadcast, note.signed!),
      isLate: delay(environment.patience.broadcast),
    });
    if (isTaken) return true;
    const isRead = yield* readOnceOpen(note);
    const known = yield* select(find(note));
    if (known?.standing === 'replaced') throw new Error('Another transaction is in a block in its place.');
    if (known && isWithNetwork(known)) return true;
    if (!isRead) return false;
  }
  return false;
}

/** While the application was away, the wallet may have locked itself. */
function* readOnceOpen({ blockchain }: Note): SagaGenerator<boolean> {
  while (true) {
    if (!(yield* select(isInitialized))) yield* take(INIT_WALLET_SUCCESS);
    const isRead = yield* readAgain(blockchain);
    if (isRead || (yield* select(isInitialized))) return isRead;
  }
}

const find = (note: Note) => (state: Parameters<typeof getNotes>[0]) =>
  getNotes(state).find(({ hash }) => hash === note.hash);

const reasonOf = (error: unknown): string => String(get(error, 'data.message') ?? messageOf(error));
