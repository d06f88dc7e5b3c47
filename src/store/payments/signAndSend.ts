import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import type { TxParams } from '~/lib/txParams';
import { getAdapters } from '~/wallet/adapters';
import { hashTransaction } from '~/wallet/broadcast';
import { type SentTransaction, toSentTransaction } from '~/wallet/ethereumTransaction';
import { PLAIN_GAS } from '~/wallet/gas';
import { showSent } from '../history/showSent';
import { type Errand, purposeOf, toEtherNote } from '../outbox/etherNote';
import { isGivenUp, type Note } from '../outbox/note';
import { getNotesOf } from '../outbox/selectors';
import { getLatestTime } from '../wallets/selectors';
import { deliver } from './deliver';
import { findArrived } from './doubts';

/**
 * Sends a prepared Ethereum transaction of the wallet, and shows it in the history at once. When the same payment seemed to
 * fail before and has arrived all the same, nothing is sent, and it is what this one gives.
 *
 * It fails when its nonce is no longer the next one. The same one may be sent again.
 *
 * @example
 * const { hash } = yield* signAndSend(txParams, yield* requirePassword(password));
 */
export function* signAndSend(
  txParams: TxParams,
  passwordKey: Uint8Array,
  errand?: Errand,
): SagaGenerator<SentTransaction> {
  const purpose = purposeOf(txParams, errand?.essence);
  const arrived = yield* findArrived({ blockchain: ETHEREUM, purpose });
  if (arrived) return toSentTransaction({ ...txParams, nonce: arrived.nonce }, arrived.hash);
  return yield* sendNext(txParams, passwordKey, errand);
}

/** The same for one of a series, for which the network was asked before. Empty payments fill its gaps. */
export function* sendNext(
  txParams: TxParams,
  passwordKey: Uint8Array,
  errand?: Errand,
): SagaGenerator<SentTransaction> {
  const note = yield* sign(txParams, passwordKey, errand);
  const nonce = findGap(note, yield* select(getNotesOf(ETHEREUM)), txParams.gaps);
  if (nonce !== undefined) {
    const { from, gasPrice } = txParams;
    yield* sendNext({ from, to: from, value: '0', gas: PLAIN_GAS, gasPrice, nonce }, passwordKey);
    // Meanwhile another payment may have taken the next one.
    return yield* sendNext(txParams, passwordKey, errand);
  }
  const tx = toSentTransaction(txParams, note.hash);
  yield* deliver(note, () => showSent(tx));
  return tx;
}

function* sign(txParams: TxParams, passwordKey: Uint8Array, errand?: Errand): SagaGenerator<Note> {
  const signed = getAdapters(ETHEREUM).signTransaction(passwordKey, txParams);
  const time = yield* select(getLatestTime(ETHEREUM));
  return toEtherNote(txParams, hashTransaction(signed), signed, time, errand);
}

/**
 * The lowest nonce that is still to be filled before this one can leave. Behind one that is not going to be filled it would
 * wait for a payment that nobody sends any more.
 */
function findGap(
  { hash, nonce = 0 }: Note,
  notes: readonly Note[],
  prepared: readonly number[] = [],
): number | undefined {
  const others = notes.filter((note) => note.hash !== hash);
  const isHeld = (nonce?: number) => others.some((note) => !isGivenUp(note) && note.nonce === nonce);
  if (isHeld(nonce)) throw new Error(`Another transaction has taken the nonce ${nonce}.`);
  const missing = others.find(
    (note) =>
      isGivenUp(note) && note.nonce! < nonce && !isHeld(note.nonce) && !prepared.includes(note.nonce!),
  );
  if (missing) throw new Error(`The nonce ${missing.nonce} comes first.`);
  return prepared.find((gap) => !isHeld(gap));
}
