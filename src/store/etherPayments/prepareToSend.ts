import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import type { TransferRequest } from '~/wallet/adapter';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { type Errand, purposeOfRequest } from '../outbox/etherNote';
import { getHeld, getSpendable } from '../outbox/selectors';
import { inTime } from '../shared/inTime';
import { findNonce } from './findNonce';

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
