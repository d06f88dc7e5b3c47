import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { messageOf } from '~/lib/namedError';
import { getUnixTimestamp } from '~/native/clock';
import { translate } from '~/translations';
import { ARRIVED_ALREADY, CONNECTION_ERROR } from '~/wallet/errorCodes';
import { extractFromTokenTransferData, isTransfer } from '~/wallet/transferData';
import { addSnackbar } from '../notifications/actions';
import { endDoubts } from '../outbox/actions';
import { isGivenUp, isWithNetwork, type Note } from '../outbox/note';
import { findRivals } from '../outbox/rivals';
import { type getNotes, getNotesOf } from '../outbox/selectors';
import { readAgain } from '../readings/read';
import { inTime } from '../shared/inTime';

/** Seconds for which the user may not have seen that a payment has arrived after all. */
const TIME_TO_NOTICE = 600;

const isInDoubt = ({ isDoubted, seenAt }: Note): boolean =>
  Boolean(isDoubted) && (seenAt === undefined || getUnixTimestamp() - seenAt < TIME_TO_NOTICE);

type Payment = Pick<Note, 'blockchain' | 'purpose' | 'coins'>;

/** Earlier payments for the same purpose that seemed to fail. */
const getDoubted =
  ({ blockchain, purpose }: Payment) =>
  (state: Parameters<typeof getNotes>[0]): readonly Note[] =>
    getNotesOf(blockchain)(state).filter((note) => note.purpose === purpose && isInDoubt(note));

/**
 * Who pays the same again after a payment that seemed to fail may pay twice. So the network is asked first what has become of
 * that one. Gives it when it has arrived, and tells the user.
 *
 * Fails with CONNECTION_ERROR while both could still arrive.
 */
export function* findArrived(payment: Payment): SagaGenerator<Note | undefined> {
  // Another device may have taken a nonce since the last block. Coins are looked at when a payment is prepared.
  if (payment.blockchain === ETHEREUM && (yield* select(getDoubted(payment))).length === 0)
    yield* readAgain(ETHEREUM);
  const arrived = yield* settleDoubts(payment);
  if (arrived) yield* put(addSnackbar(translate('shared.arrived_already')));
  return arrived;
}

/**
 * Prepares a payment, as long as somebody waits for it. Where that fails, an earlier one may have arrived and taken the money
 * that seems to be missing: then it fails with ARRIVED_ALREADY.
 *
 * @example
 * const prepared = yield* unlessArrived({ blockchain, purpose }, () => prepareToSend(request));
 */
export const unlessArrived = <Prepared>(
  payment: Payment,
  prepare: () => SagaGenerator<Prepared>,
): SagaGenerator<Prepared> =>
  inTime(function* () {
    try {
      return yield* prepare();
    } catch (error) {
      const find = messageOf(error) === CONNECTION_ERROR ? settleDoubts : findTaker;
      if (yield* find(payment)) throw new Error(ARRIVED_ALREADY);
      throw error;
    }
  });

/**
 * The earlier payment that has taken the money which is missing for this one. Who pays all that there is means the same again,
 * though another fee leaves another amount.
 */
export function* findTaker(payment: Payment): SagaGenerator<Note | undefined> {
  const same = yield* settleDoubts(payment);
  if (same) return same;
  const meant = withoutAmount(payment.purpose);
  const alike = (yield* select(getNotesOf(payment.blockchain))).find(
    (note) => isInDoubt(note) && isWithNetwork(note) && withoutAmount(note.purpose) === meant,
  );
  if (alike) yield* put(endDoubts(alike.purpose));
  return alike;
}

/** Of a token's transfer the recipient is left, of all else every word that is no number. */
const withoutAmount = (purpose: string): string =>
  purpose
    .split(' ')
    .filter((word) => !/^\d+$/.test(word))
    .map((word) => (isTransfer(word) ? extractFromTokenTransferData(word).recipient : word))
    .join(' ');

/** As `findArrived`, without a word to the user. */
function* settleDoubts(payment: Payment): SagaGenerator<Note | undefined> {
  const { blockchain, purpose, coins = [] } = payment;
  if ((yield* select(getDoubted(payment))).length === 0) return undefined;
  if (!(yield* readAgain(blockchain))) throw new Error(CONNECTION_ERROR);

  const notes = yield* select(getNotesOf(blockchain));
  const doubted = yield* select(getDoubted(payment));
  const arrived = doubted.find(isWithNetwork);
  if (arrived) {
    yield* put(endDoubts(purpose));
    return arrived;
  }
  if (doubted.some((note) => isGivenUp(note) && mayArriveBeside(note, notes, coins)))
    throw new Error(CONNECTION_ERROR);
  return undefined;
}

/**
 * Another payment on its way holds the earlier one's nonce or coins. If the network drops that one, the earlier one may still
 * arrive, unless the new payment depends on the same.
 */
function mayArriveBeside(
  note: Note,
  notes: readonly Note[],
  coins: readonly { readonly hash: string }[],
): boolean {
  const rivals = findRivals(note, notes);
  return rivals.length > 0 && !rivals.some((rival) => coins.some(({ hash }) => hash === rival));
}
