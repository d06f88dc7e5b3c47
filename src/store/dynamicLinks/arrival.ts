import { delay, type SagaGenerator, select, take } from 'typed-redux-saga';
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
import { getCurrentPage } from '../navigator/selectors';
import { getDialog, getLoader } from '../notifications/selectors';
import type { Action } from '../shared/actions';
import { isLoading } from '../ui/selectors';
import { isGenerated, isInitialized } from '../wallets/selectors';

// A link may open the application. What it leads to must wait until the wallet is open and shows its first page, or
// that page would take its place.

/**
 * Until the wallet is open, nothing is under way, and the user has left what must be seen. Every way in sets its page before
 * it stops its loader.
 */
export function* waitForAppInit(): SagaGenerator<void> {
  while (!(yield* isOpen())) {
    yield* take();
    // Some tell what has come of a request right after its loader has gone.
    yield* delay(0);
  }
}

function* isOpen(): SagaGenerator<boolean> {
  const isBusy = (yield* select(getLoader)) || (yield* select(isLoading));
  const page = yield* select(getCurrentPage);
  const { variant } = yield* select(getDialog);
  const isHeldUp = HOLD_UP_LINKS.has(page?.name) || variant === 'success' || variant === 'danger';
  return (yield* select(isInitialized)) && !isBusy && !isHeldUp;
}

/** No link leads past a lock or new terms, nor past what tells how a payment has ended. Dialogs tell that too. */
const HOLD_UP_LINKS = new Set<string | undefined>([
  'UNLOCK_WALLET',
  'TERMS',
  'TRANSACTION_COMPLETE',
  'TRANSACTION_FAIL',
]);

/** Until the wallet page shows, or the pages that were locked come back. */
export function* waitForYourAssetsPage(): SagaGenerator<void> {
  const hasOpenWallet = (yield* select(isGenerated)) && (yield* select(isInitialized));
  if (!hasOpenWallet) yield* take(leadsToWallet);
  yield* waitForAppInit();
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
