import { call, join, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { ethApi } from '~/api/ethereum/ethApi';
import { ETHEREUM } from '~/lib/asset';
import { isSameAddress } from '~/lib/ethereumAddress';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { hashTransaction } from '~/wallet/broadcast';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { vault } from '~/wallet/vault';
import { allTransactions } from '../history/selectors';
import { onSendTransactionSuccess } from '../history/workflow';
import { getLatestBlock } from '../wallets/selectors';
import { findNonceHolders, type NonceHolder, underWay } from './nonceHolders';
import { sendUnlessArrived } from './unanswered';

/**
 * Sends a prepared Ethereum transaction of the wallet, and shows it in the history at once. Every sender goes this way:
 * what is sent in another one is not known to `findNonce`, and the next transaction might take its place.
 *
 * It fails when another transaction has taken the nonce since the preparation. The same one may be sent again.
 *
 * @example
 * const { hash } = yield* signAndSend(txParams, password);
 */
export function* signAndSend(txParams: TxParams, password: string): SagaGenerator<SentTransaction> {
  const passwordKey = yield* call(() => vault.password2key(password));
  const rawTransaction = getAdapters(ETHEREUM).signTransaction(passwordKey, txParams);
  return yield* sendPayment(rawTransaction, txParams);
}

/** The second half, for who tells a wrong password from a refusal. */
export const sendPayment = (rawTransaction: string, txParams: TxParams): SagaGenerator<SentTransaction> =>
  sendUnlessArrived(txParams, hashTransaction(rawTransaction), () => sendSigned(rawTransaction, txParams));

/** The same for one of a series: those that follow wait for its nonce, so that it is sent in any case. */
export function* sendSigned(rawTransaction: string, txParams: TxParams): SagaGenerator<SentTransaction> {
  const holder = { hash: hashTransaction(rawTransaction), nonce: txParams.nonce };
  const holders = [...(yield* readUnknown(txParams.from)), ...(yield* findNonceHolders())];
  if (holders.some(({ nonce, hash }) => nonce === holder.nonce && hash !== holder.hash))
    throw new Error(`Another transaction has taken the nonce ${holder.nonce}.`);
  underWay.add(holder);
  // Nobody calls back what has left: when the sender is cancelled, the history learns of it all the same.
  const sending = yield* spawn(function* () {
    try {
      const hash = yield* call(getAdapters(ETHEREUM).broadcast, rawTransaction, txParams);
      const tx = toSentTransaction(txParams, hash);
      yield* onSendTransactionSuccess({ payload: { tx } });
      return { tx };
    } catch (error) {
      return { error };
    } finally {
      underWay.delete(holder);
    }
  });
  const { tx, error } = yield* join(sending);
  if (!tx) throw error;
  return tx;
}

/**
 * What the history has not heard of: another device may have paid since the last block, and a higher fee would take the
 * place of that payment. When nobody can tell, no payment is held up.
 */
function* readUnknown(sender: string): SagaGenerator<readonly NonceHolder[]> {
  const latestBlock = yield* select(getLatestBlock(ETHEREUM));
  const read = () => ethApi.getTransactions(sender, latestBlock?.id, 0, 0).catch(() => []);
  const transactions = (yield* call(read)).map(({ transaction }) => transaction);
  const known = yield* select(allTransactions);
  return transactions.filter(({ from, hash }) => isSameAddress(from, sender) && !Object.hasOwn(known, hash));
}
