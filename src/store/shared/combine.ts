import type { Action } from './actions';
import type { Reducer } from './reducer';

type Parts = { readonly [key: string]: (state: undefined, action: Action) => unknown };
type StateOf<Given extends Parts> = { readonly [Key in keyof Given]: ReturnType<Given[Key]> };

/** One reducer made of several, each for the part of the state under its key. Unless a part changes, nothing does. */
export const combine =
  <Given extends Parts>(parts: Given): Reducer<StateOf<Given>> =>
  (state, action) => {
    const next = Object.fromEntries(
      Object.entries(parts).map(([key, reduce]) => [key, reduce(state?.[key] as undefined, action)]),
    ) as StateOf<Given>;
    return state && Object.keys(parts).every((key) => next[key] === state[key]) ? state : next;
  };
