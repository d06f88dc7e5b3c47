/*
 * Ties the application-wide actions to their handlers and then starts the workflows of the single
 * pages, handing them the services. An action that carries an `unhandledError` is reported and
 * followed by `genericError`, whose handler leads to the error page. The exit has a watcher of its
 * own that serves one request.
 */
import { fork, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { exit } from '~/native/application';
import { rehydrate } from '../core/actions';
import { resetPage } from '../navigator/actions';
import { getCurrentPage } from '../navigator/selectors';
import type { Action } from '../shared/actions';
import type { Services, Workflow } from '../shared/services';
import { report, start, supervised, takeEvery, takeLatest } from '../shared/supervisor';
import { RESET_WALLET } from '../wallets/actions';
import { bootUi, exitApplication, genericError, resetApplication, resumeDevice } from './actions';
import { onBoot, onRehydrate } from './boot';
import changePassword from './changePassword/workflow';
import editableTokenDetails from './editableTokenDetails/workflow';
import forceEnrollToken from './forceEnrollToken/workflow';
import { lock, onResume } from './lock';
import newTransaction from './newTransaction/workflow';
import passwordPromptModal from './passwordPromptModal/workflow';
import pushTagsWorkflow from './pushTags/workflow';
import { onReset } from './reset';
import restorePhrase from './restorePhrase/workflow';
import sendUsAReport from './sendUsAReport/workflow';
import tradingWalletForms from './tradingWalletForms/workflow';
import unlockWalletWorkflow from './unlockWallet/workflow';

/** The workflows of the older pages and widgets, in the order in which they start. */
const pages: readonly Workflow[] = [
  unlockWalletWorkflow,
  restorePhrase,
  changePassword,
  sendUsAReport,
  pushTagsWorkflow,
  passwordPromptModal,
  newTransaction,
  tradingWalletForms,
  forceEnrollToken,
  editableTokenDetails,
];

/** Boots the application, locks it, resets it, ends it, and shows what nobody else could handle. */
export default function* ui(services: Services): SagaGenerator<void> {
  // Forked because it waits in a `take`; run in line, it would hold back everything below until
  // somebody asks for the exit.
  yield* fork(supervised(watchExitApplication));
  yield* takeLatest(resetApplication.type, onReset);
  yield* takeLatest(resumeDevice.type, onResume);
  yield* takeLatest(rehydrate.type, onRehydrate);
  yield* takeLatest(bootUi.type, onBoot);
  yield* takeLatest(genericError.type, goToGenericError);
  yield* takeEvery(hasUnhandledError, onUnhandledError);
  // Without an unlock page the wallet would stay closed for the rest of the run.
  yield* takeEvery(RESET_WALLET, lock);
  // Comes last, so that whatever a page workflow dispatches while starting already finds the
  // watchers above.
  yield* start(pages, services);
}

/**
 * There is no loop around the `take`: after the first request the watcher is done, and `exit` is
 * not called twice.
 */
function* watchExitApplication(): SagaGenerator<void> {
  yield* take(exitApplication.type);
  exit();
}

/**
 * Looks at the current page first, so a series of errors resets the pages once and not again for
 * each error.
 */
function* goToGenericError(): SagaGenerator<void> {
  const page = yield* select(getCurrentPage);
  if (page?.name !== 'GENERIC_ERROR') yield* put(resetPage({ name: 'GENERIC_ERROR' }));
}

type WithUnhandledError = Action & { readonly unhandledError?: unknown };

/**
 * Serves as a pattern over all actions, whatever their type. It goes by truthiness: an action
 * whose `unhandledError` is undefined passes by.
 */
const hasUnhandledError = (action: WithUnhandledError): boolean => Boolean(action.unhandledError);

function* onUnhandledError({ unhandledError }: WithUnhandledError): SagaGenerator<void> {
  report(unhandledError);
  yield* put(genericError());
}
