/*
 * Offers the `HostedBackend` face over HTTP, with one session in memory and a copy of it on the
 * device. Sign-in and sign-out end in `hold`, which replaces the session, stores or removes the
 * copy, restarts the live snapshots and tells the listeners. Requests and streams ask for the
 * token when they need it, so they follow such a change. Document reads and function calls pass
 * through `ask`, which first lets a sign-in under way finish.
 */
import { get } from '~/lib/path';
import { anyRecord, type Checked, open, type Rule, required, sifted, text } from '~/lib/schema';
import { path } from '~/lib/url';
import { storage } from '~/native/storage';
import { send } from '../transport';
import type { CollectionQuery, DocumentSnapshot, HostedBackend, HostedUser, SignInEvent } from './face';
import { createLiveSnapshots, type Filter } from './liveSnapshots';

type Session = Checked<typeof readSession>;
/**
 * Reads both the answer to a sign-in and what the device has stored.
 */
const readSession = open({
  token: required(text),
  user: required(open({ uid: required(text) }) as Rule<HostedUser>),
});

type Stored = Checked<typeof readDocument>;
const readDocument = open({ id: required(text), fields: anyRecord });
const readDocuments = sifted(readDocument);

/** Under this name the device keeps who is signed in. */
export const SESSION_KEY = 'hosted-session';
const TIMEOUT = 30_000;

/** A hosted backend over plain HTTP. The sign-in outlives the application, as users expect of an account. */
export function createHttpBackend(url: string): HostedBackend {
  // Null both when nobody is signed in and before the storage has been read; `restored` tells the
  // two apart.
  let session: Session | null = null;
  const listeners = new Set<(event: SignInEvent) => void>();
  // The arrow is needed: `authorization` is declared only below, and naming it directly here would
  // throw.
  const live = createLiveSnapshots(url, () => authorization());
  const authorization = (): Record<string, string> =>
    session ? { authorization: `Bearer ${session.token}` } : {};

  const request = async (address: string, data?: unknown): Promise<unknown> => {
    // Only undefined makes a GET. Null is still posted, which is why `call` puts null in place of
    // missing values.
    const method = data === undefined ? 'get' : 'post';
    const headers = { ...authorization(), ...(data !== undefined && { 'content-type': 'application/json' }) };
    return (await send({ method, baseURL: url, url: address, headers, data, timeout: TIMEOUT })).data;
  };

  const tell = (event: SignInEvent): void => {
    for (const listener of listeners) listener(event);
  };

  function hold(next: Session | null): void {
    // Comes first, because the restarted streams and the listeners must already find the new
    // session.
    session = next;
    // A session that is not kept costs a new anonymous one at the next start, and nothing else.
    (next ? storage.setItem(SESSION_KEY, next) : storage.removeItem(SESSION_KEY)).catch(console.warn);
    live.restart();
    tell({ user: next?.user });
  }

  // What `ask` waits for. It never rejects: a failed sign-in is reported to its caller, while
  // waiting requests go out all the same.
  let signingIn: Promise<unknown> = Promise.resolve();

  function signIn(values: object): Promise<void> {
    // Uses `request`, since `ask` is meant to wait for this very sign-in.
    const signedIn = request('/sign-in', values).then((next) => hold(readSession(next)));
    signingIn = signedIn.catch(() => {});
    return signedIn;
  }

  /** Waits for a sign-in that is under way, since the backend may refuse strangers. */
  const ask = async (address: string, data?: unknown): Promise<unknown> => {
    await signingIn;
    return request(address, data);
  };

  /** Away from the network the stored session counts; only the backend can say that it has ended. */
  const restore = async (): Promise<void> => {
    // Nothing stored, an unreadable session and a failing storage all end as null.
    const stored = await storage
      .getItem(SESSION_KEY)
      .then(readSession)
      .catch(() => null);
    // Somebody may have signed in meanwhile.
    session ??= stored;
    if (!stored || session !== stored) return;
    // A failed request counts as still signed in, and only an empty answer ends the session. The
    // second comparison spares a session that began during the request.
    const user = await request('/user').catch(() => stored.user);
    if (!user && session === stored) hold(null);
  };
  // Kept for good, so the storage is read once per backend however many ask.
  let restoring: Promise<void> | undefined;
  const restored = (): Promise<void> => {
    restoring ??= restore();
    return restoring;
  };

  let ensuring: Promise<void> | undefined;

  function ensureSignedIn(): Promise<void> {
    // Taken before `signingIn` is replaced below. Read inside the function after its first wait,
    // it would be the promise of that function itself, which would then wait for its own end.
    // Waiting for an earlier sign-in keeps an anonymous one from replacing it.
    const underWay = signingIn;
    ensuring ??= (async () => {
      await restored();
      await underWay;
      if (!session) await signIn({});
    })().finally(() => {
      // Lets a later call try again after a failure or a sign-out.
      ensuring = undefined;
    });
    signingIn = ensuring.catch(() => {});
    return ensuring;
  }

  const collection = (name: string, where: readonly Filter[] = []): CollectionQuery => ({
    // Gives a new query and leaves the old one as it was. The operator can be passed over because
    // the face allows "==" alone.
    where: (field, _operator, value) => collection(name, [...where, [field, value]]),
    onSnapshot: (next) =>
      live.subscribe(name, where, (documents) => next({ docs: readDocuments(documents).map(documentOf) })),
  });

  return {
    onSignIn(next) {
      // Whoever unsubscribes before the session is restored must not be added afterwards.
      let stopped = false;
      restored().then(() => {
        if (stopped) return;
        listeners.add(next);
        next({ user: session?.user });
      });
      return () => {
        stopped = true;
        listeners.delete(next);
      };
    },
    ensureSignedIn,
    signInWithEmailAndPassword: (email, password) => signIn({ email, password }),
    signOut: async () => hold(null),
    collection: (name) => collection(name),
    document: (address) => ({
      onSnapshot: (next) =>
        live.subscribe(address, [], (document) => next(documentOf(readDocument(document)))),
      async get() {
        // Only the fields are taken from the answer; the id is the last part of the path, "7" for
        // "users/7".
        const fields = get(await ask(`/documents/${encodePath(address)}`), 'fields');
        return documentOf(readDocument({ id: address.split('/').at(-1), fields }));
      },
    }),
    call: async <Result>(name: string, values: unknown = null) =>
      get<Result>(await ask(path`/functions/${name}`, values), 'result'),
  };
}

const documentOf = ({ id, fields }: Stored): DocumentSnapshot => ({ id, data: () => fields });

/**
 * Encodes part by part, so that the slashes go on separating collection and document.
 */
const encodePath = (address: string): string =>
  address
    .split('/')
    .map((segment) => path`${segment}`)
    .join('/');
