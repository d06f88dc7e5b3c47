import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import notifications from '~/store/notifications/workflow';
import reducer from '~/store/reducer';

const workflows = createSagaMiddleware();

/** For the components that are bound to the store. In the background, only the snackbars take their turns. */
export const store = createStore(reducer, applyMiddleware(workflows));
workflows.run(notifications);
