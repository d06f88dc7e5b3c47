import { afterEach, expect, test, vi } from 'vitest';
import { factory, getAppHeader, type RequestOptions } from './http';
import { ABORTED, send, TransportError, type TransportRequest } from './transport';

const [A, B, C] = ['https://a.example', 'https://b.example', 'https://c.example'];
const refusal = { status: 500, data: { message: 'no' }, headers: {} };

/** A client whose gateways fall silent or refuse by name, and the requests that reached it. */
function clientWith({ silent = [], refusing = [] }: { silent?: string[]; refusing?: string[] } = {}) {
  const requests: TransportRequest[] = [];
  const http = factory({
    gateways: [A!, B!, C!],
    makeAppHeader: () => ({ 'Client-Version': 'zorva/test' }),
    async client(request) {
      requests.push(request);
      if (silent.includes(request.baseURL!)) throw new TransportError('late', ABORTED);
      if (refusing.includes(request.baseURL!)) throw new TransportError('refused', undefined, refusal);
      return { status: 200, data: request.baseURL, headers: {} };
    },
  });
  return { http, requests };
}

test.each<[string, Parameters<typeof clientWith>[0], RequestOptions, unknown, number]>([
  ['goes to the first gateway', {}, {}, A, 1],
  ['moves on from silent ones', { silent: [A!, B!] }, {}, C, 3],
  ['ends with nothing when all are silent', { silent: [A!, B!, C!] }, {}, undefined, 3],
  ['starts where it is told and never turns back', { silent: [B!, C!] }, { baseURL: B }, undefined, 2],
  ['takes a refusal for an answer', { refusing: [A!] }, {}, refusal, 1],
  [
    'knows no way on from a stranger',
    { silent: ['https://x.example'] },
    { baseURL: 'https://x.example' },
    undefined,
    1,
  ],
])('a request %s', async (_, gateways, options, outcome, attempts) => {
  const { http, requests } = clientWith(gateways);
  const settled = await http.get('/api', options).catch((failure: unknown) => failure);
  expect(settled).toBe(outcome);
  expect(requests).toHaveLength(attempts);
});

test('a read may be repeated, an order may not', async () => {
  const { http, requests } = clientWith();
  await http.get('/api/orders', { headers: { Accept: 'text/plain' } });
  await http.post('/api/orders', { pair: 1 });
  expect(requests[0]).toMatchObject({
    method: 'get',
    timeout: expect.any(Number),
    headers: { Accept: 'text/plain', 'Client-Version': 'zorva/test' },
  });
  expect(requests[1]).toMatchObject({
    method: 'post',
    data: { pair: 1 },
    headers: { 'Content-Type': 'application/json', 'Client-Version': 'zorva/test' },
  });
  expect(requests[1]!.timeout).toBeUndefined();
});

afterEach(() => vi.unstubAllGlobals());

test('silence counts as a time-out, and a caller may give up before', async () => {
  const asked: string[] = [];
  vi.stubGlobal('fetch', (url: string, { signal }: { signal: AbortSignal }) => {
    asked.push(url);
    return new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  });
  const http = factory({ gateways: [A!, B!], makeAppHeader: () => ({}), client: send });
  await expect(http.get('/api', { timeout: 1 })).rejects.toBeUndefined();
  expect(asked).toEqual([`${A}/api`, `${B}/api`]);

  const caller = new AbortController();
  const request = http.get('/api', { signal: caller.signal });
  caller.abort();
  await expect(request).rejects.toBeUndefined();
  expect(asked).toHaveLength(3);
});

test.each([
  [{ platformType: 'mobile', platform: 'iOS', version: '17.2' }, 'zorva/iOS-17.2/1.0.0'],
  [
    { platformType: 'desktop', platform: 'darwin', arch: 'arm64', release: '23.1' },
    'zorva/darwin-arm64-23.1/1.0.0',
  ],
  [{ platformType: 'mock', platform: 'Android', version: '7.1.2' }, 'zorva/UNKNOWN/1.0.0'],
])('the services are told of %o', (info, value) =>
  expect(getAppHeader({ getDeviceInfo: () => info as never }, '1.0.0')).toEqual({ 'Client-Version': value }),
);
