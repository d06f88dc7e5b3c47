import type { Action } from '../shared/actions';
import { buildReducerForActions } from '../shared/reducer';
import {
  type leaveUnlock,
  POP_PAGE,
  PUSH_PAGE,
  type pushPage,
  REPLACE_PAGE,
  RESET_PAGE,
  RESET_PAGE_STACK,
  type resetPageStack,
  UPDATE_CURRENT_PAGE,
  type updateCurrentPage,
} from './actions';
import type { Page } from './pageProps';

export const STATE_KEY = 'navigator';

/** The page shown is the last one. */
export type NavigatorState = { readonly pageStack: readonly Page[] };
export const INITIAL_STATE: NavigatorState = { pageStack: [{ name: 'LANDING' }] };

export default buildReducerForActions<NavigatorState>(INITIAL_STATE, {
  [POP_PAGE]: belowLock((stack, action) => {
    if (leavesUnlock(action)) return withoutUnlock(stack);
    const isLoneUnlock = stack.length === 1 && isUnlock(stack[0]);
    return stack.slice(0, isLoneUnlock ? 1 : -1);
  }),
  [PUSH_PAGE]: belowLock<OnePage>((stack, { payload }) => [...stack, payload.page]),
  [REPLACE_PAGE]: belowLock<OnePage>((stack, { payload }) => [...stack.slice(0, -1), payload.page]),
  [RESET_PAGE]: belowLock<OnePage>((_, { payload }) => [payload.page]),
  [RESET_PAGE_STACK]: belowLock<ReturnType<typeof resetPageStack>>((_, { payload }) => [...payload.pages]),
  [UPDATE_CURRENT_PAGE]: belowLock<ReturnType<typeof updateCurrentPage>>((stack, { payload }) =>
    stack.map((page, index) =>
      index === stack.length - 1 ? ({ ...page, props: { ...page.props, ...payload.props } } as Page) : page,
    ),
  ),
});

type Stack = readonly Page[];
type OnePage = ReturnType<typeof pushPage>;

/**
 * After a long pause the unlock page lies over the others as a lock. A payment that ends meanwhile still moves its
 * pages, but below the lock: only `leaveUnlock` lifts it.
 */
function belowLock<A extends Action>(rule: (stack: Stack, action: A) => Stack) {
  return (state: NavigatorState, action: A): NavigatorState => {
    const top = state.pageStack.at(-1);
    const isLocked = isUnlock(top) && top.props?.goBack && !leavesUnlock(action);
    return {
      ...state,
      pageStack: isLocked
        ? [...rule(state.pageStack.slice(0, -1), action), top]
        : rule(state.pageStack, action),
    };
  };
}

const leavesUnlock = (action: Action): boolean =>
  (action as Partial<ReturnType<typeof leaveUnlock>>).meta?.leavesUnlock === true;

/** An unlock that is reported twice must not take the page below with it. */
function withoutUnlock(stack: Stack): Stack {
  if (!isUnlock(stack.at(-1))) return stack;
  return stack.length > 1 ? stack.slice(0, -1) : [{ name: 'YOUR_ASSETS' }];
}

function isUnlock(page: Page | undefined): page is Extract<Page, { name: 'UNLOCK_WALLET' }> {
  return page?.name === 'UNLOCK_WALLET';
}
