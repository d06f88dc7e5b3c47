import { type ApplicationStore, configureStore } from '~/store/configure';
import type { Action } from '~/store/shared/actions';

/** The store without the application around it, for journeys: `page.evaluate(() => store.getState())`. */
declare global {
  var store: ApplicationStore;
  /** What was dispatched from outside the workflows, the stored state among it. */
  var dispatched: Action[];
}

globalThis.store = configureStore();
globalThis.dispatched = [];
const { dispatch } = store;
store.dispatch = (action) => {
  dispatched.push(action);
  return dispatch(action);
};
