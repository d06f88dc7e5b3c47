/*
 * Assembles the store from the reducers, the middlewares and the persistence, and connects it to
 * the device's signals. configureStore returns at once, while restore still waits for the stored
 * state, so early readers see the initial slices. The workflows already run by then and can react
 * to the rehydrate action.
 */
import {
  applyMiddleware,
  compose,
  createStore,
  type Middleware,
  type Store,
  type StoreEnhancer,
} from 'redux';
import createSagaMiddleware, { type Task } from 'redux-saga';
import { hostedBackend } from '~/api/hosted';
import { version } from '~/environment';
import { followDepartures, followPauses } from '~/native/application';
import { getUnixTimestamp } from '~/native/clock';
import { addOpenNotificationListener } from '~/native/push';
import { takeOver } from '~/native/windows';
import { rehydrate } from './core/actions';
import { freezeState } from './middlewares/freezeState';
import { injectState } from './middlewares/injectState';
import { reportCrashes } from './middlewares/reportCrashes';
import { persistence } from './persistence';
import reducer, { type RootState, reducers } from './reducer';
import type { Action } from './shared/actions';
import type { Dispatch } from './shared/requests';
import { report } from './shared/supervisor';
import { pendingResults } from './thunk/middleware';
import { openNotification, pauseDevice, resumeDevice } from './ui/actions';
import { notSaved } from './ui/notSaved';
import { pauseWallet, resumeWallet } from './wallets/actions';
import workflow from './workflow';

export type ApplicationStore = { readonly dispatch: Dispatch } & Store<RootState, Action>;

/**
 * Builds the one store, with every workflow listening. What was stored arrives later, as CORE/REHYDRATE, which starts
 * the boot.
 */
export function configureStore(): ApplicationStore {
  const workflows = createSagaMiddleware({ onError: report });
  // compose applies from right to left: inspection wraps createStore first, persistence next, and
  // the middlewares lie outermost. An action passes pendingResults, then the sagas' middleware,
  // then those of the mode, before it reaches the inner store.
  const store = createStore(
    reducer,
    compose(
      applyMiddleware(pendingResults, workflows, ...modeMiddlewares()),
      persistence.storePersistance(Object.keys(reducers)),
      inspection(),
    ) as StoreEnhancer,
  ) as ApplicationStore;
  // A saga can run only once createStore has mounted its middleware, so this can't move up. The
  // task is kept for restore, which may have to cancel it.
  const running = workflows.run(workflow, { dispatch: store.dispatch, hostedBackend });
  persistence.whenFull(() => store.dispatch(notSaved('full')));
  restore(store, running);
  followDevice(store);
  return store;
}

async function restore(store: ApplicationStore, running: Task): Promise<void> {
  await takeOver(() => {
    // Cancelling runs the sagas' finally blocks, which may still dispatch, so persistence is told
    // to close first.
    persistence.close();
    running.cancel();
  });
  const state = await persistence.load();
  store.dispatch(rehydrate(state, version));
  // Added after rehydrate, so that a notification is opened on the restored state and not on the
  // initial one.
  addOpenNotificationListener((notification) => store.dispatch(openNotification(notification)));
}

/** The screen and the wallet each keep their own account of how long the application was away. */
function followDevice(store: ApplicationStore): void {
  // The state is read at the moment of departure, so what is written includes the latest actions.
  followDepartures(() => persistence.writeChanges(store.getState()));
  followPauses({
    onPause() {
      store.dispatch(pauseDevice(getUnixTimestamp()));
      store.dispatch(pauseWallet());
    },
    onResume() {
      store.dispatch(resumeDevice(getUnixTimestamp()));
      store.dispatch(resumeWallet());
    },
  });
}

// The builder knows the mode, and leaves out of each build what only the others use.
const modeMiddlewares = (): Middleware[] =>
  process.env.NODE_ENV === 'production'
    ? [reportCrashes]
    : process.env.NODE_ENV === 'development'
      ? [injectState, freezeState]
      : [freezeState];

type Inspector = { readonly __REDUX_DEVTOOLS_EXTENSION__?: () => StoreEnhancer };

/** The browser's own window into the state, while developing. */
function inspection(): StoreEnhancer {
  // False outside development and undefined in a browser without the extension; either way the
  // enhancer below hands createStore on unchanged.
  const inspect =
    process.env.NODE_ENV === 'development' && (globalThis as Inspector).__REDUX_DEVTOOLS_EXTENSION__;
  return inspect ? inspect() : (next) => next;
}
