import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { ethApi } from '~/api/ethereum/ethApi';
import { ethNetwork } from '~/api/ethereum/ethNetwork';
import { stripHexPrefix } from '~/lib/hex';
import { keccak256 } from '~/lib/signature';
import type { TxParams } from '~/lib/txParams';

/** By which the network knows a signed transaction. */
export const hashTransaction = (rawTransaction: string): string =>
  `0x${bytesToHex(keccak256(hexToBytes(stripHexPrefix(rawTransaction))))}`;

/**
 * Hands a signed transaction to the network and gives its hash. It never takes the place of another one, which a higher
 * fee would allow it: another device may have paid since this one was prepared.
 *
 * A refusal may only mean that it is there already: a gateway that answered too late had passed it on, and the next one
 * cannot do so again. So the account's history has the last word, read from a block that is older than the transaction.
 */
export async function broadcast(
  rawTransaction: string,
  { from, nonce = 0 }: TxParams,
  olderBlock: number,
): Promise<string> {
  const hash = hashTransaction(rawTransaction);
  const readHistory = () => ethApi.getTransactions(from, olderBlock, 0, 0);
  if ((await ethNetwork.getNonce(from)) > nonce) {
    const isTaken = (await readHistory()).some(
      ({ transaction }) =>
        transaction.from === from.toLowerCase() && transaction.nonce === nonce && transaction.hash !== hash,
    );
    if (isTaken) throw new Error(`Another transaction has taken the nonce ${nonce}.`);
  }
  try {
    await ethApi.sendTransaction(rawTransaction);
  } catch (refusal) {
    const history = await readHistory().catch(() => []);
    if (!history.some(({ transaction }) => transaction.hash === hash)) throw refusal;
  }
  return hash;
}
