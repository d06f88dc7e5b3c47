/*
 * Pins down the helpers from which the store's modules build their action creators, request
 * triples, reducers and selectors. All of them turn small tables into functions, and types and
 * keys are derived from names, so the exact texts are checked here: reducers and running requests
 * are matched by them. The tests share no state.
 */
import { expect, test, vi } from 'vitest';
import { decorateActionsWithType, initActionCreators, isValidAction } from './actions';
import { buildReducerForActions } from './reducer';
import { requestTriple } from './requests';
import { initSelectors } from './selectors';

test('creators are made from parameter names', () => {
  const { setNewTransfers, getURLData } = initActionCreators(
    { setNewTransfers: ['transfers'], getURLData: [] },
    'HISTORY-TOKENS',
  );
  // Arguments are paired with the listed names by position, and one without a name is left out of
  // the payload.
  expect(setNewTransfers([1], 'dropped')).toEqual({
    type: 'HISTORY-TOKENS/SET_NEW_TRANSFERS',
    payload: { transfers: [1] },
  });
  expect(getURLData()).toEqual({ type: 'HISTORY-TOKENS/GET_URL_DATA' });
  expect(String(getURLData)).toBe(getURLData.id);
});

test('a creator that cannot be called empty is reported, and only its type is missing', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A creator's type is learnt by calling it without arguments. `broken` then reads `name` of
  // undefined and throws; this is reported at once, but reading its `type` fails only later.
  const creators = decorateActionsWithType({
    boot: () => ({ type: 'UI/BOOT' }),
    broken: (page: { name: string }) => ({ type: `UI/${page.name}` }),
  });
  expect(creators.boot.type).toBe('UI/BOOT');
  expect(() => creators.broken.type).toThrow('Undefined type for broken action');
  expect(report.mock.calls[0]![0]).toContain('Unable to decorate action broken');
  report.mockRestore();
});

test.each([
  [{ type: 'A' }, true],
  [{ type: 'A', payload: 1, meta: {} }, true],
  [{ type: 'A', run: true }, false],
  [{ type: 1 }, false],
  [['A'], false],
  [() => ({ type: 'A' }), false],
])('%o is an action: %s', (value, valid) => expect(isValidAction(value)).toBe(valid));

test('each form names its three actions and its key', () => {
  const texts = (['newer', 'older', 'suffixed'] as const).map((form) => {
    const { key, REQUEST, FAILURE } = requestTriple(form, 'NS', 'DO_IT');
    return [key, REQUEST, FAILURE];
  });
  // Only "newer" puts a slash before the stage; the other two use an underscore. "older" also
  // leaves the namespace out of its key, so equal names in two namespaces would share one.
  expect(texts).toEqual([
    ['NS/DO_IT', 'NS/DO_IT/REQUEST', 'NS/DO_IT/FAILURE'],
    ['DO_IT', 'NS/DO_IT_REQUEST', 'NS/DO_IT_FAILURE'],
    ['NS/DO_IT', 'NS/DO_IT_REQUEST', 'NS/DO_IT_FAILURE'],
  ]);
  const { request, success, failure } = requestTriple('newer', 'NS', 'ADD', {
    request: (value: number) => ({ value }),
    success: (sum: number) => ({ sum }),
  });
  expect(request(1)).toEqual({ type: 'NS/ADD/REQUEST', payload: { value: 1 }, meta: { thunk: 'NS/ADD' } });
  expect(success(2, 'NS/ADD')).toEqual({
    type: 'NS/ADD/SUCCESS',
    payload: { sum: 2 },
    meta: { thunk: 'NS/ADD' },
  });
  const { request: fetchOne } = requestTriple('newer', 'NS', 'FETCH', { identify: (id: string) => `-${id}` });
  // What `identify` returns is appended to the key as it is: "NS/FETCH" and "-7" give
  // "NS/FETCH-7", which keeps requests for different ids apart.
  expect(fetchOne('7').meta.thunk).toBe('NS/FETCH-7');
  expect(failure(undefined, 'NS/ADD')).toMatchObject({ error: true, meta: { thunk: 'NS/ADD' } });
});

test('reducers and selectors are tables', () => {
  const reduce = buildReducerForActions({ count: 0 }, { ADD: (state) => ({ count: state.count + 1 }) });
  // Every plain object inherits a `toString`, so a careless lookup in the table would take it for
  // a handler. The initial state has to come back instead.
  const state = reduce(undefined, { type: 'toString' });
  // An action without a handler must return the same object, since a copy would look like a change
  // to whoever compares by reference.
  expect(reduce(state, { type: 'OTHER' })).toBe(state);
  expect(reduce(state, { type: 'ADD' })).toEqual({ count: 1 });

  const { all, details } = initSelectors({ all: 'byId', details: (id: string) => `byId.${id}` }, 'node');
  expect(all({ node: { byId: { a: 1 } } })).toEqual({ a: 1 });
  expect(details('b')({ node: { byId: { a: 1 } } })).toBeUndefined();
  // A wrong entry fails when the selectors are made, not when one is first used.
  expect(() => initSelectors({ bad: 1 as never }, 'node')).toThrow('Invalid selector bad');
});
