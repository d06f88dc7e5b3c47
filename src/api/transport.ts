export type TransportRequest = {
  readonly method?: 'get' | 'post' | 'put' | 'patch' | 'delete';
  /** A path below `baseURL`, or an absolute address. */
  readonly url: string;
  readonly baseURL?: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** Any JSON value. */
  readonly data?: unknown;
  /** Milliseconds. */
  readonly timeout?: number;
  /** Lets the caller give the request up. */
  readonly signal?: AbortSignal;
};

export type Response = {
  readonly status: number;
  /** Parsed when it is JSON, else the text as it came. */
  readonly data: unknown;
  readonly headers: Readonly<Record<string, string>>;
};

export class TransportError extends Error {
  override readonly name = 'TransportError';
  constructor(
    message: string,
    /** Absent when no answer arrived. */
    readonly response?: Response,
  ) {
    super(message);
  }
}

/**
 * Sends one request and gives the answer; every status outside 200 to 299 is a failure.
 *
 * @example
 * const { data } = await send({ url: 'https://rates.example/data', timeout: 30_000 });
 */
export async function send(request: TransportRequest): Promise<Response> {
  const { method = 'get', headers, data } = request;
  const response = await orFail(request, async (signal) => {
    const answer = await fetch(addressOf(request), {
      method: method.toUpperCase(),
      headers,
      body: data === undefined ? undefined : JSON.stringify(data),
      signal,
    });
    // The time-out counts until the last byte: a server may fall silent in the middle of a body.
    const text = await answer.text();
    return { status: answer.status, data: parse(text), headers: Object.fromEntries(answer.headers) };
  });
  if (response.status < 200 || response.status > 299)
    throw new TransportError(`Request failed with status ${response.status}`, response);
  return response;
}

const addressOf = ({ url, baseURL }: TransportRequest): string =>
  baseURL && !isAbsolute(url) ? baseURL.replace(/\/+$/, '') + url : url;

export const isAbsolute = (url: string): boolean => /^[a-z][a-z\d+.-]*:/i.test(url);

async function orFail<T>(
  { timeout, signal }: TransportRequest,
  exchange: (signal: AbortSignal) => Promise<T>,
): Promise<T> {
  const controller = new AbortController();
  const stop = (reason?: unknown) => controller.abort(reason);
  const timer =
    timeout === undefined
      ? undefined
      : setTimeout(() => stop(new Error(`No answer within ${timeout} ms`)), timeout);
  signal?.addEventListener('abort', stop);
  if (signal?.aborted) stop();
  try {
    return await exchange(controller.signal);
  } catch (error) {
    throw new TransportError(error instanceof Error ? error.message : String(error));
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', stop);
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
