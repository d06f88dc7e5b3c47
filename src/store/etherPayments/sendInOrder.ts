import { call, type SagaGenerator } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { vault } from '~/wallet/vault';
import { findNonce } from './findNonce';
import { sendSigned } from './signAndSend';

/**
 * Signs and sends a series of transactions that must happen in their order, each one when the network has taken the one
 * before. The first failure ends the series: a later transaction would otherwise wait in the network for the missing one,
 * and happen when nobody expects it any more.
 *
 * They get their nonces one by one as they leave, so that a payment in between neither stops them nor waits for them.
 */
export function* sendInOrder(transactions: readonly TxParams[], password: string): SagaGenerator<void> {
  const passwordKey = yield* call(() => vault.password2key(password));
  for (const transaction of transactions) {
    const txParams = { ...transaction, nonce: yield* findNonce() };
    yield* sendSigned(getAdapters(ETHEREUM).signTransaction(passwordKey, txParams), txParams);
  }
}
