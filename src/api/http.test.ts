/*
 * Checks which gateways a request tries and what it carries. The first tests give `factory` a fake
 * transport that records each request before it answers or fails by base URL, so outcomes can be
 * held against attempts. The time-out test runs the real `send` over a stubbed `fetch`. A client
 * remembers the gateway that answered, so clients are never shared between tests.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { factory, getAppHeader, type RequestOptions } from './http';
import { send, TransportError, type TransportRequest } from './transport';

const [A, B, C] = ['https://a.example', 'https://b.example', 'https://c.example'];
/**
 * The limit is 500: this 503 sends a repeatable request on to the next gateway, while the 404
 * below is an answer and ends the round.
 */
const gatewayTrouble = { status: 503, data: '', headers: {} };
const refusal = { status: 404, data: { message: 'no' }, headers: {} };

type Gateways = { down?: string[]; inTrouble?: string[]; refusing?: string[] };

/** A client whose gateways misbehave by name, and the addresses that it has asked. */
function clientWith(gateways: Gateways = {}) {
  const requests: TransportRequest[] = [];
  const http = factory({
    gateways: [A!, B!, C!],
    makeAppHeader: () => ({ 'Client-Version': 'zorva/test' }),
    async client(request) {
      requests.push(request);
      const { down = [], inTrouble = [], refusing = [] } = gateways;
      if (down.includes(request.baseURL!)) throw new TransportError('no answer');
      if (inTrouble.includes(request.baseURL!)) throw new TransportError('trouble', gatewayTrouble);
      if (refusing.includes(request.baseURL!)) throw new TransportError('refused', refusal);
      return { status: 200, data: request.baseURL, headers: {} };
    },
  });
  // Empties the record as it reads it, so each call gives only the attempts since the last one.
  const asked = () => requests.splice(0).map(({ baseURL }) => baseURL);
  return { http, gateways, requests, asked };
}

const failureOf = (failure: unknown) => failure;

// In the third row A and C fail without a response and B with 503. C's silence does not overwrite
// B's response, so the caller gets the 503. In the fourth the round starts at B, passes C and
// wraps to A.
test.each<[string, Gateways, RequestOptions, unknown, (string | undefined)[]]>([
  ['goes to the first gateway', {}, {}, A, [A]],
  ['moves on from those that do not answer', { down: [A!], inTrouble: [B!] }, {}, C, [A, B, C]],
  ['asks each of them once', { down: [A!, C!], inTrouble: [B!] }, {}, gatewayTrouble, [A, B, C]],
  ['comes from the last to the first', { down: [B!, C!] }, { baseURL: B }, A, [B, C, A]],
  ['takes a refusal for an answer', { refusing: [A!] }, {}, refusal, [A]],
  ['knows no way on from a stranger', { down: ['x'] }, { baseURL: 'x' }, undefined, ['x']],
])('a request %s', async (_, gateways, options, outcome, attempts) => {
  const { http, asked } = clientWith(gateways);
  expect(await http.get('/api', options).catch(failureOf)).toBe(outcome);
  expect(asked()).toEqual(attempts);
});

test('every request begins at the gateway that has answered', async () => {
  const { http, gateways, asked } = clientWith({ down: [A!], refusing: [B!] });
  // Neither tells of the gateways, nor can they be asked twice.
  for (const ask of [() => http.get('https://a.example/rates'), () => http.post('/order')]) {
    expect(await ask().catch(failureOf)).toBeUndefined();
    expect(asked()).toEqual([A]);
  }
  // A is silent and B's 404 counts as an answer, so the post that follows begins at B.
  expect(await http.get('/api').catch(failureOf)).toBe(refusal);
  expect(asked()).toEqual([A, B]);
  expect(await http.post('/order').catch(failureOf)).toBe(refusal);
  expect(asked()).toEqual([B]);

  // The client reads this object at each request. With all silent, B stays the start, so the next
  // read goes B, C, A again; only the one after it begins at A.
  Object.assign(gateways, { down: [A, B, C] });
  expect(await http.get('/api').catch(failureOf)).toBeUndefined();
  expect(asked()).toEqual([B, C, A]);
  Object.assign(gateways, { down: [B, C] });
  expect(await http.get('/api')).toBe(A);
  expect(await http.get('/api')).toBe(A);
  expect(asked()).toEqual([B, C, A, A]);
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
  // Without a time-out `request` makes a single attempt, which keeps an order from being placed
  // twice.
  expect(requests[1]!.timeout).toBeUndefined();
});

afterEach(() => vi.unstubAllGlobals());

test('silence counts as a time-out, and a caller may give up before', async () => {
  const asked: string[] = [];
  // Never answers by itself: only an abort ends the wait.
  vi.stubGlobal('fetch', (url: string, { signal }: { signal: AbortSignal }) => {
    asked.push(url);
    return new Promise((_, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  });
  const http = factory({ gateways: [A!, B!], makeAppHeader: () => ({}), client: send });
  await expect(http.get('/api', { timeout: 1 })).rejects.toBeUndefined();
  expect(asked).toEqual([`${A}/api`, `${B}/api`]);

  // Two attempts from before and one now make three: the caller's abort ends the round before B is
  // asked.
  const caller = new AbortController();
  const request = http.get('/api', { signal: caller.signal });
  caller.abort();
  await expect(request).rejects.toBeUndefined();
  expect(asked).toHaveLength(3);
});

// `platformType` decides, not `platform`: the last device names Android and still becomes UNKNOWN.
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
