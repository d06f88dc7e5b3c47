import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { ethApi } from '~/api/ethereum/ethApi';
import { stripHexPrefix } from '~/lib/hex';
import { keccak256 } from '~/lib/signature';

/** By which the network knows a signed transaction. */
export const hashTransaction = (rawTransaction: string): string =>
  `0x${bytesToHex(keccak256(hexToBytes(stripHexPrefix(rawTransaction))))}`;

/**
 * Hands a signed transaction to the network and gives its hash. A refusal may only mean that it is there already: a
 * gateway that answered too late had passed it on, and the next one cannot do so again. So the account's history has
 * the last word, read from a block that is older than the transaction.
 */
export async function broadcast(rawTransaction: string, sender: string, olderBlock: number): Promise<string> {
  const hash = hashTransaction(rawTransaction);
  try {
    await ethApi.sendTransaction(rawTransaction);
  } catch (refusal) {
    const history = await ethApi.getTransactions(sender, olderBlock, 0, 0).catch(() => []);
    if (!history.some(({ transaction }) => transaction.hash === hash)) throw refusal;
  }
  return hash;
}
