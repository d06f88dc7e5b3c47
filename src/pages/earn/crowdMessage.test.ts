/*
 * Checks that a pick is read only from the exact origin and from a text that is not empty.
 */
import { expect, test } from 'vitest';
import { readCrowdMessage } from './crowdMessage';

const ORIGIN = 'https://crowd.zorva.example';
/**
 * With both fields filled the offering wins; emptying it lets the link through.
 */
const both = { offering: 'sun', dynamiclink: 'https://a.example' };

test.each([
  [ORIGIN, both, { offering: 'sun' }],
  [ORIGIN, { ...both, offering: '' }, { dynamiclink: 'https://a.example' }],
  [ORIGIN, { offering: '' }, undefined],
  [ORIGIN, { offering: ['sun'] }, undefined],
  [ORIGIN, 'sun', undefined],
  [ORIGIN, null, undefined],
  ['http://crowd.zorva.example', both, undefined],
  [`${ORIGIN}:8443`, both, undefined],
  ['https://zorva.example', both, undefined],
])('from %s, %j means %j', (origin, data, picked) => {
  expect(readCrowdMessage({ origin, data }, `${ORIGIN}/sales`)).toEqual(picked);
});
