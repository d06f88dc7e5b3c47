import type { Action } from './actions';

// A handler names the action that it expects: the table's key has already decided which one arrives.
type Handler<State> = { handle(state: State, action: Action): State }['handle'];
export type Handlers<State> = { readonly [type: string]: Handler<State> };
export type Reducer<State> = (state: State | undefined, action: Action) => State;

/** A slice's rules as a table from action type to handler; every other action leaves the slice as it is. */
export const buildReducerForActions =
  <State>(initialState: State, handlers: Handlers<State>): Reducer<State> =>
  (state = initialState, action) =>
    Object.hasOwn(handlers, action.type) ? handlers[action.type]!(state, action) : state;
