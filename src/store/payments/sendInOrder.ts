import { type SagaGenerator, select } from 'typed-redux-saga';
import { environment } from '~/environment';
import { ETHEREUM } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { type Errand, purposeOf } from '../outbox/etherNote';
import { getNotesOf } from '../outbox/selectors';
import { inTime } from '../shared/inTime';
import { findUnusedApprovals, isOvertaken } from './approvals';
import { findArrived } from './doubts';
import { findNonce } from './prepareToSend';
import { sendNext } from './signAndSend';

/**
 * Signs and sends a series of transactions: approvals, and last the one that moves the money. Each leaves when the network has
 * taken the one before, and the first failure ends the series. Whoever confirms the series again goes on where it ended.
 *
 * They get their nonces one by one as they leave, so that a payment in between neither stops them nor waits for them.
 *
 * @param errand Of the last one.
 * @returns What was sent, in that order. Of approvals that need no sending it is the earlier one.
 */
export function* sendInOrder(
  series: readonly TxParams[],
  passwordKey: Uint8Array,
  errand?: Errand,
): SagaGenerator<readonly SentTransaction[]> {
  const payment = series.at(-1)!;
  const purpose = purposeOf(payment, errand?.essence);
  const arrived = yield* findArrived({ blockchain: ETHEREUM, purpose });
  const notes = yield* select(getNotesOf(ETHEREUM));
  const earlier = arrived ? notes.filter(({ nonce = 0 }) => nonce < arrived.nonce!) : notes;
  const sent = findUnusedApprovals(earlier, series.slice(0, -1), payment).map(({ hash, nonce }, index) =>
    toSentTransaction({ ...series[index]!, nonce }, hash),
  );
  if (arrived) return [...sent, toSentTransaction({ ...payment, nonce: arrived.nonce }, arrived.hash)];
  for (const approval of series.slice(sent.length, -1)) {
    let last = yield* leave(approval, passwordKey);
    // In the place of one that was given up it may come before others, which use it up or take it back.
    while (isOvertaken(yield* select(getNotesOf(ETHEREUM)), { ...approval, nonce: last.nonce }, payment))
      last = yield* leave(approval, passwordKey);
    sent.push(last);
  }
  return [...sent, yield* leave(payment, passwordKey, errand, purpose)];
}

/** An approval may arrive twice, and takes the first free nonce. */
function* leave(
  transaction: TxParams,
  passwordKey: Uint8Array,
  errand?: Errand,
  purpose?: string,
): SagaGenerator<SentTransaction> {
  const { leastGasPrice = 0, ...choice } = yield* inTime(
    () => findNonce(purpose),
    2 * environment.patience.question,
  );
  const gasPrice = BigNumber.max(toBigNumber(transaction.gasPrice), leastGasPrice);
  return yield* sendNext({ ...transaction, ...choice, gasPrice }, passwordKey, errand);
}
