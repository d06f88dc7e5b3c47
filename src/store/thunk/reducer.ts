/*
 * Turns each action that carries a thunk into four marks under its key. A request sets `pending`
 * and clears the other three, an answer sets `done` and either `fulfilled` or `rejected`.
 */
import type { Action } from '../shared/actions';
import { isRequest, keyOf } from './request';

export const STATE_KEY = 'thunk';

type Marks = Readonly<Record<string, boolean>>;

/** How the latest request of each key stands. */
export type ThunkState = {
  readonly pending: Marks;
  readonly fulfilled: Marks;
  readonly rejected: Marks;
  /** Fulfilled or rejected. */
  readonly done: Marks;
};

export const INITIAL_STATE: ThunkState = { pending: {}, fulfilled: {}, rejected: {}, done: {} };

export default function thunk(state: ThunkState = INITIAL_STATE, action: Action): ThunkState {
  // The same object goes back, so that selectors see no change.
  if (!action.meta?.thunk) return state;
  const key = keyOf(action.meta.thunk);
  const done = !isRequest(action);
  // Only an `error` of exactly true makes an answer a failure.
  const failed = action.error === true;
  return {
    pending: { ...state.pending, [key]: !done },
    fulfilled: { ...state.fulfilled, [key]: done && !failed },
    rejected: { ...state.rejected, [key]: done && failed },
    done: { ...state.done, [key]: done },
  };
}
