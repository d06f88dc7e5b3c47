/*
 * Runs `ethApi` and `ethNetwork` down to a replaced global fetch, so that paths, bodies, retries
 * and the naming of errors are tested together. Each test sets `answer`, which maps a path to a
 * status and a body; the stub notes every request in `requests` before it answers, so failed
 * attempts count too. `requests` is emptied before each test, but `answer` is not, so a test has
 * to set it before it asks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BigNumber } from '~/lib/bigNumber';
import { nameOf } from '~/lib/namedError';
import { ethApi } from './ethApi';
import { ethNetwork } from './ethNetwork';

const OWN = `0x${'a'.repeat(40)}`;
const hex = (number: number): string => `0x${number.toString(16).padStart(64, '0')}`;

/** A mined transaction, named after its place. */
function mined(blockNumber: number, transactionIndex: number) {
  // The number is unique while the index stays below 1000: index 3 of block 100 gives 100003.
  // `hex` pads it to the 64 digits of a hash.
  const hash = hex(1000 * blockNumber + transactionIndex);
  const place = { blockNumber, transactionIndex, blockHash: hex(blockNumber) };
  return {
    transaction: { ...place, hash, from: OWN, to: OWN, nonce: 0, gas: 21000, gasPrice: '1', value: '1' },
    transactionReceipt: {
      ...place,
      transactionHash: hash,
      cumulativeGasUsed: 1,
      gasUsed: 1,
      contractAddress: null,
      logs: [],
    },
    blockTimestamp: 1,
  };
}

type Answer = { readonly status?: number; readonly body?: unknown };
let requests: { path: string; body: unknown }[];
let answer: (path: string) => Answer;

