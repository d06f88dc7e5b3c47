/*
 * Runs the remote config workflow in a real store against a fake hosted backend, and checks which
 * signed values reach the state. Each published document passes through the workflow's loop over
 * the configured keys and then the reducer; the tests read back the last action, the console
 * messages and the state. State carries over from one publish to the next within a test, so later
 * documents are judged against what earlier ones left.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import type { DocumentSnapshot, HostedBackend } from '~/api/hosted/face';
import { publicKeys, sign, signatureKeys } from '../../../sandbox/signatures';
import { APP_READY, rehydrate, reset } from '../core/actions';
import type { Action } from '../shared/actions';
import { combine } from '../shared/combine';
import type { Dispatch } from '../shared/requests';

// The environment takes its keys when it is loaded.
process.env.ZORVA_SIGNATURE_KEYS = publicKeys();
/**
 * Static imports are evaluated before a module's own statements, so only a dynamic import can come
 * after the assignment above.
 */
const { default: reducer } = await import('./reducer');
const { default: workflow } = await import('./workflow');
const { general, exchange } = signatureKeys();

beforeEach(() => {
  vi.spyOn(console, 'error')
    .mockReset()
    .mockImplementation(() => {});
});

function start() {
  let publish: (document: object | undefined) => void = () => {};
  const hostedBackend = {
    document: () => ({
      onSnapshot(next: (snapshot: DocumentSnapshot) => void) {
        publish = (document) => next({ id: '2', data: () => document as Record<string, unknown> });
        return () => {};
      },
    }),
  } as unknown as HostedBackend;
  const dispatched: string[] = [];
  const workflows = createSagaMiddleware();
  const store = createStore(
    combine({ remoteConfig: reducer }),
    applyMiddleware(workflows, () => (next) => (action) => {
      dispatched.push((action as Action).type);
      return next(action);
    }),
  );
  // The saga has to be listening before APP_READY goes out: it subscribes to the document on that
  // action, and the subscription is what replaces the idle `publish`.
  workflows.run(workflow, { dispatch: store.dispatch as Dispatch, hostedBackend });
  store.dispatch({ type: APP_READY });
  return {
    dispatch: store.dispatch,
    config: () => store.getState().remoteConfig,
    /** Gives the outcome, and what the console was told. */
    publish(document?: object) {
      vi.mocked(console.error).mockClear();
      dispatched.length = 0;
      publish(document);
      const told = vi.mocked(console.error).mock.calls.map(([message]) => String(message));
      return [dispatched.at(-1), told.filter((message) => !message.startsWith('Missing'))];
    },
  };
}

const SUCCESS = 'REMOTE_CONFIG/UPDATE_CONFIG/SUCCESS';
const wrong = (key: string) => `Wrong signature for key in remote config: ${key}`;

test('a value is taken with the signature of its own key, and kept until another one is', () => {
  const { config, dispatch, publish } = start();
  const staking = sign({ data: { contractAddress: '0x1', 10: 'ten', 9: 'nine' }, note: 'é' }, general);
  const featureFlags = sign({ data: { isSimplexEnabled: true } }, exchange);
  expect(publish({ staking, featureFlags, exchangeConfig: sign({ data: {} }, general) })).toEqual([
    SUCCESS,
    [wrong('exchangeConfig')],
  ]);
  const accepted = config();
  expect(accepted).toEqual({ staking, featureFlags });
  // The order of the members is the sender's affair.
  publish({ staking: Object.fromEntries(Object.entries(staking).reverse()), other: staking });
  // An entry equal to the accepted one needs no new signature check, and has to leave the very
  // same state object, hence toBe. `other` holds a signed entry too, but only configured keys are
  // read.
  expect(config()).toBe(accepted);

  const forged = { ...staking, data: { ...staking.data, contractAddress: '0x2' } };
  expect(publish({ staking: forged })).toEqual([SUCCESS, [wrong('staking')]]);
  expect(publish()).toEqual([undefined, []]);
  // A text that cannot be read as a signature makes the check throw, where a mere mismatch is only
  // logged; that turns the outcome into a failure. The error is caught for its key alone, so
  // `cards` is still taken.
  const [outcome, told] = publish({ staking: { ...staking, signature: 'none' }, cards: sign({}, general) });
  expect([outcome, told]).toEqual(['REMOTE_CONFIG/UPDATE_CONFIG/FAILURE', [expect.any(String)]]);
  expect(config()).toEqual({ staking, featureFlags, cards: expect.anything() });

  // Whoever had the device for a moment may have changed what is stored.
  const changed = { exchangeConfig: { data: {} }, featureFlags: { ...featureFlags, signature: 'none' } };
  // What is stored replaces the current state and is not merged into it: `cards`, accepted above,
  // is gone afterwards.
  dispatch(rehydrate({ remoteConfig: { staking, ...changed } }, '2.9.1'));
  expect(config()).toEqual({ staking });
  dispatch(rehydrate({ remoteConfig: { staking: forged } }, '2.9.1'));
  expect(config()).toEqual({});
});

test('the contracts that may take money are listed for good', () => {
  const { config, dispatch, publish } = start();
  const [older, listed, none] = [{}, { contracts: ['0x1'] }, { contracts: [] }].map((data) =>
    sign({ data }, general),
  );
  // The first entry passes because no list has been accepted yet. An empty list still counts as
  // one, so `none` may follow `listed`; from then on `older` is refused, although its signature is
  // genuine.
  for (const assets of [older, listed, none]) {
    expect(publish({ assets })).toEqual([SUCCESS, []]);
    expect(config()).toEqual({ assets });
  }
  // Who resets the application keeps the wallet.
  dispatch(reset());
  expect(publish({ assets: older })).toEqual([SUCCESS, [wrong('assets')]]);
  expect(config()).toEqual({ assets: none });
});
