import { createRoot } from 'react-dom/client';
import { phone, phoneReady } from '~/native/bridge';
import { Root } from '~/pages/shell/Root';
import { type ApplicationStore, configureStore } from '~/store/configure';
import type { Action } from '~/store/shared/actions';
import { deserializeTransform } from '~/store/transforms';

/** The application with its store in the hands of the journeys: `page.evaluate(() => store.getState())`. */
declare global {
  var store: ApplicationStore;
  /** What was dispatched from outside the workflows, the stored state among it. */
  var dispatched: Action[];
  /** Makes amounts and big numbers of what JSON has left of them. */
  var revive: typeof deserializeTransform;
}

// Like the application, the store waits for a phone: its files cannot be reached before.
(phone() ? phoneReady() : Promise.resolve()).then(() => {
  globalThis.store = configureStore();
  globalThis.dispatched = [];
  globalThis.revive = deserializeTransform;
  const { dispatch } = store;
  Object.assign(store, {
    dispatch(action: Action) {
      dispatched.push(action);
      return dispatch(action);
    },
  });
  createRoot(document.getElementById('root')!).render(<Root store={store} />);
});
