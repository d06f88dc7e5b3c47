import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { getTransactionInfo } from '~/api/cards';
import { DAY } from '~/lib/durations';
import { getUnixTimestamp } from '~/native/clock';
import { type findUpgrade, findUpgradeSuccess, type SentUpgrade } from './actions';
import { fetchPreOrderCard } from './preOrder';
import { getSentUpgrade } from './selectors';
import { findMissing } from './upgradeOptions';

/**
 * Asks before each upgrade, since what is stored may be old: QIR that are on their way would be asked for again, and burnt
 * twice.
 */
export function* answerFindUpgrade({ payload: { level } }: ReturnType<typeof findUpgrade>) {
  const sent = yield* select(getSentUpgrade);
  if (sent && (yield* isUnderWay(sent))) return findUpgradeSuccess({ underWay: sent });
  const answer = yield* call(fetchPreOrderCard);
  yield* put(answer);
  const next = findMissing(answer.payload.data).find(({ nextLevel }) => nextLevel === level);
  if (!next) throw new Error(`The level ${level} is not offered any more.`);
  return findUpgradeSuccess({ next });
}

/** What has found no block within a day will hardly find one. */
function* isUnderWay({ hash, sentAt }: SentUpgrade): SagaGenerator<boolean> {
  if (getUnixTimestamp() - sentAt >= DAY) return false;
  const info = yield* call(getTransactionInfo, hash);
  return (info?.receipt?.result ?? null) === null;
}
