import { path } from '~/lib/url';
import { wait } from '~/native/clock';
import { randomUUID } from '~/native/random';
import { send } from '../transport';

export type Filter = readonly [field: string, value: string | number | boolean];

type Subscription = {
  readonly path: string;
  readonly where: readonly Filter[];
  readonly next: (snapshot: unknown) => void;
};

/** Milliseconds that the backend has for an answer. One that hangs would take a connection from other requests. */
const PATIENCE = 10_000;
/** The backend gives a sign of life every 20 seconds: a stream that is silent for longer has died without a word. */
const LONGEST_SILENCE = 60_000;
const LONGEST_PAUSE = 60_000;

const pauseAfter = (failures: number): Promise<void> => wait(Math.min(1000 * 2 ** failures, LONGEST_PAUSE));

/**
 * All live subscriptions over one stream of server-sent events: a browser opens few connections to one address, and
 * each subscription with one of its own would soon block every other request. Whatever fails is tried again.
 */
export function createLiveSnapshots(url: string, headers: () => Record<string, string>) {
  const client = randomUUID();
  const subscriptions = new Map<string, Subscription>();
  /** Ends the stream for good. */
  let ending: AbortController | undefined;
  /** The stream's connection, once the backend knows it and can be told what to send there. */
  let connection: AbortSignal | undefined;
  let failedOpenings = 0;

  const ask = (method: 'post' | 'delete', address: string, data?: unknown, signal?: AbortSignal) =>
    send({
      method,
      baseURL: url,
      url: address,
      headers: { ...headers(), 'content-type': 'application/json' },
      data,
      timeout: PATIENCE,
      signal,
    });

  /** Until it is granted: each new connection asks for everything again. */
  async function subscribe(id: string, { path: source, where }: Subscription, connection: AbortSignal) {
    for (let failures = 0; !connection.aborted && subscriptions.has(id); failures += 1) {
      try {
        await ask('post', path`/subscriptions/${client}`, { id, path: source, where }, connection);
        return;
      } catch (error) {
        if (!connection.aborted) console.warn(`There is no subscription to ${source} yet.`, error);
        await pauseAfter(failures);
      }
    }
  }

  async function keepListening(ended: AbortSignal): Promise<void> {
    while (!ended.aborted) {
      await listen(ended).catch((error) => {
        if (!ended.aborted) console.warn('The stream of live documents broke off.', error);
      });
      await pauseAfter(failedOpenings);
      failedOpenings += 1;
    }
  }

  async function listen(ended: AbortSignal): Promise<void> {
    const current = new AbortController();
    const stop = () => current.abort();
    ended.addEventListener('abort', stop);
    let silence = setTimeout(stop, PATIENCE);
    try {
      const { signal } = current;
      const response = await fetch(url + path`/events/${client}`, { headers: headers(), signal });
      if (!response.ok || !response.body) throw new Error(`Refused with ${response.status}`);
      const reader = response.body.pipeThrough(new TextDecoderStream()).getReader();
      let rest = '';
      for (let { done, value } = await reader.read(); !done; { done, value } = await reader.read()) {
        clearTimeout(silence);
        silence = setTimeout(stop, LONGEST_SILENCE);
        if (connection !== signal) {
          connection = signal;
          failedOpenings = 0;
          for (const [id, subscription] of subscriptions) void subscribe(id, subscription, signal);
        }
        const events = (rest + value).split('\n\n');
        rest = events.pop()!;
        events.forEach(deliver);
      }
    } finally {
      clearTimeout(silence);
      ended.removeEventListener('abort', stop);
      stop();
    }
  }

  function deliver(event: string): void {
    if (!event.startsWith('data: ')) return;
    const { id, snapshot } = JSON.parse(event.slice('data: '.length));
    subscriptions.get(id)?.next(snapshot);
  }

  function close(): void {
    ending?.abort();
    ending = undefined;
  }

  function open(): void {
    ending = new AbortController();
    void keepListening(ending.signal);
  }

  return {
    /** Calls `next` with each snapshot of a document or a collection, until the returned function is called. */
    subscribe(source: string, where: readonly Filter[], next: (snapshot: unknown) => void): () => void {
      const id = randomUUID();
      const subscription = { path: source, where, next };
      subscriptions.set(id, subscription);
      if (!ending) open();
      else if (connection && !connection.aborted) void subscribe(id, subscription, connection);
      return () => {
        if (!subscriptions.delete(id)) return;
        if (subscriptions.size === 0) close();
        else ask('delete', path`/subscriptions/${client}/${id}`).catch(() => {});
      };
    },

    /** Asks for everything anew, as whoever is signed in now. */
    restart(): void {
      if (!ending) return;
      close();
      open();
    },
  };
}
