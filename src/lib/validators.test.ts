/*
 * Runs single rules on bare values, then a whole validator on form values, and last the property
 * check for big numbers. The rules take their messages from `translate`, so a changed wording
 * breaks these rows just as changed logic does.
 */
import { describe, expect, it } from 'vitest';
import { BigNumber } from './bigNumber';
import { bigNumber } from './propertyChecks';
import {
  arrayRequired,
  createValidator,
  email,
  gtBN,
  gteBN,
  integer,
  lteBN,
  match,
  maxLength,
  minLength,
  number,
  oneOf,
  positiveBN,
  type Rule,
  required,
  url,
} from './validators';

/**
 * An empty text passes the length rules, which leave it to `required`, but fails `integer`, whose
 * pattern needs a digit. The bound 1e-9 is expected as 0.000000001 because the message is built
 * with `toFixed`, which writes no exponent.
 */
const rules: [name: string, Rule, value: unknown, error: string | false][] = [
  ['required', required, false, 'Required field'],
  ['required', required, 0, false],
  ['minLength', minLength(4), 'abc', 'Must be at least 4 characters'],
  ['minLength', minLength(4), '', false],
  ['maxLength', maxLength(2), 'abc', 'Must be no more than 2 characters'],
  ['number', number, '-.5', false],
  ['number', number, '1.', 'Must be a valid number'],
  ['number', number, '1e3', 'Must be a valid number'],
  ['number', number, '1,5', 'Must be a valid number'],
  ['integer', integer, '', 'Must be an integer'],
  ['integer', integer, '-12', false],
  ['gtBN', gtBN(new BigNumber(0)), '0', 'Must be greater than 0'],
  ['gtBN', gtBN(new BigNumber(0)), '0.000000000000000001', false],
  ['gtBN', gtBN(new BigNumber('1e-9')), '0', 'Must be greater than 0.000000001'],
  ['gteBN', gteBN(new BigNumber(2)), '2', false],
  ['gteBN', gteBN(new BigNumber(2), 'Too small'), '1', 'Too small'],
  ['lteBN', lteBN(new BigNumber(2)), '2', false],
  ['lteBN', lteBN(new BigNumber(2)), '2.1', 'Must be less than 2'],
  ['positiveBN', positiveBN, '-1', 'Must be positive'],
  ['email', email, 'ada@example.com', false],
  ['email', email, 'Ada <ada@example.com>', 'Invalid email address'],
  ['url', url, 'https://example.com/a?b=c', false],
  ['url', url, 'example', 'Invalid URL'],
  ['arrayRequired', arrayRequired, [], 'Required field'],
  ['oneOf', oneOf(['a', 'b']), 'c', 'Must be one of: a, b'],
];

it.each(rules)('%s, %#', (_name, rule, value, error) => {
  expect(rule(value)).toBe(error);
});

describe('a validator', () => {
  const validate = createValidator({
    password: [required, minLength(4)],
    confirmation: [required, match('password')],
  });

  // Without values the record is empty: `match` would find undefined on both sides and pass, so
  // the error of `confirmation` comes from `required`. In the second row both texts are alike, so
  // only `password` is wrong.
  it.each([
    [undefined, { password: 'Required field', confirmation: 'Required field' }],
    [{ password: 'abc', confirmation: 'abc' }, { password: 'Must be at least 4 characters' }],
    [{ password: 'abcd', confirmation: 'abcD' }, { confirmation: 'Must match' }],
    [{ password: 'abcd', confirmation: 'abcd' }, {}],
  ])('gives the first error of each field of %o', (values, errors) => {
    expect(validate(values)).toEqual(errors);
  });
});

it.each([
  [{}, undefined],
  [{ fee: new BigNumber(1) }, undefined],
  [{ fee: '1' }, 'fee in ANONYMOUS should be a BigNumber instance, string given'],
])('checks the property of %o', (properties, message) => {
  // Where the check returns no error, `?.` gives the undefined that the first two rows expect.
  expect(bigNumber(properties, 'fee')?.message).toBe(message);
});

it('tells a required property that is missing', () => {
  // The pattern fixes the order of the three names and leaves the wording between them free.
  expect(bigNumber.isRequired({ fee: null }, 'fee', 'Priority')?.message).toMatch(
    /`fee`.*`Priority`.*`null`/,
  );
});
