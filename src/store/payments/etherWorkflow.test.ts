/*
 * Runs the saga of Ether payments in a small Redux store against the sandbox's chain and checks
 * which action answers each request. A recorder between `pendingResults` and the saga middleware
 * keeps the actions whose type starts with `WALLETS/`, and `request` finds an answer by its
 * position in that record. One vault, one store and one chain serve all tests in order: the first
 * test uses up nonce 0, and a later one counts on that. The last test leaves the store aside and
 * gives the factory an estimate of its own.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { toWei } from '~/lib/ethereumUnits';
import { LOW } from '~/lib/feePriority';
import type { TxParams } from '~/lib/txParams';
import { generatePublicKeys, getAdapters, initAdapters } from '~/wallet/adapters';
import { vault } from '~/wallet/vault';
import history from '../history/reducer';
import outbox from '../outbox/reducer';
import { updateBalancesSuccess } from '../personalBalances/actions';
import personalBalances from '../personalBalances/reducer';
import type { Action } from '../shared/actions';
import { combine } from '../shared/combine';
import { pendingResults } from '../thunk/middleware';
import { initWalletSuccess } from '../wallets/actions';
import wallets from '../wallets/reducer';
import { getBlockchainNonce } from '../wallets/selectors';
import {
  calculateMaxTransferable,
  calculateMaxTransferableError,
  type calculateMaxTransferableSuccess,
  insufficientEstimatedGasError,
  invalidPasswordError,
  prepareTransaction,
  prepareTransactionError,
  prepareTransactionSuccess,
  sendTransaction,
  sendTransactionError,
  sendTransactionSuccess,
} from './etherActions';
import etherPayments from './etherWorkflow';
import { getMaxTransferableFactory } from './maxTransferable';

const PASSWORD = 'correct horse';
const RECIPIENT = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';

let from: string;
let dispatched: Action[];
let dispatch: (action: Action) => unknown;
let nonce: () => number;

beforeAll(async () => {
  await vault.create(PASSWORD);
  const adapters = await initAdapters(await generatePublicKeys(PASSWORD));
  from = getAdapters(ETHEREUM).getAddress();
  // No saga that reads balances runs here, so the same 5 Ether are put into the store by hand
  // further down.
  await order('POST', '/fund', { chain: ETHEREUM, address: from, amount: '5' });

  const saga = createSagaMiddleware();
  const reduce = combine({ wallets, personalBalances, history, outbox });
  const store = createStore(
    reduce as never,
    applyMiddleware(
      pendingResults,
      () => (next) => (action) => {
        // Only these are asked for here.
        if ((action as Action).type.startsWith('WALLETS/')) dispatched.push(action as Action);
        // The action is recorded before it goes on to the saga, so a request stands in the record
        // ahead of its answer.
        return next(action);
      },
      saga,
    ),
  );
  // The saga can run only once `createStore` has mounted its middleware, and it has to listen
  // before the first request is dispatched.
  saga.run(etherPayments);
  // The recorder pushes into this array, so it has to exist before the first dispatch below.
  dispatched = [];
  dispatch = store.dispatch as never;
  nonce = () => getBlockchainNonce(ETHEREUM)(store.getState() as never);
  dispatch(initWalletSuccess(adapters));
  dispatch(updateBalancesSuccess(0, ETHEREUM, { ether: { total: toWei('5') } }));
});
beforeEach(() => {
  // Only the record starts afresh. The nonce in the store and the state of the chain carry over
  // from test to test.
  dispatched = [];
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Dispatches a request, and gives what answers it. */
async function request(action: Action): Promise<Action> {
  // Taken before the dispatch: the request lands at this index and its answer right after it. With
  // two actions recorded, the request becomes number 2 and the answer number 3.
  const count = dispatched.length;
  dispatch(action);
  // `waitFor` tries again as long as its callback throws, which is why a missing answer is an
  // error here.
  return vi.waitFor(() => {
    const answer = dispatched[count + 1];
    if (!answer) throw new Error('There is no answer yet.');
    return answer;
  });
}

/**
 * Prepares one wei for the usual recipient unless told otherwise: the given fields are spread last
 * and win over the defaults.
 */
async function prepared(metaTxParams: Partial<TxParams>): Promise<TxParams> {
  const answer = await request(
    prepareTransaction({ from, to: RECIPIENT, value: '1', priority: LOW, ...metaTxParams }),
  );
  expect(answer.type).toBe(prepareTransactionSuccess.type);
  return (answer as ReturnType<typeof prepareTransactionSuccess>).payload.txParams;
}

test('a payment is prepared, sent, and counted', async () => {
  // Fields as a form may leave them: an empty gas limit and price, a field that no transaction
  // has, and a recipient without its prefix. The result below has the first two filled in, the
  // third gone and the prefix restored.
  const typed = { gas: '', gasPrice: '', note: 'x', to: RECIPIENT.slice('0x'.length) };
  const txParams = await prepared(typed as never);
  expect(txParams).toEqual({
    from,
    to: RECIPIENT,
    value: new BigNumber(1),
    gas: 41000,
    gasPrice: new BigNumber(1e10),
    nonce: 0,
  });

  const answer = await request(sendTransaction(txParams, PASSWORD));
  expect(answer).toMatchObject({
    type: sendTransactionSuccess.type,
    payload: { tx: { hash: expect.any(String), from }, intent: 'transfer' },
  });
  // The transaction had nonce 0, so the store moves on to max(0, 0 + 1) = 1.
  expect(nonce()).toBe(1);

  expect((await prepared({})).nonce).toBe(1);
  // A nonce that the caller names wins over the 1 which would be next.
  expect((await prepared({ nonce: 7 })).nonce).toBe(7);
});

