/*
 * Checks what the contact form says while it is edited, through `validate`, and the one message
 * that remains when its trimmed values are to be saved.
 */
import { expect, test } from 'vitest';
import { type ContactValues, createErrors, createGlobalError, trimValues, validate } from './contactForm';

test.each<[string, ContactValues, boolean, string | undefined]>([
  ['nothing at all', {}, true, 'Missing fields'],
  ['a name of blanks', { name: '  ', bitcoin: 'bc1' }, true, 'Missing name'],
  ['no name', { bitcoin: 'bc1' }, false, 'Missing name'],
  ['no address', { name: 'Ada', ethereum: '' }, false, 'Define at least one address'],
  ['all it takes', { name: 'Ada', litecoin: 'ltc1' }, true, undefined],
])('%s', (_, values, mayBeTried, message) => {
  // Blanks count as a name here; only trimming below turns them into a missing one.
  expect(Object.values(validate(values)).every((error) => !error)).toBe(mayBeTried);
  const trimmed = trimValues(values);
  expect(createGlobalError(trimmed, createErrors(trimmed))).toBe(message);
});
