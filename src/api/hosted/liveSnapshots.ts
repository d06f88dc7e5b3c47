import { path } from '~/lib/url';
import { randomUUID } from '~/native/random';

export type Filter = readonly [field: string, value: string | number | boolean];
type Subscription = {
  readonly path: string;
  readonly where: readonly Filter[];
  readonly next: (snapshot: unknown) => void;
};

/** `isOpen` once the backend knows the stream, so that it can be told what to send there. */
type Stream = { readonly abort: AbortController; isOpen: boolean };

const PAUSE_BEFORE_RETRY = 3_000;

/**
 * All live subscriptions over one stream of server-sent events: a browser opens few connections to one address, and
 * each subscription with one of its own would soon block every other request.
 */
export function createLiveSnapshots(url: string, headers: () => Record<string, string>) {
  const client = randomUUID();
  const subscriptions = new Map<string, Subscription>();
  let stream: Stream | undefined;

  async function ask(method: string, address: string, data?: unknown): Promise<void> {
    const response = await fetch(url + address, {
      method,
      headers: { ...headers(), 'content-type': 'application/json' },
      body: JSON.stringify(data),
    });
    if (!response.ok) console.warn(`The hosted backend refused ${address}: ${response.status}`);
  }

  // What fails here is asked for again when the stream is open again.
  const ignoreUnreachable = (): void => {};

  const subscribe = (id: string, { path: source, where }: Subscription): Promise<void> =>
    ask('POST', path`/subscriptions/${client}`, { id, path: source, where }).catch(ignoreUnreachable);

  async function listen(stream: Stream): Promise<void> {
    const { signal } = stream.abort;
    while (!signal.aborted) {
      try {
        const response = await fetch(url + path`/events/${client}`, { headers: headers(), signal });
        if (!response.ok || !response.body) throw new Error(`Refused with ${response.status}`);
        const reader = response.body.pipeThrough(new TextDecoderStream()).getReader();
        let rest = '';
        for (let { done, value } = await reader.read(); !done; { done, value } = await reader.read()) {
          if (!stream.isOpen) {
            stream.isOpen = true;
            for (const [id, subscription] of subscriptions) void subscribe(id, subscription);
          }
          const events = (rest + value).split('\n\n');
          rest = events.pop()!;
          events.forEach(deliver);
        }
      } catch (error) {
        if (!signal.aborted) console.warn('The stream of live documents broke off.', error);
      }
      stream.isOpen = false;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_BEFORE_RETRY));
    }
  }

  function deliver(event: string): void {
    if (!event.startsWith('data: ')) return;
    const { id, snapshot } = JSON.parse(event.slice('data: '.length));
    subscriptions.get(id)?.next(snapshot);
  }

  function close(): void {
    stream?.abort.abort();
    stream = undefined;
  }

  function open(): void {
    stream = { abort: new AbortController(), isOpen: false };
    void listen(stream);
  }

  return {
    /** Calls `next` with each snapshot of a document or a collection, until the returned function is called. */
    subscribe(source: string, where: readonly Filter[], next: (snapshot: unknown) => void): () => void {
      const id = randomUUID();
      const subscription = { path: source, where, next };
      subscriptions.set(id, subscription);
      if (!stream) open();
      else if (stream.isOpen) void subscribe(id, subscription);
      return () => {
        if (!subscriptions.delete(id)) return;
        if (subscriptions.size === 0) close();
        else ask('DELETE', path`/subscriptions/${client}/${id}`).catch(ignoreUnreachable);
      };
    },
    /** Asks for everything anew, as whoever is signed in now. */
    restart(): void {
      if (!stream) return;
      close();
      open();
    },
  };
}
