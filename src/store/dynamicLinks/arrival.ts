import { type SagaGenerator, select, take } from 'typed-redux-saga';
import {
  type leaveUnlock,
  POP_PAGE,
  PUSH_PAGE,
  type pushPage,
  REPLACE_PAGE,
  RESET_PAGE,
  RESET_PAGE_STACK,
  type resetPageStack,
} from '../navigator/actions';
import { STOP_LOADER } from '../notifications/actions';
import { getLoader } from '../notifications/selectors';
import type { Action } from '../shared/actions';
import { stopLoading } from '../ui/actions';
import { isLoading } from '../ui/selectors';
import { INIT_WALLET_SUCCESS } from '../wallets/actions';
import { isGenerated, isInitialized } from '../wallets/selectors';

// A link may open the application. What it leads to must wait until the wallet is open and shows its first page, or
// that page would take its place.

/**
 * Until the wallet has been opened, restored or made. Every such way sets its page before it stops its loader; which
 * page that is depends on the way.
 */
export function* waitForAppInit(): SagaGenerator<void> {
  if (yield* select(isInitialized)) return;
  yield* take(INIT_WALLET_SUCCESS);
  while ((yield* select(getLoader)) || (yield* select(isLoading)))
    yield* take([STOP_LOADER, stopLoading.type]);
}

/** Until the wallet page shows, or the pages that were locked come back. */
export function* waitForYourAssetsPage(): SagaGenerator<void> {
  if ((yield* select(isGenerated)) && (yield* select(isInitialized))) return;
  yield* take(leadsToWallet);
}

function leadsToWallet(action: Action): boolean {
  switch (action.type) {
    case PUSH_PAGE:
    case REPLACE_PAGE:
    case RESET_PAGE:
      return (action as ReturnType<typeof pushPage>).payload.page.name === 'YOUR_ASSETS';
    case RESET_PAGE_STACK:
      return (action as ReturnType<typeof resetPageStack>).payload.pages[0]?.name === 'YOUR_ASSETS';
    case POP_PAGE:
      return (action as Partial<ReturnType<typeof leaveUnlock>>).meta?.leavesUnlock === true;
    default:
      return false;
  }
}
