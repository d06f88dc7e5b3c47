import type { Action } from './actions';
import type { Reducer } from './reducer';

// biome-ignore lint/suspicious/noExplicitAny: reducers of any state are combined, each keeps its own type.
type Reducers = { readonly [key: string]: Reducer<any> };
export type StateOf<Parts extends Reducers> = { readonly [Key in keyof Parts]: ReturnType<Parts[Key]> };

/** One reducer made of several, each for the part of the state under its key. Unless a part changes, nothing does. */
export const combine =
  <Parts extends Reducers>(parts: Parts): Reducer<StateOf<Parts>> =>
  (state, action: Action) => {
    const next = Object.fromEntries(
      Object.entries(parts).map(([key, reduce]) => [key, reduce(state?.[key], action)]),
    ) as StateOf<Parts>;
    return state && Object.keys(parts).every((key) => next[key] === state[key]) ? state : next;
  };
