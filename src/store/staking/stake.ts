import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS, qirTokenAsset } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import type { SentTransaction } from '~/wallet/ethereumTransaction';
import { calculateGasBuffer } from '~/wallet/gas';
import { createAddStakingTx, createApproveTx } from '~/wallet/stakingTransactions';
import { getAssetsToFetch } from '../assets/assetsToFetch';
import { getAssets } from '../assets/selectors';
import { UPGRADE_INTENTS } from '../cards/actions';
import { getSpendable } from '../outbox/selectors';
import { readApproved } from '../payments/approvals';
import { findGasLimit } from '../payments/findGasLimit';
import { prepareToSend } from '../payments/prepareToSend';
import { sendInOrder } from '../payments/sendInOrder';
import { requireContract } from '../remoteConfig/requireContract';
import { tradingWalletAddress } from '../tradingWallets/selectors';
import { requirePassword } from '../vault/requirePassword';
import {
  type prepareSubmitStakingRequest,
  prepareSubmitStakingSuccess,
  type submitStakingRequest,
  submitStakingSuccess,
} from './actions';
import { findParties } from './parties';

/**
 * What the approval's gas limit is multiplied by: for each transaction, at least for one whose sender has little Ether, and
 * for the fee that the user is shown.
 */
const GAS_FACTOR = 40;
const LEAST_GAS_FACTOR = 4;
const SHOWN_GAS_FACTOR = 4;

/** Prepares the approval and the stake. The gas of the second cannot be estimated before the first is in a block. */
export function* prepareTransactions({ payload }: ReturnType<typeof prepareSubmitStakingRequest>) {
  const { amount: value, toAddress, data } = payload;
  if (toAddress) yield* requireCardContract(toAddress);
  const parties = yield* findParties(toAddress);
  const approval = createApproveTx({ ...parties, value });
  const stake = createAddStakingTx({ ...parties, value, data });

  const { txParams, estimatedGas } = yield* prepareToSend(approval);
  const { nonce = 0 } = txParams;
  const gasPrice = toBigNumber(txParams.gasPrice);
  // The limit that was prepared is lower for who has little Ether, and 0 for who has none.
  const estimated = calculateGasBuffer(estimatedGas);
  const gas = yield* findGasLimit(
    { gasPrice },
    { most: GAS_FACTOR * estimated, least: LEAST_GAS_FACTOR * estimated, count: 2 },
  );
  const ether = yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS));
  if (gasPrice.times(2 * gas).gt(ether)) throw new Error(INSUFFICIENT_FUNDS);
  const priced = { gasPrice, gas };
  return prepareSubmitStakingSuccess({
    txSeries: [
      { ...approval, ...priced, nonce },
      { ...stake, ...priced, nonce: nonce + 1 },
    ],
    estimatedFees: gasPrice.times(SHOWN_GAS_FACTOR * estimated),
  });
}

/** Sends the stake when the network has taken the approval. */
export function* submitStaking({ payload }: ReturnType<typeof submitStakingRequest>) {
  const { transactions, password, activationType } = payload;
  const passwordKey = yield* requirePassword(password);
  if (activationType) yield* requireCardContract(transactions[1].to);
  const [approval, stake] = yield* sendInOrder(transactions, passwordKey, {
    takes: { token: qirTokenAsset.address, quantity: readApproved(transactions[0]) },
    ...(activationType && { intent: UPGRADE_INTENTS[activationType] }),
  });
  return submitStakingSuccess({
    approveTxResponseData: approval as SentTransaction,
    txResponseData: stake as SentTransaction,
  });
}

/**
 * The card service says what to call where, and nobody can read the call: a token or the trading wallet could be told to give
 * away what the user owns.
 */
function* requireCardContract(contract = ''): SagaGenerator<void> {
  yield* requireContract(contract);
  const tokens = { ...(yield* select(getAssets)), ...(yield* select(getAssetsToFetch)) };
  const own = [{ address: yield* select(tradingWalletAddress) }, ...Object.values(tokens)];
  if (own.some(({ address = '' }) => isSameAddress(address, contract)))
    throw new Error(`The contract "${contract}" is not for a card.`);
}
