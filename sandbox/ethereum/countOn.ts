import type { Address } from 'viem';
import type { Node } from './node';
import { readSigned } from './takeBack';

type Forget = { Method: 'anvil_removePoolTransactions'; Parameters: [sender: Address]; ReturnType: null };

/**
 * Wallets outlive the chain, and go on with the nonce that followed on the last one: the new chain would wait for the earlier
 * ones for ever. Called before each block, this lets it count on from the first transaction that an account sends. Whoever
 * it knows is counted strictly, so that a gap shows.
 */
export function createSuccession(node: Node): () => Promise<void> {
  const seen = new Set<string>();
  return async () => {
    const { pending, queued } = await node.getTxpoolContent();
    for (const [address, waiting] of Object.entries(queued) as [Address, (typeof queued)[Address]][]) {
      if (seen.has(address)) continue;
      seen.add(address);
      if (pending[address] || (await node.getTransactionCount({ address })) > 0) continue;
      const signed = await readSigned(
        node,
        Object.values(waiting).map(({ hash }) => hash),
      );
      await node.setNonce({ address, nonce: Math.min(...Object.keys(waiting).map(Number)) });
      // The node compares a transaction with the count only when it comes in.
      await node.request<Forget>({ method: 'anvil_removePoolTransactions', params: [address] });
      for (const serializedTransaction of signed) await node.sendRawTransaction({ serializedTransaction });
    }
  };
}
