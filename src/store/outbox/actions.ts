import type { Blockchain } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { decorateActionsWithType } from '../shared/actions';
import type { Note } from './note';

export const { noteSigned, noteTaken, noteGivenUp, noteSettled, endDoubts } = decorateActionsWithType({
  /** A transaction was signed, and is about to leave. */
  noteSigned: (note: Note) => ({ type: 'OUTBOX/SIGNED', payload: { note } }) as const,
  /** The network has it: a gateway has taken it, or a reading lists it for the first time. */
  noteTaken: (note: Note, currentTime = getUnixTimestamp()) =>
    ({ type: 'OUTBOX/TAKEN', payload: { note, currentTime } }) as const,
  /** It has failed, as far as anybody can tell. */
  noteGivenUp: (note: Note, currentTime = getUnixTimestamp()) =>
    ({ type: 'OUTBOX/GIVEN_UP', payload: { note, currentTime } }) as const,
  /** These are all notes of a blockchain after a reading. */
  noteSettled: (blockchain: Blockchain, notes: readonly Note[]) =>
    ({ type: 'OUTBOX/SETTLED', payload: { blockchain, notes } }) as const,
  /** Who pays the same again means a second payment. */
  endDoubts: (purpose: string) => ({ type: 'OUTBOX/DOUBTS_ENDED', payload: { purpose } }) as const,
});
