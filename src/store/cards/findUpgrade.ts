import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { getTransactionInfo } from '~/api/cards';
import { ETHEREUM } from '~/lib/asset';
import { CONNECTION_ERROR } from '~/wallet/errorCodes';
import { isWithNetwork, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import { readAgain } from '../readings/read';
import { inTime } from '../shared/inTime';
import { type findUpgrade, findUpgradeSuccess, type SentUpgrade, UPGRADE_INTENTS } from './actions';
import { fetchPreOrderCard } from './preOrder';
import { findMissing } from './upgradeOptions';

/**
 * Asks before each upgrade, since what is stored may be old: QIR that are on their way would be asked for again, and burnt
 * twice.
 */
export function* answerFindUpgrade({ payload: { level } }: ReturnType<typeof findUpgrade>) {
  const underWay = yield* findUnderWay();
  if (underWay) return findUpgradeSuccess({ underWay });
  const answer = yield* inTime(() => call(fetchPreOrderCard));
  yield* put(answer);
  const next = findMissing(answer.payload.data).find(({ nextLevel }) => nextLevel === level);
  if (!next) throw new Error(`The level ${level} is not offered any more.`);
  return findUpgradeSuccess({ next });
}

/** The last upgrade that the network has, until the card service knows how it ended. */
function* findUnderWay(): SagaGenerator<SentUpgrade | undefined> {
  if (!(yield* select(getNoted))) return undefined;
  if (!(yield* readAgain(ETHEREUM))) throw new Error(CONNECTION_ERROR);
  const noted = yield* select(getNoted);
  if (!noted || !isWithNetwork(noted)) return undefined;
  const info = yield* inTime(() => call(getTransactionInfo, noted.hash));
  const hasEnded = (info?.receipt?.result ?? null) !== null;
  return hasEnded ? undefined : { hash: noted.hash, activationType: typeOf(noted)! };
}

const getNoted = (state: Parameters<ReturnType<typeof getNotesOf>>[0]): Note | undefined =>
  getNotesOf(ETHEREUM)(state).filter(typeOf).at(-1);

const typeOf = ({ intent }: Note) =>
  (['stake', 'burn'] as const).find((type) => UPGRADE_INTENTS[type] === intent);
