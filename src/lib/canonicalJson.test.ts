/*
 * Compares whole output texts, so that key order, number forms and escapes are checked together.
 */
import { expect, test } from 'vitest';
import { canonicalJson } from './canonicalJson';

// The examples of the standard for signed JSON (RFC 8785).
test.each([
  [
    String.raw`{
      "numbers": [333333333.33333329, 1E30, 4.50, 2e-3, 0.000000000000000000000000001],
      "string": "\u20ac$\u000F\u000aA'\u0042\u0022\u005c\\\"\/",
      "literals": [null, true, false]
    }`,
    String.raw`{"literals":[null,true,false],"numbers":[333333333.3333333,1e+30,4.5,0.002,1e-27],"string":"€$\u000f\nA'B\"\\\\\"/"}`,
  ],
  [
    String.raw`{ "\u20ac": 1, "\r": 2, "\ufb33": 3, "1": 4, "\ud83d\ude00": 5, "\u0080": 6, "\u00f6": 7 }`,
    '{"\\r":2,"1":4,"\u0080":6,"ö":7,"€":1,"😀":5,"\ufb33":3}',
  ],
  ['{ "b": [{ "9": {}, "10": [] }], "a": 0 }', '{"a":0,"b":[{"10":[],"9":{}}]}'],
])('%s', (text, expected) => {
  // Parsing already puts "9" before "10", so the last case passes only if the keys are sorted
  // again as text, at every depth.
  expect(canonicalJson(JSON.parse(text))).toBe(expected);
});