beforeEach(() => {
  requests = [];
  // Retries and refusals are logged, and these tests provoke many of them.
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('fetch', async (url: string, { body }: RequestInit) => {
    const path = new URL(url).pathname;
    requests.push({ path, body: body && JSON.parse(String(body)) });
    const { status = 200, body: answered } = answer(path);
    // Text is sent as it stands, so "<html>" arrives as something that is not JSON. Other bodies
    // are written as JSON, and a missing one leaves the response empty.
    return new Response(typeof answered === 'string' ? answered : JSON.stringify(answered), { status });
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Claims that more is to come, so the reader goes on from behind the farthest place it was given.
 */
const page = (...places: [block: number, index: number][]): Answer => ({
  body: { transactions: places.map(([block, index]) => mined(block, index)), partialResult: true },
});
const lastPage = (...places: [block: number, index: number][]): Answer => ({
  body: { transactions: places.map(([block, index]) => mined(block, index)), partialResult: false },
});

const positionsAsked = (): string[] => requests.map(({ path }) => path.split('/from/')[1]!);
const placesOf = (entries: Awaited<ReturnType<typeof ethApi.getTransactions>>) =>
  entries.map(({ transaction }) => `${transaction.blockNumber}/${transaction.transactionIndex}`);

// The farthest place on the first page is 100/3, so the second page is asked for from 100/4. When
// that fails, `readPage` goes back to the start of block 100: one attempt at 100/4 and five at
// 100/0, the last of which succeeds. The first page is not asked for again, and the entries 100/1
// and 100/3, which come twice, are kept once.
test('a history is read page by page, and only the page that fails again', async () => {
  let failures = 5;
  answer = (path) => {
    if (path.endsWith('/from/7/0')) return page([100, 3], [99, 8], [100, 1]);
    if (failures > 0) {
      failures -= 1;
      return { status: 404 };
    }
    // The repeated page begins at the block's first transaction.
    return lastPage([100, 1], [100, 3], [100, 4]);
  };
  const entries = await ethApi.getTransactions(OWN, 7);
  expect(positionsAsked()).toEqual(['7/0', '100/4', '100/0', '100/0', '100/0', '100/0', '100/0']);
  expect(placesOf(entries)).toEqual(['100/3', '99/8', '100/1', '100/4']);
});

// Six is the first attempt and five retries. Reading starts at block 7, so a partial page that
// ends at 6/0 offers no later place and `readPage` treats it as a failure.
test.each<[string, Answer]>([
  ['refuses', { status: 404, body: { message: 'no' } }],
  ['leads nowhere', page([6, 0])],
])('reading ends after six attempts when a page %s', async (_, refused) => {
  answer = () => refused;
  await expect(ethApi.getTransactions(OWN, 7)).rejects.toThrow();
  expect(requests).toHaveLength(6);
});

// The page with 5/1 leads to 5/2, where the same page brings nothing further, and reading stops
// with one entry. The later refusal adds a single request to the two already noted, which makes
// three.
test('`ethNetwork` does not repeat, and keeps what it has when a page leads nowhere', async () => {
  answer = () => page([5, 1]);
  expect(placesOf(await ethNetwork.getTransactions(OWN))).toEqual(['5/1']);
  expect(positionsAsked()).toEqual(['0/0', '5/2']);
  answer = () => ({ status: 404 });
  await expect(ethNetwork.getTransactions(OWN)).rejects.toThrow();
  expect(requests).toHaveLength(3);
});

const LIMIT = 'Error: base fee exceeds gas limit';
const NO_SERVERS = 'All requests failed. No servers available';
/**
 * Functions, so that nothing is requested before the test has set `answer`.
 */
const ask = {
  balance: () => ethApi.getBalance(OWN),
  estimate: () => ethApi.getEstimatedGas({ from: OWN }),
  networkEstimate: () => ethNetwork.estimateGas({ from: OWN }),
  token: () => ethApi.getTokenProperties(OWN),
  networkToken: () => ethNetwork.getTokenProperties(OWN),
  networkNonce: () => ethNetwork.getNonce(OWN),
};

// The same 404 for a token gets a different name from `ethApi` than from `ethNetwork`. Two rows
// fail although the status is 200: one answer carries an `error` field, the other a balance that
// its rule refuses.
test.each<[keyof typeof ask, Answer, { name: string; message: string }]>([
  ['balance', { status: 400, body: { message: 'why' } }, { name: 'EthapiError', message: 'why' }],
  ['balance', { status: 502, body: '<html>' }, { name: 'EthapiServerConnectionError', message: '' }],
  [
    'balance',
    { status: 400, body: { message: LIMIT } },
    { name: 'EthapiGasLimitExceededError', message: LIMIT },
  ],
  ['balance', { body: { error: 'down' } }, { name: 'Error', message: 'down' }],
  [
    'balance',
    { body: { balance: '1.5' } },
    { name: 'ValidationError', message: '"balance" needs to be an integer' },
  ],
  [
    'estimate',
    { status: 400, body: { message: LIMIT } },
    { name: 'EthapiGasLimitExceededError', message: LIMIT },
  ],
  [
    'estimate',
    { status: 503, body: { message: NO_SERVERS } },
    { name: 'EthapiServerConnectionError', message: NO_SERVERS },
  ],
  [
    'networkEstimate',
    { status: 503, body: { message: NO_SERVERS } },
    { name: 'EthapiServerConnectionError', message: NO_SERVERS },
  ],
  ['token', { status: 404, body: { message: 'none' } }, { name: 'EthapiError', message: 'none' }],
  [
    'networkToken',
    { status: 404, body: { message: 'none' } },
    { name: 'InvalidTokenAddressError', message: 'none' },
  ],
  ['networkNonce', { status: 404 }, { name: 'EthapiError', message: '' }],
])('%s: %o fails with %o', async (operation, refused, error) => {
  answer = () => refused;
  await expect(ask[operation]()).rejects.toMatchObject(error);
});

test('while nobody answers, every question says so, and the nonce counts as 0', async () => {
  // A throw in here rejects the stubbed fetch, as a broken connection would.
  answer = () => {
    throw new TypeError('fetch failed');
  };
  for (const question of [ask.balance, ask.estimate, ask.networkNonce]) {
    const failure = await question().catch((error: unknown) => error);
    expect(nameOf(failure)).toBe('EthapiServerConnectionError');
  }
  // `ethApi.getNonce` swallows the failure that `ethNetwork.getNonce` has just passed on in the
  // loop.
  expect(await ethApi.getNonce(OWN)).toBe(0);
});

test('a request carries whole numbers as text, and no word from outside leaves its place in the path', async () => {
  answer = () => ({ body: '0x01' });
  // `priority` must not reach the service, while a gas of 0 must, although it is falsy. The value
  // would read "1e+21" if it were not written out.
  const request = { from: OWN, value: new BigNumber('1e21'), priority: 'LOW', gas: 0 } as const;
  expect(await ethNetwork.callTransaction(request)).toBe('0x01');
  expect(requests[0]!.body).toEqual({
    transactionObject: { from: OWN, value: '1000000000000000000000', gas: 0 },
  });
  // The answer "0x01" is no balance record, so this call rejects; only the path it asked for
  // matters. The slashes and the question mark have to arrive encoded, or the request would reach
  // another endpoint.
  await ethApi.getBalance('../block/latest?').catch(() => {});
  expect(requests[1]!.path).toBe('/api/v1/account/..%2Fblock%2Flatest%3F/balance');
});
