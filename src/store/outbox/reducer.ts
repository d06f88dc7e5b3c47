import { rehydrate } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import { endDoubts, noteGivenUp, noteSettled, noteSigned, noteTaken } from './actions';
import { giveUp, type Note } from './note';

export const STATE_KEY = 'outbox';

/** What was signed and may still arrive, the oldest first. */
export type OutboxState = { readonly notes: readonly Note[] };

export const INITIAL_STATE: OutboxState = { notes: [] };

/** A reset of the application keeps all of it: what has left does not come back. */
export default buildReducerForActions(INITIAL_STATE, {
  [noteSigned.type]: ({ notes }, { payload: { note } }: ReturnType<typeof noteSigned>) => ({
    notes: [...notes.filter(({ hash }) => hash !== note.hash), note],
  }),
  [noteTaken.type]: (state, { payload: { note } }: ReturnType<typeof noteTaken>) =>
    change(state, isOpen(note), (known) => ({ ...known, standing: 'on its way' })),
  [noteGivenUp.type]: (state, { payload: { note } }: ReturnType<typeof noteGivenUp>) =>
    change(state, isOpen(note), (known) => ({ ...giveUp(known), gasPrice: note.gasPrice })),
  [endDoubts.type]: (state, { payload: { purpose } }: ReturnType<typeof endDoubts>) =>
    change(
      state,
      (note) => note.purpose === purpose && Boolean(note.isDoubted),
      (note) => ({ ...note, isDoubted: false }),
    ),
  [noteSettled.type]: ({ notes }, { payload }: ReturnType<typeof noteSettled>) => ({
    notes: [...notes.filter(({ blockchain }) => blockchain !== payload.blockchain), ...payload.notes],
  }),
  [WALLET_REPLACED]: () => INITIAL_STATE,
  // What was leaving when the application ended may have arrived or not.
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ notes = [] }) => ({
    notes: notes.map((note) => (note.standing === 'leaving' ? giveUp(note) : note)),
  })),
});

/** A block has the last word: a reading may have told of it meanwhile. */
const isOpen =
  ({ hash }: Note) =>
  (known: Note): boolean =>
    known.hash === hash && known.block === undefined;

const change = (
  state: OutboxState,
  isMeant: (note: Note) => boolean,
  update: (note: Note) => Note,
): OutboxState =>
  state.notes.some(isMeant)
    ? { notes: state.notes.map((note) => (isMeant(note) ? update(note) : note)) }
    : state;
