/*
 * Compares whole copies made by withoutSecrets, so a field kept or dropped by mistake fails the
 * test.
 */
import { expect, test } from 'vitest';
import { BigNumber } from './bigNumber';
import { withoutSecrets } from './withoutSecrets';

test('secrets leave at any depth, flags and records of such names stay', () => {
  const action = {
    type: 'VAULT/RESTORE',
    payload: { password: 'p', mnemonic: 'a b', form: [{ oldPassword: 'o', words: ['a', 'b'], kept: 1 }] },
    password: { error: true },
    phrase: false,
  };
  expect(withoutSecrets(action)).toEqual({
    type: 'VAULT/RESTORE',
    payload: { form: [{ kept: 1 }] },
    password: { error: true },
    phrase: false,
  });
});

test('what has no written form leaves a record, and a gap in a list', () => {
  const page: Record<string, unknown> = { onClose() {}, amount: new BigNumber(5), size: 7n, none: undefined };
  page.self = page;
  // `page` is still being copied when its list is reached, so it counts as a loop; a list writes
  // null for what it drops, and later items keep their index.
  page.shared = [page.amount, page, () => {}, null];
  expect(withoutSecrets(page)).toEqual({ amount: '5', shared: ['5', null, null, null] });
});
