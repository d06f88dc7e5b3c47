/*
 * Runs the user workflow and the real reducer against an imitated backend. Signing in or out
 * answers nothing by itself: the backend tells the listener registered through `onSignIn`, and the
 * tests read the outcome from the store. They also push document snapshots and errors by hand.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { expect, test, vi } from 'vitest';
import type { HostedBackend, HostedUser, SignInEvent } from '~/api/hosted/face';
import { rehydrate } from '../core/actions';
import { combine } from '../shared/combine';
import type { Dispatch } from '../shared/requests';
import { pendingResults } from '../thunk/middleware';
import { loginRequest, logoutRequest } from './actions';
import reducer from './reducer';
import { getData, getEmail, getIsAnonymous, getUid } from './selectors';
import workflow from './workflow';

const anonymous: HostedUser = { uid: '7', isAnonymous: true, email: '', emailVerified: false };
const known: HostedUser = { uid: '8', isAnonymous: false, email: 'a@b.example', emailVerified: true };

/** A backend that reports as a real one does: who is signed in is told, not answered. At first it may refuse. */
function start(refusals = 0) {
  // Does nothing until the workflow has registered its listener.
  let tell: (event: SignInEvent) => void = () => {};
  // Holds the live listeners by document path. Stopping one removes its entry, so the keys show
  // exactly which documents are being followed.
  const followed = new Map<
    string,
    (snapshot: { id: string; data(): Record<string, unknown> | undefined }) => void
  >();
  const hostedBackend: HostedBackend = {
    onSignIn(next) {
      tell = next;
      // The first report says that nobody is signed in, which is what makes the workflow sign in
      // anonymously.
      next({ user: null });
      return () => {};
    },
    async ensureSignedIn() {
      // Counts down before the check: with 2 refusals, the attempts leave 1, 0 and -1, so the
      // third one succeeds.
      refusals -= 1;
      if (refusals >= 0) throw new Error('refused');
      tell({ user: anonymous });
    },
    signInWithEmailAndPassword: async (_, password) => {
      if (password !== 'right') throw new Error('refused');
      tell({ user: known });
    },
    signOut: async () => tell({ user: null }),
    document: (path) => ({
      onSnapshot(next) {
        followed.set(path, next);
        return () => followed.delete(path);
      },
      // The workflow is expected to follow documents and never to fetch them; a fetch would fail
      // here.
      get: () => Promise.reject(new Error('not asked')),
    }),
    collection: () => Promise.reject(new Error('not asked')) as never,
    call: () => Promise.reject(new Error('not asked')),
  };
  const workflows = createSagaMiddleware();
  // `pendingResults` lets the dispatch of a request return a promise of its outcome, which the
  // tests await.
  const store = createStore(combine({ user: reducer }), applyMiddleware(pendingResults, workflows));
  const dispatch = store.dispatch as Dispatch;
  workflows.run(workflow, { dispatch, hostedBackend });
  return {
    dispatch,
    read: <Value>(selector: (state: ReturnType<typeof store.getState>) => Value) =>
      selector(store.getState()),
    followed,
    // Throws if nobody follows the path, so it also checks that the document is being followed.
    // Without `fields` it plays a document that does not exist.
    update: (path: string, fields?: Record<string, unknown>) =>
      followed.get(path)!({ id: path, data: () => fields }),
    report: (error: unknown) => tell({ error }),
  };
}

test('signs in anonymously by itself, and follows the document of whoever is signed in', async () => {
  const { dispatch, followed, read, report, update } = start();
  // However late it comes, it does not outlive what the backend says.
  dispatch(rehydrate({ user: { uid: '6' } }, '2.9.1'));
  await vi.waitFor(() => expect(read(getUid)).toBe('7'));
  expect(read(getIsAnonymous)).toBe(true);
  update('users/7', { level: 1 });
  expect(read(getData)).toEqual({ level: 1 });
  // An error from the listener is no sign-out: the document of user 7 must still be followed
  // afterwards, or the next update would throw.
  report(new Error('for a moment'));
  update('users/7');
  expect(read(getData)).toEqual({});

  await expect(dispatch(loginRequest('a@b.example', 'wrong'))).rejects.toThrow('refused');
  expect(read(getUid)).toBe('7');
  // A second request takes the place of the first, and its outcome is for both.
  await Promise.all(['wrong', 'right'].map((password) => dispatch(loginRequest('a@b.example', password))));
  // The change of user has ended the following of 'users/7'; only the new document is left.
  expect([read(getEmail), [...followed.keys()]]).toEqual(['a@b.example', ['users/8']]);

  // Nobody stays signed out: the report of no user leads to another anonymous sign-in.
  await dispatch(logoutRequest());
  await vi.waitFor(() => expect(read(getUid)).toBe('7'));
});

test('a sign-in that fails is tried again until somebody is signed in', async () => {
  vi.useFakeTimers();
  const { dispatch, read } = start(2);
  dispatch(rehydrate({}, '2.9.1'));
  // Two attempts are refused, and the waits between them add up to 20 seconds: after 19 there is
  // still no user, and one second later the third attempt has brought one.
  await vi.advanceTimersByTimeAsync(19_000);
  expect(read(getUid)).toBe('');
  await vi.advanceTimersByTimeAsync(1000);
  expect(read(getUid)).toBe('7');
  vi.useRealTimers();
});
