import { environment, version } from '~/environment';
import { getDeviceInfo } from '~/native/device';
import { isAbsolute, type Response, send, type TransportError, type TransportRequest } from './transport';

export const APP_HEADER_KEY = 'Client-Version';

type Device = { readonly getDeviceInfo: typeof getDeviceInfo };
type Headers = Readonly<Record<string, string>>;

export type RequestOptions = Omit<TransportRequest, 'url'>;
/** What a failed request rejects with: the failing answer, or nothing when none arrived. */
export type FailedResponse = Response | undefined;

/**
 * The JSON client of the whole application. A path goes to the gateway that answers. While it does not, what has a time-out
 * is asked of the others, each once: it may arrive twice. An absolute address stays as it is.
 *
 * The body's type is the caller's word: whoever does not trust the service checks it.
 */
export type Http = {
  request<Body = unknown>(options: TransportRequest): Promise<Body>;
  get<Body = unknown>(url: string, options?: RequestOptions): Promise<Body>;
  post<Body = unknown>(url: string, data?: unknown, options?: RequestOptions): Promise<Body>;
  put<Body = unknown>(url: string, data?: unknown, options?: RequestOptions): Promise<Body>;
  patch<Body = unknown>(url: string, data?: unknown, options?: RequestOptions): Promise<Body>;
  /** A client for each gateway alone, for what all of them should hear. */
  each(): readonly Http[];
};

type Parts = {
  readonly makeAppHeader: (device: Device, version: string) => Headers;
  readonly client: typeof send;
  readonly gateways?: readonly string[];
};

export function factory(parts: Parts): Http {
  const { makeAppHeader, client, gateways = [] } = parts;
  const getBaseURL = makeGetBaseURL(gateways);
  /** Where every request begins: a silent gateway costs its time-out once, not each time. */
  let answering = getBaseURL();

  async function request<Body>(options: TransportRequest): Promise<Body> {
    const headers = { ...options.headers, ...makeAppHeader({ getDeviceInfo }, version) };
    const mayRepeat = options.timeout !== undefined && !isAbsolute(options.url);
    const first = options.baseURL || answering;
    let baseURL = first;
    let failure: FailedResponse;
    do {
      let hasAnswered = true;
      try {
        const { data } = await client({ ...options, baseURL, headers });
        return data as Body;
      } catch (error) {
        const { response } = error as Partial<TransportError>;
        hasAnswered = response !== undefined && response.status < 500;
        failure = response ?? failure;
      } finally {
        if (hasAnswered && baseURL !== first) answering = baseURL;
      }
      if (hasAnswered || !mayRepeat || options.signal?.aborted) break;
      baseURL = getBaseURL(baseURL);
    } while (baseURL && baseURL !== first);
    throw failure;
  }

  const withBody =
    (method: TransportRequest['method']) =>
    <Body>(url: string, data?: unknown, options: RequestOptions = {}) =>
      request<Body>({
        ...options,
        method,
        url,
        data,
        headers: { ...options.headers, 'Content-Type': 'application/json' },
      });

  return {
    request,
    // A read may be asked again elsewhere; a post with a time-out might order twice.
    get: (url, options = {}) =>
      request({ timeout: environment.patience.gateway, ...options, method: 'get', url }),
    post: withBody('post'),
    put: withBody('put'),
    patch: withBody('patch'),
    each: () => gateways.map((gateway) => factory({ ...parts, gateways: [gateway] })),
  };
}

/** Leads from one gateway to the next one, and from the last to the first. */
export const makeGetBaseURL =
  (gateways: readonly string[]) =>
  (current?: string): string | undefined => {
    const place = current ? gateways.indexOf(current) : gateways.length - 1;
    return place === -1 ? undefined : gateways[(place + 1) % gateways.length];
  };

/** Tells the services which build asks, and on what system: "zorva/iOS-17.2/2.9.1". */
export function getAppHeader(device: Device, version: string): Headers {
  return { [APP_HEADER_KEY]: `zorva/${systemOf(device.getDeviceInfo())}/${version}` };
}

function systemOf(info: ReturnType<typeof getDeviceInfo>): string {
  if (info.platformType === 'mobile') return `${info.platform}-${info.version}`;
  if (info.platformType === 'desktop') return `${info.platform}-${info.arch}-${info.release}`;
  return 'UNKNOWN';
}

// The phone's device record is complete only once the bridge is ready, so the header waits for the first request.
let appHeader: Headers | undefined;

export const http = factory({
  makeAppHeader: (device, version) => (appHeader ??= getAppHeader(device, version)),
  client: send,
  gateways: environment.apiGateway,
});
