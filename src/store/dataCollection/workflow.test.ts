/*
 * Runs the real reducer and workflow in a small store, with a fake clock and a stubbed document,
 * to check what is recorded and when outside code loads. The tests share the page, the recorder's
 * mocks and the workflow module's own memory, so their order matters: the second one builds on a
 * recorder that was never asked for.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import { APP_READY, rehydrate, reset } from '../core/actions';
import { combine } from '../shared/combine';
import { optIn, optOut } from './actions';
import reducer from './reducer';
import { isActive, isUserDecisionExpressed } from './selectors';
import workflow from './workflow';

const page = globalThis as { dataLayer?: object[]; recorder?: object };
const recorder = { restart: vi.fn(), shutdown: vi.fn() };
const loaded: string[] = [];

beforeEach(() => {
  // The 0.7 seconds are there to be dropped: the first test expects a whole number of seconds,
  // ending in :41.
  vi.useFakeTimers({ now: new Date('2026-12-19T15:28:41.700Z') });
  vi.stubGlobal('document', {
    createElement: () => ({}),
    head: { append: ({ src }: { src: string }) => loaded.push(src) },
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

function start() {
  const workflows = createSagaMiddleware();
  const store = createStore(combine({ dataCollection: reducer }), applyMiddleware(workflows));
  workflows.run(workflow);
  return store;
}

test('where nothing is recorded, a choice is kept all the same, and nobody waits for ever', async () => {
  const { dispatch, getState } = start();
  expect(isUserDecisionExpressed(getState())).toBe(false);
  // The repeated opt-out stays on record as a third entry, and reset removes none of them.
  for (const action of [optIn(), optOut(), optOut(), reset()]) dispatch(action);
  const { userActions } = getState().dataCollection;
  expect(userActions.map(({ action }) => action)).toEqual(['opt-in', 'opt-out', 'opt-out']);
  expect(userActions[0]).toMatchObject({
    dateTime: 1797694121,
    dateTimeHuman: expect.stringMatching(/:41[+-]/),
  });
  expect([isUserDecisionExpressed(getState()), isActive(getState())]).toEqual([true, false]);
  // Twice the 60 seconds after which the wait gives up by default, so no timer may be left.
  await vi.advanceTimersByTimeAsync(120_000);
  expect([page.dataLayer, vi.getTimerCount()]).toEqual([[], 0]);
});

test('outside code is loaded, and records, only for those whose last choice was yes', async () => {
  Object.assign(environment, { sessionRecording: { enabled: true }, tagManagerContainerId: 'a/b' });
  const { dispatch, getState } = start();
  dispatch({ type: APP_READY });
  dispatch(optOut());
  await vi.advanceTimersByTimeAsync(1000);
  expect([page.dataLayer, loaded]).toEqual([[], []]);

  dispatch(optIn());
  await vi.advanceTimersByTimeAsync(1000);
  // One signal comes from the look at 0 ms and one from the look at 1000 ms, yet the script is
  // loaded once.
  expect(page.dataLayer).toEqual([{ event: 'startanalytics' }, { event: 'startanalytics' }]);
  expect(loaded).toEqual(['https://tags.example/container.js?id=a%2Fb']);
  dispatch(optOut());
  // The recorder has been asked for by now, so this opt-out waits past the usual 60 seconds and
  // still shuts down a recorder that comes after 120.
  await vi.advanceTimersByTimeAsync(120_000);
  page.recorder = recorder;
  await vi.advanceTimersByTimeAsync(100);
  expect([recorder.restart.mock.calls.length, recorder.shutdown.mock.calls.length]).toEqual([0, 1]);

  dispatch(optIn());
  const next = start();
  next.dispatch(rehydrate(getState(), '2.9.1'));
  next.dispatch({ type: APP_READY });
  // The first restart comes from the opt-in just above, the second from APP_READY in the new
  // store, which took the consent from the stored state.
  expect([recorder.restart.mock.calls.length, recorder.shutdown.mock.calls.length]).toEqual([2, 1]);
});
