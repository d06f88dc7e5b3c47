import { get } from '~/lib/path';
import type { STATE_KEY, ThunkState } from './reducer';

type Store = { readonly [STATE_KEY]: ThunkState };

const read = (mark: keyof ThunkState) => (state: Store, key: string) => get(state.thunk[mark], [key], false);

/**
 * How the latest request of a key stands; all four are false for a key that was never requested.
 *
 * @example
 * pending(state, GET_ASSETS);
 */
export const pending = read('pending');
export const fulfilled = read('fulfilled');
export const rejected = read('rejected');
export const done = read('done');
