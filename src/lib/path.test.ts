/*
 * Checks two sides of the path operations: the content after a write, compared by value, and the
 * sharing of whatever did not change, compared by reference. The reference cases use one common
 * state, so an operation that changed it in place would disturb the cases after it.
 */
import { describe, expect, test } from 'vitest';
import { BigNumber } from './bigNumber';
import { assign, deepSetIfChanged, get, immutableDelete, merge, pushAll, set, setIfChanged } from './path';
import * as last from './pathLast';

describe('a write', () => {
  // The results are computed while the table is built, before a row runs as a test.
  test.each([
    ['creates the way', set({}, 'a.b.c', 1), { a: { b: { c: 1 } } }],
    ['replaces the last element', set(['p1', 'p2'], '$end', 'p3'), ['p1', 'p3']],
    ['fills an empty list', set([], '$end', 'p3'), ['p3']],
    ['keeps an escaped dot in the key', set({}, 'a\\.b', 1), { 'a.b': 1 }],
    ['files an own "constructor"', set({}, 'constructor.name', 1), { constructor: { name: 1 } }],
    ['removes an element', immutableDelete({ list: ['a', 'b', 'c'] }, 'list.1'), { list: ['a', 'c'] }],
    ['joins lists', merge({ a: [1] }, 'a', [2]), { a: [1, 2] }],
    ['overlays the last element', merge([{ a: 1 }, { b: 1 }], '$end', { c: 1 }), [{ a: 1 }, { b: 1, c: 1 }]],
    ['fills what is null', merge({ a: null }, 'a', { b: 1 }), { a: { b: 1 } }],
    ['appends only what is new', pushAll({ a: [1, 2] }, 'a', [2, 3]), { a: [1, 2, 3] }],
    ['overlays', assign({ a: { x: 1, y: 2 } }, 'a', { x: 3 }), { a: { x: 3, y: 2 } }],
    ['drops keys that are gone', deepSetIfChanged({ a: { x: 1, y: 2 } }, 'a', { x: 1 }), { a: { x: 1 } }],
    ['keeps keys with dots', deepSetIfChanged({ a: {} }, 'a', { 'b.c': 1 }), { a: { 'b.c': 1 } }],
  ])('%s', (_, changed, expected) => expect(changed).toEqual(expected));

  test('never reaches a prototype', () => {
    // JSON.parse makes "__proto__" an own key, which an object literal would take as the prototype
    // instead.
    const stranger = JSON.parse('{"__proto__": {"admin": true}}');
    expect(get(deepSetIfChanged({ a: {} }, 'a', stranger), 'a.admin')).toBeUndefined();
    expect(get(set({}, '__proto__.admin', true), 'admin')).toBeUndefined();
    // A fresh object shows whether the writes above reached the prototype that all plain objects
    // share.
    expect(({} as { admin?: boolean }).admin).toBeUndefined();
  });

  test('refuses a list element that is no number', () =>
    expect(() => set([1], 'first', 2)).toThrow('"first"'));
});

const state = { a: { x: new BigNumber(5), list: [{ n: 1 }] }, b: { c: 1 } };

// The values written here are equal but new objects, so only a comparison by content, 5.0 against
// 5, can give the old state back.
test.each([
  ['setIfChanged', setIfChanged(state, 'a.x', new BigNumber('5.0'))],
  ['setIfChanged in a list', setIfChanged(state, 'a.list.$end', { n: 1 })],
  ['deepSetIfChanged', deepSetIfChanged(state, 'a', { x: new BigNumber(5), list: [{ n: 1 }] })],
  ['a missing key', immutableDelete(state, 'a.y.z')],
  ['merge into a number', merge(state, 'b.c', { d: 1 })],
])('nothing changed, the same object: %s', (_, result) => expect(result).toBe(state));

test('a deep write shares every branch that it does not change', () => {
  // Only x differs, so the root and a are copied, while the equal list is replaced by the old one.
  const changed = deepSetIfChanged(state, 'a', { x: new BigNumber(6), list: [{ n: 1 }] });
  expect(changed.a.x.toString()).toBe('6');
  expect(changed.a.list).toBe(state.a.list);
  expect(changed.b).toBe(state.b);
});

test('with the target last, operations wait for it', () => {
  // The first update adds a.b beside c, and the second then removes c from that result.
  const update = last.compose(last.set('a.b', 1), last.remove('c'));
  expect(update({ c: 2 })).toEqual({ a: { b: 1 } });
  expect(last.get('a.b', 7)({})).toBe(7);
});
