/*
 * Drives the request, supervision, snapshot and polling helpers together through a Redux store
 * with the saga middleware. Each test hands `run` a workflow, dispatches actions by hand, and
 * compares promises, recorded values or action types. Where time matters, the clock is faked
 * before the first dispatch and moved step by step. The list of caught errors is shared, so it is
 * emptied before each test.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { fork, put, type SagaGenerator } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { CollectionSnapshot } from '~/api/hosted/face';
import { messageOf } from '~/lib/namedError';
import { pendingResults } from '../thunk/middleware';
import thunk from '../thunk/reducer';
import { done, pending, rejected } from '../thunk/selectors';
import type { Action } from './actions';
import { answer } from './answer';
import { combine } from './combine';
import { documentsOf, follow } from './follow';
import { outcomeOf } from './outcome';
import { pollBetween } from './poll';
import { requestTriple } from './requests';
import { supervised, takeEvery, takeLatest } from './supervisor';

const add = requestTriple('newer', 'SUMS', 'ADD', {
  request: (first: number, second: number) => ({ first, second }),
  success: (sum: number) => ({ sum }),
});
type Add = ReturnType<typeof add.request>;

/** A real store that notes what it was told, and runs the workflow. */
function run(workflow: () => SagaGenerator<unknown>) {
  const told: string[] = [];
  const workflows = createSagaMiddleware();
  // Stands last in the chain, so an action is noted before the saga middleware hands it to the
  // workflows. What a workflow puts in reply therefore comes later in `told`.
  const note = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    told.push((action as Action).type);
    return next(action);
  };
  const store = createStore(combine({ thunk }), applyMiddleware(pendingResults, workflows, note));
  // The saga middleware can run nothing until `applyMiddleware` has connected it to the store, so
  // the store is created first.
  workflows.run(workflow);
  const dispatch = store.dispatch as (action: Action) => unknown;
  return { dispatch, told, getState: store.getState };
}

