import { randomUUID } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Question, Refusal, type Service, type Stream } from './http';

type Fields = Record<string, unknown>;
type User = { uid: string; isAnonymous: boolean; email: string; emailVerified: boolean };
type Subscription = { id: string; path: string; where: readonly [field: string, value: unknown][] };
type Client = { write(text: string): void; subscriptions: Map<string, Subscription> };

/** A function of the hosted backend, as others define it. It throws a `Refusal` to fail. */
export type HostedFunction = (values: unknown, user: User | undefined) => unknown | Promise<unknown>;

export type Hosted = Service & {
  read(path: string): Fields | undefined;
  /** Replaces a document's fields; without fields the document goes. Everybody who watches is told. */
  write(path: string, fields?: Fields): void;
  define(name: string, run: HostedFunction): void;
};

/** Milliseconds. Without it nobody could tell a quiet stream from a dead one. */
const SIGN_OF_LIFE = 20_000;

/**
 * The hosted backend: sign-in, documents and collections with live snapshots, callable functions. State lives in
 * memory; each file of `seeds/` fills the collection that it is named after, and each of `traps/` adds what others could
 * have put there.
 *
 * A reader opens one stream of events and names itself; its subscriptions then all arrive there, since a browser
 * opens few connections to one address.
 */
export function createHosted(lively: boolean): Hosted {
  const documents = new Map<string, Fields>([...readFolder('seeds'), ...(lively ? [] : readFolder('traps'))]);
  const users = new Map<string, User>();
  const accounts = new Map([['ada@zorva.example', 'correct horse']]);
  const functions = new Map<string, HostedFunction>();
  const clients = new Map<string, Client>();
  let refusesStrangers = false;

  const userOf = ({ headers }: Question): User | undefined =>
    users.get(headers.authorization?.replace('Bearer ', '') ?? '');

  function admit(question: Question): User | undefined {
    const user = userOf(question);
    if (refusesStrangers && !user) throw new Refusal(403, { message: 'Sign in first' });
    return user;
  }

  const signIn = (user: Omit<User, 'uid'>, uid: string = randomUUID()) => {
    const token = randomUUID();
    users.set(token, { ...user, uid });
    return { body: { token, user: users.get(token) } };
  };

  const snapshotOf = ({ path, where }: Subscription) => {
    const isDocument = path.split('/').length % 2 === 0;
    if (isDocument) return { id: path.split('/').at(-1), fields: documents.get(path) };
    return [...documents]
      .filter(
        ([key, fields]) =>
          key.startsWith(`${path}/`) && where.every(([name, value]) => fields[name] === value),
      )
      .map(([key, fields]) => ({ id: key.slice(path.length + 1), fields }));
  };

  const tell = (client: Client, subscription: Subscription): void =>
    client.write(`data: ${JSON.stringify({ id: subscription.id, snapshot: snapshotOf(subscription) })}\n\n`);

  function write(path: string, fields?: Fields): void {
    if (fields) documents.set(path, fields);
    else documents.delete(path);
    for (const client of clients.values())
      for (const subscription of client.subscriptions.values())
        if (path === subscription.path || path.startsWith(`${subscription.path}/`))
          tell(client, subscription);
  }

  return {
    read: (path) => documents.get(path),
    write,
    define: (name, run) => functions.set(name, run),
    routes: [
      {
        method: 'POST',
        path: '/hosted/sign-in',
        answer: ({ body }) => {
          const { email, password } = (body ?? {}) as { email?: string; password?: string };
          if (!email) return signIn({ isAnonymous: true, email: '', emailVerified: false });
          if (accounts.get(email) !== password)
            throw new Refusal(401, { message: 'Wrong e-mail or password' });
          return signIn({ isAnonymous: false, email, emailVerified: true }, email.split('@')[0]);
        },
      },
      { method: 'GET', path: '/hosted/user', answer: (question) => ({ body: userOf(question) ?? null }) },
      {
        method: 'GET',
        path: '/hosted/events/:client',
        answer:
          ({ params }): Stream =>
          (send) => {
            const client: Client = { write: send, subscriptions: new Map() };
            clients.set(params.client!, client);
            const giveSign = () => send(':\n\n');
            giveSign();
            const signs = setInterval(giveSign, SIGN_OF_LIFE);
            return () => {
              clearInterval(signs);
              // A client that came back has a newer entry, which stays.
              if (clients.get(params.client!) === client) clients.delete(params.client!);
            };
          },
      },
      {
        method: 'POST',
        path: '/hosted/subscriptions/:client',
        answer: (question) => {
          admit(question);
          const client = clients.get(question.params.client!);
          // A sign-in has just cut its stream off: with the next one it asks for everything again.
          if (!client) return { status: 202 };
          const subscription = question.body as Subscription;
          client.subscriptions.set(subscription.id, subscription);
          tell(client, subscription);
          return {};
        },
      },
      {
        method: 'DELETE',
        path: '/hosted/subscriptions/:client/:id',
        answer: ({ params }) => {
          clients.get(params.client!)?.subscriptions.delete(params.id!);
          return {};
        },
      },
      {
        method: 'GET',
        path: '/hosted/documents/*',
        answer: (question) => {
          admit(question);
          return { body: { fields: documents.get(question.params['*']!) } };
        },
      },
      {
        method: 'POST',
        path: '/hosted/functions/:name',
        answer: async (question) => {
          const user = admit(question);
          const run = functions.get(question.params.name!);
          if (!run) throw new Refusal(404, { message: `No function "${question.params.name}"` });
          return { body: { result: await run(question.body, user) } };
        },
      },
      {
        method: 'PUT',
        path: '/control/documents/*',
        answer: ({ params, body }) => {
          write(params['*']!, body as Fields);
          return {};
        },
      },
      {
        method: 'DELETE',
        path: '/control/documents/*',
        answer: ({ params }) => {
          write(params['*']!);
          return {};
        },
      },
      {
        method: 'PUT',
        path: '/control/refuse-strangers',
        answer: ({ body }) => {
          refusesStrangers = body === true;
          return {};
        },
      },
    ],
  };
}

function readFolder(name: 'seeds' | 'traps'): [string, Fields][] {
  const folder = join(import.meta.dirname, name);
  return readdirSync(folder)
    .filter((file) => file.endsWith('.json'))
    .flatMap((file) => {
      const collection = JSON.parse(readFileSync(join(folder, file), 'utf8')) as Record<string, Fields>;
      return Object.entries(collection).map(([id, fields]): [string, Fields] => [
        `${file.replace('.json', '')}/${id}`,
        fields,
      ]);
    });
}
