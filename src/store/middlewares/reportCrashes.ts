import type { Middleware } from 'redux';
import { crashReporter } from '~/api/crashReports';
import { withoutSecrets } from '~/lib/withoutSecrets';
import type { Action } from '../shared/actions';

/** A crash report tells which actions led to it, the last one whole, and the state that they left. */
export const reportCrashes: Middleware = (store) => {
  let lastAction: Action | undefined;
  crashReporter.setContext(() => withoutSecrets({ lastAction, state: store.getState() }));
  return (next) => (action) => {
    lastAction = action as Action;
    crashReporter.leaveTrace(lastAction.type);
    return next(action);
  };
};
