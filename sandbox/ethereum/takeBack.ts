import type { BaseError, Hash, Hex } from 'viem';
import type { History } from './history';
import type { Node } from './node';

type RollBack = { Method: 'anvil_rollback'; Parameters: [blocks: number]; ReturnType: null };
type ReadSigned = { Method: 'eth_getRawTransactionByHash'; Parameters: [hash: Hash]; ReturnType: Hex };

/**
 * Unmakes the last blocks. The pool then holds what they held before what waits behind it, as nodes put it back, and without
 * what its sender cannot pay any more.
 */
export async function takeBack(node: Node, history: History, blocks: number): Promise<void> {
  await history.update();
  const latest = await node.getBlockNumber();
  const left = Array.from({ length: blocks }, (_, index) => latest - BigInt(blocks - 1 - index));
  const mined = await Promise.all(left.map((blockNumber) => node.getBlock({ blockNumber })));
  const { pending, queued } = await node.getTxpoolContent();
  const waiting = [pending, queued].flatMap((senders) =>
    Object.values(senders).flatMap((byNonce) => Object.values(byNonce).map(({ hash }) => hash)),
  );
  const signed = await readSigned(node, [...mined.flatMap(({ transactions }) => transactions), ...waiting]);
  for (const hash of waiting) await node.dropTransaction({ hash });
  await node.request<RollBack>({ method: 'anvil_rollback', params: [blocks] });
  // The node goes on with the fee of the blocks that are gone, and would refuse what they held.
  await node.setNextBlockBaseFeePerGas({ baseFeePerGas: mined[0]!.baseFeePerGas! });
  history.forget(Number(latest) - blocks);
  for (const serializedTransaction of signed)
    await node
      .sendRawTransaction({ serializedTransaction })
      .catch(({ details }: BaseError) =>
        console.warn(`The pool does not take a transaction back: ${details}`),
      );
}

/** As their senders have handed them over. */
export const readSigned = (node: Node, hashes: readonly Hash[]): Promise<Hex[]> =>
  Promise.all(
    hashes.map((hash) => node.request<ReadSigned>({ method: 'eth_getRawTransactionByHash', params: [hash] })),
  );