const errors: unknown[] = [];
beforeEach(() => {
  errors.length = 0;
  // Keeps the first argument alone, which for `report` is the error itself.
  vi.spyOn(console, 'error').mockImplementation((error) => errors.push(error));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('each request gets its own outcome, whatever ends first', async () => {
  const { dispatch, getState } = run(function* () {
    yield* takeEvery(
      add.REQUEST,
      answer(add.failure, async ({ payload }: Add) => {
        // The first number is also the wait in milliseconds, so a test decides which request ends
        // first.
        await new Promise((resolve) => setTimeout(resolve, payload.first));
        if (payload.second < 0) throw new Error('too low');
        return add.success(payload.first + payload.second);
      }),
    );
  });
  vi.useFakeTimers();
  // These end in reverse order: 3 after 1 ms, the failure after 10 ms, 21 after 20 ms. The results
  // are still expected in the order of dispatch.
  const outcomes = [dispatch(add.request(20, 1)), dispatch(add.request(10, -1)), dispatch(add.request(1, 2))];
  // Attached before the clock moves, so that the rejection at 10 ms already has a handler and does
  // not count as unhandled.
  const settled = Promise.allSettled(outcomes);
  expect(pending(getState(), add.key)).toBe(true);
  await vi.advanceTimersByTimeAsync(20);
  expect(await settled).toMatchObject([
    { value: { sum: 21 } },
    { reason: { message: 'too low' } },
    { value: { sum: 3 } },
  ]);
  // All three share one key. The success at 20 ms comes last, so the key reads as done although
  // another request under it failed at 10 ms.
  expect([pending, done, rejected].map((read) => read(getState(), add.key))).toEqual([false, true, false]);
  // Plain objects inherit a property of this name, and a key that was never requested must not
  // read as done because of it.
  expect(done(getState(), 'constructor')).toBe(false);
});

test('an answer with the bare key settles all that wait under it, and other actions come back as they are', async () => {
  const { dispatch } = run(function* () {});
  const outcomes = [dispatch(add.request(1, 1)), dispatch(add.request(2, 2))];
  // `success` takes one result, so the second argument becomes the thunk: here the bare key,
  // without an id. Both promises then give 7, not their own sums 2 and 4.
  const answered = add.success(7, add.key);
  expect(dispatch(answered)).toBe(answered);
  expect(await Promise.all(outcomes)).toEqual([{ sum: 7 }, { sum: 7 }]);
});

test('a workflow is answered by the outcome of its own request alone', async () => {
  const outcomes: unknown[] = [];
  const { dispatch } = run(function* () {
    yield* takeEvery(
      add.REQUEST,
      answer(add.failure, async ({ payload }: Add) => {
        await new Promise((resolve) => setTimeout(resolve, payload.first));
        if (payload.second < 0) throw new Error('too low');
        return add.success(payload.first + payload.second);
      }),
    );
    // The request travels as the payload of another action, because `outcomeOf` must dispatch it
    // itself to give it the id it waits for.
    yield* takeEvery('ASK', function* ({ payload }: Action) {
      const { type } = yield* outcomeOf(payload as Add);
      outcomes.push(type);
    });
  });
  vi.useFakeTimers();
  dispatch({ type: 'ASK', payload: add.request(20, -1) });
  const other = dispatch(add.request(1, 2));
  await vi.advanceTimersByTimeAsync(1);
  await other;
  // The other request has succeeded under the same key, but with a different id, so `outcomeOf` is
  // still waiting. Its own failure comes at 20 ms.
  expect(outcomes).toEqual([]);
  await vi.advanceTimersByTimeAsync(19);
  expect(outcomes).toEqual([add.FAILURE]);
  // The clock is not moved again, so this request cannot end by itself.
  dispatch({ type: 'ASK', payload: add.request(9999, 1) });
  // Whatever answers the bare key answers all.
  dispatch(add.success(7, add.key));
  expect(outcomes).toEqual([add.FAILURE, add.SUCCESS]);
});

test('an error ends only the workflow or the handler that it happened in', () => {
  const { dispatch, told } = run(function* () {
    yield* fork(
      supervised(function* () {
        // An attached fork passes its error to its parent, where `supervised` catches it at the
        // `call`. Uncaught, it would end the root workflow and the listener below with it.
        yield* fork(function* () {
          yield* put({ type: 'STARTED' });
          throw new Error('in a child');
        });
      }),
    );
    yield* takeLatest('TRY', function* ({ payload }: Action) {
      if (payload) throw new Error('in a handler');
      yield* put({ type: 'TRIED' });
    });
  });
  dispatch({ type: 'TRY', payload: true });
  dispatch({ type: 'TRY' });
  // The first TRY fails before its put; the second is still handled, which shows that the listener
  // outlived the error.
  expect(told).toEqual(['STARTED', 'TRY', 'TRY', 'TRIED']);
  expect(errors.map(messageOf)).toEqual(['in a child', 'in a handler']);
});

test('a collection is followed past a snapshot that cannot be read, until nobody wants it', () => {
  let tell: (snapshot: CollectionSnapshot) => void = () => {};
  const stop = vi.fn();
  const source = {
    onSnapshot(next: typeof tell) {
      // Keeps the subscriber's callback, so the test can send snapshots by hand.
      tell = next;
      return stop;
    },
  };
  const snapshotOf = (documents: Record<string, object | undefined>): CollectionSnapshot => ({
    docs: Object.entries(documents).map(([id, fields]) => ({ id, data: () => fields as never })),
  });
  const updates: unknown[] = [];
  const { dispatch } = run(function* () {
    yield* takeLatest('FOLLOW', () =>
      follow(source, (snapshot) => {
        updates.push(documentsOf(snapshot));
        return { type: 'UPDATE' };
      }),
    );
  });
  dispatch({ type: 'FOLLOW' });
  // `empty` has no fields and is dropped, while b stays before a: the order is the collection's,
  // not the alphabet's.
  tell(snapshotOf({ b: { n: 1 }, empty: undefined, a: { n: 2 } }));
  // Without `docs`, `documentsOf` throws before anything is pushed. That gives the one error, and
  // the empty snapshot after it still arrives.
  tell({} as CollectionSnapshot);
  tell(snapshotOf({}));
  expect(updates).toEqual([
    [
      ['b', { n: 1 }],
      ['a', { n: 2 }],
    ],
    [],
  ]);
  expect(errors).toHaveLength(1);
  // `takeLatest` cancels the first `follow`, whose `finally` closes the channel and so calls
  // `stop`. The second subscription stays open, hence exactly one call.
  dispatch({ type: 'FOLLOW' });
  expect(stop).toHaveBeenCalledOnce();
});

test('a poller works from its start to its stop, with the start that it was given', async () => {
  vi.useFakeTimers();
  const rounds: unknown[] = [];
  const { dispatch } = run(function* () {
    yield* fork(pollBetween, 'START', 'STOP', 5000, ({ payload }: Action) => {
      rounds.push(payload);
      if (rounds.length === 2) throw new Error('one bad round');
    });
  });
  // Nothing is polling yet and the poller waits for a start alone, so this stop has no effect on
  // the next start.
  dispatch({ type: 'STOP' });
  dispatch({ type: 'START', payload: 'a' });
  dispatch({ type: 'START', payload: 'ignored' });
  // Rounds run at 0, 5000 and 10000 ms, all with 'a'. The second throws, and the third comes
  // nevertheless.
  await vi.advanceTimersByTimeAsync(10_000);
  dispatch({ type: 'STOP' });
  await vi.advanceTimersByTimeAsync(10_000);
  // The 10 seconds after the stop added no round. A new start works at once, without waiting for
  // the interval.
  dispatch({ type: 'START', payload: 'b' });
  expect(rounds).toEqual(['a', 'a', 'a', 'b']);
});
