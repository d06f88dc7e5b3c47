import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethApi } from '~/api/ethereum/ethApi';
import { ETHEREUM } from '~/lib/asset';
import { isEqual } from '~/lib/equality';
import type { TxParams } from '~/lib/txParams';
import { now } from '~/native/clock';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { onSendTransactionSuccess } from '../history/workflow';
import { getLatestBlock } from '../wallets/selectors';

/** Whoever pays the same after that means a second payment. */
const RETRY_TIME_MS = 600_000;

type Unanswered = {
  readonly txParams: TxParams;
  readonly hash: string;
  readonly olderBlock?: number;
  readonly failedAt: number;
};

const unanswered = new Set<Unanswered>();

/**
 * Sends a payment that may be a second attempt. When the connection breaks at the wrong moment, the first one fails for the
 * user although it has arrived: then it is what the second one gives, and nothing is paid twice.
 */
export function* sendUnlessArrived(
  txParams: TxParams,
  hash: string,
  send: () => SagaGenerator<SentTransaction>,
): SagaGenerator<SentTransaction> {
  const arrived = yield* findArrived(txParams);
  if (arrived) return arrived;
  const olderBlock = (yield* select(getLatestBlock(ETHEREUM)))?.id;
  try {
    return yield* send();
  } catch (error) {
    unanswered.add({ txParams, hash, olderBlock, failedAt: now() });
    throw error;
  }
}

function* findArrived(txParams: TxParams): SagaGenerator<SentTransaction | undefined> {
  for (const attempt of unanswered) {
    const { hash, olderBlock, failedAt } = attempt;
    if (now() - failedAt > RETRY_TIME_MS) unanswered.delete(attempt);
    else if (isEqual(purposeOf(attempt.txParams), purposeOf(txParams))) {
      // While nobody can tell, it fails again.
      const history = yield* call(() => ethApi.getTransactions(txParams.from, olderBlock, 0, 0));
      unanswered.delete(attempt);
      const record = history.find(({ transaction }) => transaction.hash === hash);
      if (record && record.transactionReceipt?.status !== 0) {
        const tx = toSentTransaction(attempt.txParams, hash);
        yield* onSendTransactionSuccess({ payload: { tx } });
        return tx;
      }
    }
  }
  return undefined;
}

const purposeOf = ({ from, to, value, data }: TxParams) => [from, to, String(value), data];
