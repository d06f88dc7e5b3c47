import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { hashTransaction } from '~/wallet/broadcast';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { createAddStakingTx, createApproveTx } from '~/wallet/stakingTransactions';
import { vault } from '~/wallet/vault';
import type { ActivationType } from '../cards/actions';
import { sendUpgrade } from '../cards/sendUpgrade';
import { findNonces } from '../etherPayments/findNonce';
import { sendSigned } from '../etherPayments/signAndSend';
import { isConfirmed } from '../history/record';
import { detailsFor } from '../history/selectors';
import {
  type prepareSubmitStakingRequest,
  prepareSubmitStakingSuccess,
  type submitStakingRequest,
  submitStakingSuccess,
} from './actions';
import { findParties } from './parties';

/** What the approval's gas limit is multiplied by: for both transactions, and for the fee that the user is shown. */
const GAS_FACTOR = 40;
const SHOWN_GAS_FACTOR = 4;

/** Prepares the approval and the stake. The gas of the second cannot be estimated before the first is in a block. */
export function* prepareTransactions({ payload }: ReturnType<typeof prepareSubmitStakingRequest>) {
  const { amount: value, toAddress, data } = payload;
  const parties = yield* findParties(toAddress);
  const approval = createApproveTx({ ...parties, value });
  const stake = createAddStakingTx({ ...parties, value, data });

  const { txParams } = yield* call(getAdapters(ETHEREUM).prepareTransaction, approval);
  const { gas: estimated = 0 } = txParams;
  const gasPrice = toBigNumber(txParams.gasPrice);
  const priced = { gasPrice, gas: GAS_FACTOR * estimated };
  const [first, second] = yield* findNonces(2);
  return prepareSubmitStakingSuccess({
    txSeries: [
      { ...approval, ...priced, nonce: first },
      { ...stake, ...priced, nonce: second },
    ],
    estimatedFees: gasPrice.times(SHOWN_GAS_FACTOR * estimated),
  });
}

/** Sends the stake when the network has taken the approval. */
export function* submitStaking({ payload }: ReturnType<typeof submitStakingRequest>) {
  const { activationType } = payload;
  const [approval, stake] = payload.transactions;
  const passwordKey = yield* call(() => vault.password2key(payload.password));
  return submitStakingSuccess({
    approveTxResponseData: yield* sendOnce(approval, passwordKey),
    txResponseData: yield* sendOnce(stake, passwordKey, activationType),
  });
}

/**
 * When the second one is refused, the user confirms both again. What is in a block by then needs no sending: the network
 * would refuse it, and with it the other one.
 */
function* sendOnce(
  txParams: TxParams,
  passwordKey: Uint8Array,
  activationType: ActivationType | null = null,
): SagaGenerator<SentTransaction> {
  const rawTransaction = getAdapters(ETHEREUM).signTransaction(passwordKey, txParams);
  const hash = hashTransaction(rawTransaction);
  const known = yield* select(detailsFor(hash));
  if (isConfirmed(known) && known?.transactionReceipt?.status !== 0) return toSentTransaction(txParams, hash);
  const sending = sendSigned(rawTransaction, txParams);
  return yield* activationType ? sendUpgrade({ hash, activationType }, sending) : sending;
}
