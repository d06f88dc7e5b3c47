/*
 * Checks how a fresh chain treats wallets whose first nonce is not zero. Each case starts its own
 * node, funds one wallet, sends its transactions round by round with blocks between, and compares
 * the nonce count at the end.
 */
import { toHex } from 'viem';
import { privateKeyToAccount } from 'viem/accounts';
import { expect, onTestFinished, test } from 'vitest';
import { findFreeBase } from '../../scripts/ports';
import { startEthereum } from '.';

/** Nonces, block by block. */
const OUTLIVED = [[8, 7], [9]];

// Columns: title, whether the node is lively, nonces by round, final count. In OUTLIVED 8 arrives
// before 7, so counting on must start from the smallest nonce, not the first to arrive.
test.each([
  ['a wallet that has outlived its chain goes on where it was', true, OUTLIVED, 10],
  ['a gap holds up a wallet that the chain knows', true, [[0], [2]], 1],
  ['a gap holds up a wallet that has just begun', true, [[0, 2]], 1],
  ['in the sandbox of tests every wallet begins with the first nonce', false, OUTLIVED, 0],
])('%s', async (_, lively, sent, counted) => {
  const { node, fund, mine, close } = await startEthereum(await findFreeBase(), lively);
  onTestFinished(() => close?.());
  const sender = privateKeyToAccount(toHex(7, { size: 32 }));
  await fund(sender.address, '1');
  await mine(1);
  const call = { type: 'legacy', to: sender.address, gas: 21_000n, gasPrice: 20_000_000_000n } as const;
  for (const nonces of sent) {
    for (const nonce of nonces)
      await node.sendRawTransaction({
        serializedTransaction: await sender.signTransaction({ ...call, nonce }),
      });
    // The clock and somebody's order may meet.
    await Promise.all([mine(1), mine(1)]);
  }
  expect(await node.getTransactionCount({ address: sender.address })).toBe(counted);
});
