/*
 * Sends single actions through one middleware at a time and looks at what arrives behind it.
 */
import { applyMiddleware, createStore, type Middleware } from 'redux';
import { afterEach, expect, test, vi } from 'vitest';
import { crashReporter } from '~/api/crashReports';
import { BigNumber } from '~/lib/bigNumber';
import { rehydrate } from '../core/actions';
import { injectState } from './injectState';
import { reportCrashes } from './reportCrashes';

afterEach(() => {
  // A global left in place would make injectState act in later tests too.
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** The last action that passed the middleware. */
const pass = (middleware: Middleware, action: { readonly type: string }) => {
  // The reducer keeps the action itself as the state, so getState returns the very object that the
  // middleware passed on.
  const store = createStore((_: unknown, action) => action, applyMiddleware(middleware));
  store.dispatch(action);
  return store.getState();
};

test('an injected state takes the place of the stored one, with its big numbers', () => {
  const stored = rehydrate({ assets: 'stored' }, '2.9.1');
  // The global is not set yet, so the action has to pass untouched; toBe would notice a copy.
  expect(pass(injectState, stored)).toBe(stored);
  vi.stubGlobal('INJECTED_JSON_STATE', { list: ['123', '12a', null], more: { n: 1 } });
  expect(pass(injectState, stored)).toEqual({
    ...stored,
    payload: { ...stored.payload, state: { list: [new BigNumber(123), '12a', null], more: { n: 1 } } },
    meta: { logs: ['state injected by middleware'] },
  });
  const other = { type: 'OTHER' };
  expect(pass(injectState, other)).toBe(other);
});

test('a crash report tells the last action and the state, and no secret of either', () => {
  const describe = vi.spyOn(crashReporter, 'setContext');
  pass(reportCrashes, { type: 'OPEN', payload: { password: 'secret', account: 0 } } as { type: string });
  const seen = { type: 'OPEN', payload: { account: 0 } };
  // The reporter is given a function, which the test calls to get the context. Both parts are
  // equal because the state here is the action; the password is gone, while account 0 stays.
  expect(describe.mock.calls[0]![0]()).toEqual({ lastAction: seen, state: seen });
});
