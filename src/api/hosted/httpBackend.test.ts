/*
 * Runs the HTTP backend against the sandbox, from sign-in to live snapshots and refusals. Through
 * `order` a test plays the other side: it changes documents, causes faults or shuts strangers out,
 * and then waits until the backend has noticed. Events and snapshots are gathered in arrays or
 * objects that go on filling while the test runs, so most expectations on them are polled with
 * `vi.waitFor`.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '~/environment';
import type { HostedBackend, SignInEvent } from './face';
import { createHttpBackend } from './httpBackend';

/**
 * Two backends opened this way share no state in memory; a session passes from one to the other
 * only through the device's storage.
 */
const open = () => createHttpBackend(environment.hostedBackendUrl);

let backend: HostedBackend;
beforeEach(() => {
  backend = open();
});

function watchSignIn(from: HostedBackend): SignInEvent[] {
  const events: SignInEvent[] = [];
  from.onSignIn((event) => events.push(event));
  return events;
}

test('a sign-in is announced and outlives the application', async () => {
  const events = watchSignIn(backend);
  // The first event comes only after the stored session has been looked up, hence the wait.
  await vi.waitFor(() => expect(events).toEqual([{ user: undefined }]));
  // The two calls at once share one sign-in and the third finds the session there, so just one
  // event joins the first: two in all.
  await Promise.all([backend.ensureSignedIn(), backend.ensureSignedIn()]);
  await backend.ensureSignedIn();
  expect(events).toHaveLength(2);
  expect(events[1]!.user).toMatchObject({ isAnonymous: true });

  // A second backend stands for the next start of the application, and its first event already
  // names the same user.
  const later = watchSignIn(open());
  await vi.waitFor(() => expect(later).toEqual([events[1]]));
  // A refused sign-in rejects before anything is held, so the old session stays until the sign-out
  // below.
  await expect(backend.signInWithEmailAndPassword('ada@zorva.example', 'wrong')).rejects.toThrow('401');
  await backend.signOut();
  expect(events.at(-1)).toEqual({ user: undefined });
});

test('many subscriptions live on one stream, and come back after it broke', async () => {
  await backend.ensureSignedIn();
  const seen: Record<string, unknown> = {};
  const stops = Array.from({ length: 12 }, (_, index) =>
    backend.document(`users/${index}`).onSnapshot((snapshot) => {
      seen[snapshot.id] = snapshot.data();
    }),
  );
  // A document without fields still sends a snapshot; its key is set with the value undefined, and
  // so it counts.
  await vi.waitFor(() => expect(Object.keys(seen)).toHaveLength(12));
  await order('PUT', '/documents/users/7', { name: 'Ada' });
  await vi.waitFor(() => expect(seen['7']).toEqual({ name: 'Ada' }));

  // A sign-in opens the stream anew, as somebody else.
  await backend.signInWithEmailAndPassword('ada@zorva.example', 'correct horse');
  // It makes no difference whether the new stream already stands at this moment, since a
  // subscription begins with the snapshot of now.
  await order('PUT', '/documents/users/8', { name: 'Bo' });
  await vi.waitFor(() => expect(seen['8']).toEqual({ name: 'Bo' }));
  for (const stop of stops) stop();
});

test('what hangs or has died without a word is asked for again', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Without a replacement the spy lets requests through and only records them for `requests`.
  const asked = vi.spyOn(globalThis, 'fetch');
  vi.spyOn(console, 'warn').mockReturnValue();
  const requests = (path: string) => asked.mock.calls.filter(([url]) => String(url).includes(path)).length;
  await order('POST', '/faults', { kind: 'silence', path: '/hosted/subscriptions', times: 1 });
  const names: unknown[] = [];
  const stop = backend.document('users/cy').onSnapshot((snapshot) => names.push(snapshot.data()?.name));

  await vi.waitFor(() => expect(requests('/subscriptions/')).toBe(1));
  await vi.advanceTimersByTimeAsync(10_000);
  // A step of its own: the asynchronous advance lets promises settle, so a timer set in
  // consequence of the first step can run in this one.
  await vi.advanceTimersByTimeAsync(1_000);
  // One entry of undefined is one snapshot of a document without a name; an empty list would mean
  // that none had come.
  await vi.waitFor(() => expect(names).toEqual([undefined]));

  // Nobody gives a sign of life in a minute that takes no time.
  await vi.advanceTimersByTimeAsync(60_000);
  await vi.advanceTimersByTimeAsync(1_000);
  // The content has not changed, so only the length shows that a second snapshot arrived.
  await vi.waitFor(() => expect(names).toHaveLength(2));
  expect(requests('/events/')).toBe(2);
  await order('PUT', '/documents/users/cy', { name: 'Cy' });
  await vi.waitFor(() => expect(names.at(-1)).toBe('Cy'));
  stop();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a collection is filtered and followed', async () => {
  const ids: string[][] = [];
  const stop = backend
    .collection('pets')
    .where('kind', '==', 'cat')
    .onSnapshot(({ docs }) => ids.push(docs.map(({ id }) => id)));
  // Must be awaited before the documents are put, or the first snapshot might already hold one.
  await vi.waitFor(() => expect(ids).toEqual([[]]));
  await order('PUT', '/documents/pets/tom', { kind: 'cat' });
  await order('PUT', '/documents/pets/rex', { kind: 'dog' });
  await vi.waitFor(() => expect(ids.at(-1)).toEqual(['tom']));
  stop();
});

test('who has not signed in may be refused', async () => {
  await order('PUT', '/refuse-strangers', true);
  // `get` does not sign in by itself; with no sign-in under way it goes out without a token.
  await expect(backend.document('users/1').get()).rejects.toThrow('403');
  // What is asked during a sign-in waits for it.
  void backend.ensureSignedIn();
  expect((await backend.document('users/none').get()).data()).toBeUndefined();
  await expect(backend.call('nothing')).rejects.toThrow('404');
  await order('PUT', '/refuse-strangers', false);
});
