/*
 * Checks that ten transfers sent at once from one account all arrive in a single block, which
 * needs each of them to get a nonce of its own.
 */
import { expect, onTestFinished, test } from 'vitest';
import { findFreeBase } from '../../scripts/ports';
import { startEthereum } from '.';

test('who is paid at the same time as others gets it all', async () => {
  const { fund, mine, holding, close } = await startEthereum(await findFreeBase(), false);
  onTestFinished(() => close?.());
  const payees = Array.from({ length: 10 }, (_, index) => `0x${String(index + 1).padStart(40, '0')}`);
  await Promise.all(payees.map((payee) => fund(payee, '5', 'DAI')));
  await mine(1);
  for (const payee of payees) expect(await holding(payee, 'DAI')).toMatchObject({ amount: 5 });
});
