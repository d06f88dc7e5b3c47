import { call, type SagaGenerator } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import type { TransferRequest } from '~/wallet/adapter';
import { getAdapters } from '~/wallet/adapters';
import { type PreparedTransaction, toErrorCode } from '~/wallet/ethereumAdapter';
import { findNonce } from './findNonce';

/**
 * Prepares an Ethereum payment or contract call of the wallet, for `signAndSend`. Fails with one of the error codes.
 *
 * @example
 * const { txParams, estimatedGas } = yield* prepareToSend({ to: contract, value: '0', data });
 */
export function* prepareToSend(request: TransferRequest): SagaGenerator<PreparedTransaction> {
  const adapter = getAdapters(ETHEREUM);
  const { txParams, estimatedGas } = yield* call(adapter.prepareTransaction, request);
  try {
    return { txParams: { ...txParams, nonce: yield* findNonce() }, estimatedGas };
  } catch (error) {
    throw toErrorCode(error);
  }
}
