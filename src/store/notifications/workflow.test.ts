/*
 * Runs the real reducer and workflow in a small store on a fake clock, and reads through the
 * selectors what the user would see. `start` builds the store and `follow` moves the clock in
 * steps of 100 ms, noting changes, so that the snackbar tests can compare whole timelines. The
 * remaining tests dispatch actions and look at the state straight away.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rehydrate } from '../core/actions';
import type { Action } from '../shared/actions';
import { combine } from '../shared/combine';
import {
  addSeenDialog,
  addSnackbar,
  closeDialog,
  showDialog,
  startLoader,
  stopLoader,
  takeBackSnackbar,
} from './actions';
import reducer from './reducer';
import {
  getDialog,
  getLoader,
  getSeenDialogs,
  getSeenDialogsId,
  getShowingSnackbar,
  isDialogShowing,
} from './selectors';
import workflow from './workflow';

beforeEach(() => {
  // The 700 ms matter to the test of `seenAt`, which has to round down.
  vi.useFakeTimers({ now: new Date('2026-12-19T15:28:41.700Z') });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Each call gives a store and a workflow of its own, which is how one test can play two runs of
 * the application. The middleware has to be in the store before `run`, or redux-saga throws.
 */
function start() {
  const workflows = createSagaMiddleware();
  const store = createStore(combine({ notifications: reducer }), applyMiddleware(workflows));
  workflows.run(workflow);
  return { dispatch: store.dispatch as (action: Action) => unknown, getState: store.getState };
}

/** What is on the screen, with the time since each change. Does what is planned for a time, in milliseconds. */
async function follow(plan: Readonly<Record<number, () => unknown>>, { getState }: ReturnType<typeof start>) {
  const seen: string[] = [];
  for (let time = 0; time <= 9000; time += 100) {
    // The plan acts before the look, so a change made at 3000 is noted at 3000.
    plan[time]?.();
    const { text, show } = getShowingSnackbar(getState());
    const now = getLoader(getState()) ? 'loader' : `${text} ${show ? 'shows' : 'leaves'}`;
    // `slice(5)` cuts off the four digits and the space, so that equal states at different times
    // count as one.
    if (seen.at(-1)?.slice(5) !== now) seen.push(`${String(time).padStart(4)} ${now}`);
    await vi.advanceTimersByTimeAsync(100);
  }
  return seen;
}

test('snackbars show one after the other, and one that repeats the last is dropped', async () => {
  const store = start();
  const { dispatch, getState } = store;
  // The second b is dropped. The first a comes at 500, stays 2500 ms until 3000, and b follows 300
  // ms later.
  for (const text of ['a', 'b', 'b', 'a']) dispatch(addSnackbar(text));
  // The queue is looked at every 500 ms while it is empty, and at once after a snackbar has gone.
  expect(await follow({}, store)).toEqual([
    '   0  leaves',
    ' 500 a shows',
    '3000 a leaves',
    '3300 b shows',
    '5800 b leaves',
    '6100 a shows',
    '8600 a leaves',
    '8900  leaves',
  ]);
  const before = getState();
  await vi.advanceTimersByTimeAsync(5000);
  // Identity, not equality: CLEAN_SNACKBARS builds a new state even if nothing goes, so an idle
  // workflow that dispatched it would fail here.
  expect(getState()).toBe(before);
});

test('the time of a snackbar begins when it can be seen, and ends when it is taken back', async () => {
  const store = start();
  const { dispatch } = store;
  const plan = {
    0: () => {
      dispatch(startLoader());
      // The id doubles as the text: the texts must differ or the reducer drops them, and the ids
      // are needed to take b and c back.
      for (const id of ['a', 'b', 'c', 'd']) dispatch(addSnackbar(id, { id }));
    },
    3000: () => dispatch(stopLoader()),
    // Too early for who reads, and then late enough.
    3900: () => dispatch(startLoader()),
    4400: () => dispatch(stopLoader()),
    5900: () => dispatch(startLoader()),
    6400: () => dispatch(stopLoader()),
    7200: () => {
      for (const id of ['b', 'c']) dispatch(takeBackSnackbar(id));
    },
  };
  // Covered after 400 ms, a has to come again at 4500; covered after another 1400 ms, it counts as
  // read and b is next. At 7200 b is on the screen and leaves, while c still waits and vanishes
  // unseen, so d follows.
  expect(await follow(plan, store)).toEqual([
    '   0 loader',
    '3000  leaves',
    '3500 a shows',
    '3900 loader',
    '4400  leaves',
    '4500 a shows',
    '5900 loader',
    '6400  leaves',
    '6800 b shows',
    '7200 b leaves',
    '7600 d shows',
  ]);
});

test('a dialog has its ten fields, takes the place of another one, and goes', () => {
  const { dispatch, getState } = start();
  dispatch(showDialog({ title: 'first', primaryButton: { text: 'OK' } }));
  // `onClick` is no field of a dialog and is lost, because `showDialog` picks its fields by name.
  // `toEqual` passes over those that are undefined.
  dispatch(showDialog({ title: 'second', onClick: 'more' } as object));
  expect(getDialog(getState())).toEqual({ title: 'second', closeable: true });
  dispatch(closeDialog());
  // Without a dialog `getDialog` gives an empty object, so the second selector is needed to tell
  // that from an empty dialog.
  expect([getDialog(getState()), isDialogShowing(getState())]).toEqual([{}, false]);
});

test('only what was seen outlives the application', () => {
  const first = start();
  for (const action of [
    addSeenDialog('x'),
    addSeenDialog('x'),
    addSnackbar('a'),
    startLoader(),
    showDialog({}),
  ])
    first.dispatch(action);
  const second = start();
  // Stands for a restart: the new store takes over the state that the first one ended with.
  second.dispatch(rehydrate(first.getState(), '2.9.1'));
  expect(second.getState().notifications).toEqual({
    snackbars: [],
    loader: false,
    seenDialogs: getSeenDialogs(first.getState()),
  });
  expect(getSeenDialogsId(second.getState())).toEqual(['x', 'x']);
  const [seen] = getSeenDialogs(second.getState());
  expect(seen).toMatchObject({ dialogId: 'x', seenAt: 1797694121 });
  // Day and hour stay open, as they depend on the time zone of the machine; the seconds do not.
  expect(seen!.seenAtHuman).toMatch(/^[A-Z][a-z]{2} Dec \d{2} 2026 \d\d:\d\d:41 GMT[+-]\d{4}$/);
});

test('one stop ends all starts of the loader', () => {
  const { dispatch, getState } = start();
  for (const action of [startLoader(), startLoader(), stopLoader()]) dispatch(action);
  expect(getLoader(getState())).toBe(false);
});
