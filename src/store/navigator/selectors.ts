import type { Page } from './pageProps';
import type { NavigatorState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]: NavigatorState };

export const getPageStack = (state: Store): readonly Page[] => state.navigator.pageStack;
export const getPageStackLength = (state: Store): number => getPageStack(state).length;
export const getCurrentPage = (state: Store): Page | undefined => getPageStack(state).at(-1);
export const getPreviousPage = (state: Store): Page | undefined => getPageStack(state).at(-2);

/** The wallet waits for its unlock, also below a warning. */
export const isUnlockPending = (state: Store): boolean =>
  getPageStack(state).some(({ name }) => name === 'UNLOCK_WALLET');

/** The unlock page is on top: until it goes, nothing else may be reached. */
export const isLocked = (state: Store): boolean => getCurrentPage(state)?.name === 'UNLOCK_WALLET';
