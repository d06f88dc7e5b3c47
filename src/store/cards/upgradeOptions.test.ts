/*
 * Checks how findMissing reduces an option by what the user has given already, and which way of
 * paying it then chooses. The input goes through readPreOrderCard first, as an answer of the
 * service does.
 */
import { expect, test } from 'vitest';
import { readPreOrderCard } from './records';
import { findMissing } from './upgradeOptions';

const tx = { to: '0x1', data: '0x2' };

// Each row holds a name, the required stake and burn, what is staked and burnt already, and the
// expected result. In the third row 600 or more would be left to stake, yet 250 - 100 = 150 to
// burn decides.
test.each([
  ['what is staked already counts', [1000, 0], [400, 0], ['stake', '600']],
  ['more than enough is staked', [1000, 0], [1200, 0], ['stake', '0']],
  ['a burn wins over a stake', ['1000', '250'], [0, 100], ['burn', '150']],
  ['decimals stay exact', ['1000.3', 0], [400.1, 0], ['stake', '600.2']],
  ['so do many of them', [0, '1000.000000000000000001'], [0, 1000], ['burn', '0.000000000000000001']],
] as const)('%s', (_, [stake, burn], [staked, burnt], expected) => {
  const option = { nextLevel: 'vip', requiredStakeAmount: stake, requiredBurnAmount: burn, tx };
  const card = { currentStakedAmount: staked, currentBurnedAmount: burnt, upgradeOptions: [option] };
  const [missing] = findMissing(readPreOrderCard(card));
  expect([missing!.activationType, missing!.requiredAmount]).toEqual(expected);
  expect(missing).toMatchObject({ nextLevel: 'vip', tx });
});