test('whoever asks gets an answer of their own', async () => {
  const ask = (value: string) => dispatch(prepareTransaction({ from, to: RECIPIENT, value, priority: LOW }));
  // The three requests are dispatched without waiting for one another. Their answers share one
  // type, so only the key in `meta.thunk` can lead each to its own asker; a mix-up would show in
  // the values.
  const answers = await Promise.all(['1', '2', '3'].map(ask));
  expect(answers).toMatchObject(
    ['1', '2', '3'].map((value) => ({ txParams: { value: new BigNumber(value) } })),
  );
});

const GENERAL = 'Error in sending transaction to the server';
// Each row gets a freshly prepared payment and turns it into a request that must fail. The refused
// one goes back to nonce 0, which the first test has spent, and 6 Ether are more than the 5 that
// were funded.
test.each<[string, (txParams: TxParams) => Action, Partial<Action>]>([
  ['an empty password', (payment) => sendTransaction(payment, ''), invalidPasswordError()],
  ['a wrong password', (payment) => sendTransaction(payment, 'wrong'), invalidPasswordError()],
  [
    'a payment that the network refuses',
    (payment) => sendTransaction({ ...payment, nonce: 0, value: '2' }, PASSWORD),
    sendTransactionError({ general: GENERAL }),
  ],
  [
    'a field that no transaction has',
    (payment) => sendTransaction({ ...payment, note: 'x' } as TxParams, PASSWORD),
    sendTransactionError({ general: 'Internal error' }),
  ],
  [
    'more than there is',
    ({ from }) => prepareTransaction({ from, value: toWei('6') }),
    insufficientEstimatedGasError(),
  ],
  [
    'a recipient that is none',
    ({ from }) => prepareTransaction({ from, to: 'nobody' }),
    {
      type: prepareTransactionError.type,
      payload: { error: expect.objectContaining({ name: 'EthapiError' }) },
    },
  ],
])('%s is answered', async (_, makeRequest, answer) => {
  // `meta` is left out of the comparison, since the answer carries the key of its request and the
  // expected actions were built without one.
  const { type, payload, error } = await request(makeRequest(await prepared({})));
  // `error` is written out because the last row describes its action only in part and does not
  // have it.
  expect({ type, payload, error }).toEqual({ type: answer.type, payload: answer.payload, error: true });
});

// Preparing needs both lookups, so the failure of either one ends in the same outcome.
test.each([
  ['the fee', '/api/v1/transaction'],
  ['the nonce', '/api/v1/account'],
])('while no server can tell %s, the chain is marked as offline', async (_, path) => {
  const body = { message: 'All requests failed. No servers available' };
  await order('POST', '/faults', { kind: 'fail', status: 503, body, path, times: 2 });
  expect(await request(prepareTransaction({ from }))).toMatchObject({
    type: 'WALLETS/CONNECTION_ERROR',
    payload: { blockchain: ETHEREUM },
  });
});

test('the most that can be sent is the balance less the fee', async () => {
  const ask = (ether: string, gas?: number) =>
    calculateMaxTransferable(new BigNumber(toWei(ether)), from, RECIPIENT, LOW, gas);
  const { payload } = (await request(ask('4', 50_000))) as ReturnType<typeof calculateMaxTransferableSuccess>;
  // A limit of 50,000 gas at the price of 1e10 wei costs 5e14 wei, which is 0.0005 Ether: 4 less
  // that is 3.9995.
  expect(payload.transferableAmount.amount.toFixed()).toBe(toWei('3.9995'));
  expect(payload.transferableAmount.estimatedGas.gas).toBe(50_000);
  // The estimate is made for the whole balance as value. The account does not hold 6 Ether, so the
  // estimate fails and no amount comes back.
  expect(await request(ask('6'))).toMatchObject({ type: calculateMaxTransferableError.type, error: true });
});

test('a sale that asks for an authorization gets it', async () => {
  const answers = {
    requiresAuthorization: { authorizationRequired: true },
    authorization: { authorized: true, authorizationToken: '0x12' },
  };
  vi.stubGlobal('fetch', async (url: string) => {
    // The address tells which of the two questions is asked. They cannot be confused, as the
    // longer name has a capital A where the shorter one begins.
    const [, question] = /(requiresAuthorization|authorization)/.exec(url)!;
    return Response.json(answers[question as keyof typeof answers]);
  });
  const estimate = vi.fn(async () => ({
    gas: 100,
    gasPrices: { low: new BigNumber(2), medium: new BigNumber(4), high: new BigNumber(8) },
  }));
  const measure = getMaxTransferableFactory(estimate);
  // The low price is 2, so 100 gas cost 200, and 150 less 200 is -50. The shortfall is handed on
  // and not cut off at zero.
  expect((await measure(new BigNumber(150), from, RECIPIENT, LOW)).amount.toNumber()).toBe(-50);
  // The token of the authorization has become the call data, and the value is the whole balance,
  // not the balance less a fee.
  expect(estimate).toHaveBeenCalledWith({ from, to: RECIPIENT, value: new BigNumber(150), data: '0x12' });
});
