import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import type { TransferRequest } from '~/wallet/adapter';
import { getAdapters } from '~/wallet/adapters';
import { INSUFFICIENT_FUNDS } from '~/wallet/errorCodes';
import { answerOrCode, type PreparedTransaction } from '~/wallet/ethereumAdapter';
import { allTransactions } from '../history/selectors';
import { type Errand, purposeOfRequest } from '../outbox/etherNote';
import { chooseNonce, type NonceChoice } from '../outbox/nonces';
import { isGivenUp } from '../outbox/note';
import { getHeld, getNotesOf, getSpendable } from '../outbox/selectors';
import { readAgain } from '../readings/read';
import { inTime } from '../shared/inTime';
import { getAddress } from '../wallets/selectors';
import { unlessArrived } from './doubts';

/**
 * Prepares an Ethereum payment or contract call of the wallet, for `signAndSend`. Fails with one of the error codes.
 *
 * @example
 * const { txParams, estimatedGas } = yield* prepareToSend({ to: contract, value: '0', data });
 */
export const prepareToSend = (
  request: TransferRequest,
  errand?: Errand,
): SagaGenerator<PreparedTransaction> => inTime(() => prepare(request, errand));

function* prepare(request: TransferRequest, errand?: Errand): SagaGenerator<PreparedTransaction> {
  const { prepareTransaction } = getAdapters(ETHEREUM);
  const { nonce, ...choice } = yield* findNonce(purposeOfRequest(request, errand?.essence));
  const held = yield* select(getHeld(ETHEREUM, INTERNAL_ETHER_ADDRESS));
  const spendable = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  const extra = { ...request.extra, ...choice, held, spendable };
  const { txParams, estimatedGas } = yield* call(prepareTransaction, { ...request, extra });
  return { txParams: { ...txParams, nonce }, estimatedGas };
}

/** `fees` are what the transaction is expected to cost beside its value, in wei. */
type Affordable = { readonly txParams: TxParams; readonly fees: BigNumber };

/** The same as `prepareToSend`, for what the wallet can pay. All else fails with INSUFFICIENT_FUNDS. */
export const prepareAffordable = (request: TransferRequest, errand?: Errand): SagaGenerator<Affordable> =>
  unlessArrived({ blockchain: ETHEREUM, purpose: purposeOfRequest(request, errand?.essence) }, function* () {
    const { txParams, estimatedGas } = yield* prepareToSend(request, errand);
    const fees = toBigNumber(txParams.gasPrice).times(estimatedGas);
    const balance = yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS));
    if (toBigNumber(txParams.value).plus(fees).gt(balance)) throw new Error(INSUFFICIENT_FUNDS);
    return { txParams, fees };
  });

/**
 * The nonce of the wallet's next Ethereum transaction. Fails with an error code when nobody can tell.
 *
 * @param purpose From `purposeOf`, of what must not be paid twice.
 */
export function* findNonce(purpose?: string): SagaGenerator<NonceChoice> {
  // What has arrived after all keeps its nonce.
  if ((yield* select(getNotesOf(ETHEREUM))).some(isGivenUp)) yield* readAgain(ETHEREUM);
  const owner = yield* select(getAddress(ETHEREUM));
  const counted = yield* call(() => answerOrCode(ethNetwork.getNonce(owner ?? '')));
  // A gateway may not have heard yet of what is in a block.
  let next = counted;
  for (const { transaction, transactionReceipt } of Object.values(yield* select(allTransactions)))
    if (transactionReceipt && transaction.from === owner) next = Math.max(next, (transaction.nonce ?? 0) + 1);
  return chooseNonce(yield* select(getNotesOf(ETHEREUM)), next, purpose);
}
