import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM, INTERNAL_ETHER_ADDRESS } from '~/lib/asset';
import { toBigNumber } from '~/lib/bigNumber';
import type { TransferRequest } from '~/wallet/adapter';
import { getAdapters } from '~/wallet/adapters';
import type { PreparedTransaction } from '~/wallet/ethereumAdapter';
import { getHeld, getSpendable } from '../outbox/selectors';
import { findPlace } from './findPlace';

/**
 * Prepares an Ethereum payment or contract call of the wallet, for `signAndSend`. Fails with one of the error codes.
 *
 * @example
 * const { txParams, estimatedGas } = yield* prepareToSend({ to: contract, value: '0', data });
 */
export function* prepareToSend(request: TransferRequest): SagaGenerator<PreparedTransaction> {
  const { prepareTransaction } = getAdapters(ETHEREUM);
  const { nonce, leastGasPrice } = yield* findPlace();
  const held = yield* select(getHeld(ETHEREUM, INTERNAL_ETHER_ADDRESS));
  const spendable = toBigNumber(yield* select(getSpendable(ETHEREUM, INTERNAL_ETHER_ADDRESS)));
  const extra = { ...request.extra, held, spendable, leastGasPrice };
  const { txParams, estimatedGas } = yield* call(prepareTransaction, { ...request, extra });
  return { txParams: { ...txParams, nonce }, estimatedGas };
}
