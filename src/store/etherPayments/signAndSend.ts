import { call, type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { hashTransaction } from '~/wallet/broadcast';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { vault } from '~/wallet/vault';
import { showSent } from '../history/showSent';
import { findArrived } from '../outbox/doubts';
import { type Errand, toEtherNote } from '../outbox/etherNote';
import { isGivenUp, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import { send } from '../outbox/send';
import { getLatestTime } from '../wallets/selectors';

/**
 * Sends a prepared Ethereum transaction of the wallet, and shows it in the history at once. When the same payment seemed to
 * fail before and has arrived all the same, nothing is sent, and it is what this one gives.
 *
 * It fails when its nonce is no longer the next one. The same one may be sent again.
 *
 * @example
 * const { hash } = yield* signAndSend(txParams, password);
 */
export function* signAndSend(
  txParams: TxParams,
  password: string,
  errand?: Errand,
): SagaGenerator<SentTransaction> {
  const passwordKey = yield* call(() => vault.password2key(password));
  return yield* sendPayment(getAdapters(ETHEREUM).signTransaction(passwordKey, txParams), txParams, errand);
}

/** The second half, for who tells a wrong password from a refusal. */
export function* sendPayment(
  rawTransaction: string,
  txParams: TxParams,
  errand?: Errand,
): SagaGenerator<SentTransaction> {
  const time = yield* select(getLatestTime(ETHEREUM));
  const note = toEtherNote(txParams, hashTransaction(rawTransaction), rawTransaction, time, errand);
  const arrived = yield* findArrived(note);
  if (arrived) return toSentTransaction({ ...txParams, nonce: arrived.nonce }, arrived.hash);
  return yield* sendSigned(note, txParams);
}

/** The same for one of a series, for which the network was asked before. */
export function* sendSigned(note: Note, txParams: TxParams): SagaGenerator<SentTransaction> {
  requirePlace(note, yield* select(getNotesOf(ETHEREUM)));
  yield* send(note);
  const tx = toSentTransaction(txParams, note.hash);
  yield* showSent(tx);
  return tx;
}

/** Behind a missing nonce it would wait for a payment that nobody sends any more. */
function requirePlace({ hash, nonce = 0 }: Note, notes: readonly Note[]): void {
  const others = notes.filter((note) => note.hash !== hash);
  const isHeld = (nonce?: number) => others.some((note) => !isGivenUp(note) && note.nonce === nonce);
  if (isHeld(nonce)) throw new Error(`Another transaction has taken the nonce ${nonce}.`);
  const missing = others.find((note) => isGivenUp(note) && note.nonce! < nonce && !isHeld(note.nonce));
  if (missing) throw new Error(`The nonce ${missing.nonce} comes first.`);
}
