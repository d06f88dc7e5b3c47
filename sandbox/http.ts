import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';

export type Question = {
  /** The values of the route's `:names`, decoded. */
  readonly params: Readonly<Record<string, string>>;
  readonly query: URLSearchParams;
  /** The JSON body, if there is one. */
  readonly body: unknown;
  readonly headers: IncomingMessage['headers'];
};

export type Answer = {
  readonly status?: number;
  /** Sent as JSON, text as it is. */
  readonly body?: unknown;
  readonly headers?: Readonly<Record<string, string>>;
};

/** Writes to the open response until the function that it returns is called, when the reader has gone. */
export type Stream = (write: (text: string) => void) => () => void;

export type Route = {
  readonly method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Segments that begin with ":" are parameters; a last "*" takes the rest of the path. */
  readonly path: string;
  readonly answer: (question: Question) => Answer | Stream | Promise<Answer | Stream>;
};

/** One of the sandbox's services: its routes, and what it leaves running. */
export type Service = {
  readonly routes: readonly Route[];
  readonly close?: () => void | Promise<void>;
};

export type Fault =
  | { readonly kind: 'fail'; readonly status: number; readonly body?: unknown }
  | { readonly kind: 'delay'; readonly milliseconds: number }
  /** The request is never answered. With `lostAnswer` it has been served all the same. */
  | { readonly kind: 'silence' | 'lostAnswer' };

/** What befalls a request for this path, if anything. */
export type TakeFault = (path: string) => Fault | undefined;

/** Thrown inside a route to answer with a failure. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`Refused with ${status}: ${JSON.stringify(body)}`);
  }
}

/** Serves all routes behind one address. */
export async function serve(
  port: number,
  routes: readonly Route[],
  takeFault: TakeFault = () => undefined,
): Promise<Server> {
  const server = createServer((request, response) => {
    answer(request, response, routes, takeFault).catch((error: unknown) => {
      if (!(error instanceof Refusal)) console.error('[sandbox]', request.method, request.url, error);
      const { status, body } =
        error instanceof Refusal ? error : { status: 500, body: { message: String(error) } };
      reply(response, { status, body });
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return server;
}

async function answer(
  request: IncomingMessage,
  response: ServerResponse,
  routes: readonly Route[],
  takeFault: TakeFault,
): Promise<void> {
  if (request.method === 'OPTIONS') return reply(response, { status: 204 });
  const { pathname, segments, query } = parse(request.url!);
  const fault = takeFault(pathname);
  if (fault?.kind === 'silence') return;
  if (fault?.kind === 'delay') await new Promise((resolve) => setTimeout(resolve, fault.milliseconds));
  if (fault?.kind === 'fail') return reply(response, { status: fault.status, body: fault.body });

  for (const route of routes) {
    const params = route.method === request.method && match(route.path, segments);
    if (!params) continue;
    const body = await read(request);
    const answered = await route.answer({ params, query, body, headers: request.headers });
    if (fault?.kind === 'lostAnswer') return;
    return typeof answered === 'function' ? stream(response, answered) : reply(response, answered);
  }
  reply(response, { status: 404, body: { message: `Nothing at ${request.method} ${pathname}` } });
}

function parse(url: string) {
  try {
    const { pathname, searchParams } = new URL(url, 'http://sandbox');
    return { pathname, segments: pathname.split('/').map(decodeURIComponent), query: searchParams };
  } catch {
    throw new Refusal(400, { message: 'The address is malformed' });
  }
}

function match(template: string, given: readonly string[]): Record<string, string> | undefined {
  const wanted = template.split('/');
  const open = wanted.at(-1) === '*';
  if (open ? given.length < wanted.length : given.length !== wanted.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, segment] of wanted.entries()) {
    if (segment === '*') params['*'] = given.slice(index).join('/');
    else if (segment.startsWith(':')) params[segment.slice(1)] = given[index]!;
    else if (segment !== given[index]) return undefined;
  }
  return params;
}

async function read(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const text = Buffer.concat(chunks).toString();
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, { message: 'The body is not JSON' });
  }
}

// The application is served from another address, as it is on a phone.
const OPEN_TO_ALL = {
  'access-control-allow-origin': '*',
  // The star leaves this one out.
  'access-control-allow-headers': '*, authorization',
  'access-control-allow-methods': '*',
  'access-control-max-age': '600',
};

function reply(response: ServerResponse, { status = 200, body, headers }: Answer): void {
  const isText = typeof body === 'string';
  response.writeHead(status, {
    ...OPEN_TO_ALL,
    'content-type': isText ? 'text/plain; charset=utf-8' : 'application/json',
    ...headers,
  });
  response.end(body === undefined ? undefined : isText ? body : JSON.stringify(body));
}

function stream(response: ServerResponse, start: Stream): void {
  response.writeHead(200, {
    ...OPEN_TO_ALL,
    'content-type': 'text/event-stream',
    'cache-control': 'no-cache',
  });
  const stop = start((text) => response.write(text));
  response.on('close', stop);
}
