/*
 * Turns store actions into calls of the analytics service. One saga registers a listener for each
 * kind of action; events pass through as they are, while pages and modals are first reduced to a
 * name. It only reads the actions and puts none of its own.
 */
import type { SagaGenerator } from 'typed-redux-saga';
import { analytics } from '~/api/analytics';
import { kebabCase } from '~/lib/kebabCase';
import {
  PUSH_PAGE,
  type pushPage,
  REPLACE_PAGE,
  RESET_PAGE,
  RESET_PAGE_STACK,
  type resetPageStack,
} from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import { ADD_SNACKBAR, type addSnackbar, SHOW_DIALOG, type showDialog } from '../notifications/actions';
import { takeEvery } from '../shared/supervisor';
import { TRACK_EVENT, type trackEvent } from './actions';

/** Tells which pages, dialogs and snackbars the user sees. Going back to a page is no new view. */
export default function* trackViews(): SagaGenerator<void> {
  yield* takeEvery(TRACK_EVENT, ({ payload }: ReturnType<typeof trackEvent>) =>
    analytics.trackEvent(payload),
  );
  // The type of pushPage stands for all three, so each of them must carry its page in
  // payload.page.
  yield* takeEvery([PUSH_PAGE, REPLACE_PAGE, RESET_PAGE], ({ payload }: ReturnType<typeof pushPage>) =>
    analytics.trackPageView(processPage(payload.page)),
  );
  yield* takeEvery(RESET_PAGE_STACK, ({ payload }: ReturnType<typeof resetPageStack>) => {
    // Of a whole new stack only the last page, the top one, is seen; an empty stack reports
    // nothing.
    const page = payload.pages.at(-1);
    if (page) analytics.trackPageView(processPage(page));
  });
  yield* takeEvery(SHOW_DIALOG, ({ payload }: ReturnType<typeof showDialog>) =>
    analytics.trackModalView(kebabCase(payload.title ?? '')),
  );
  yield* takeEvery(ADD_SNACKBAR, ({ payload }: ReturnType<typeof addSnackbar>) =>
    analytics.trackModalView(kebabCase(payload.text)),
  );
}

/** The two halves of the exchange are views of their own. */
function processPage(page: Page): string {
  if (page.name !== 'EXCHANGE_MAIN') return page.name;
  // With active 1 the view is TRADING_WALLET; any other value, or no props, gives MARKETS.
  return page.props?.active === 1 ? 'TRADING_WALLET' : 'MARKETS';
}
