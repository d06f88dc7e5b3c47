import { fromHexString } from '~/lib/bigNumber';
import { ETH_ADDRESS_LENGTH_256B, unpackAddress } from '~/lib/ethereumAddress';
import { add0x, packHex, stripHexPrefix, toHexString } from '~/lib/hex';
import type { EtherDetails } from '../history/record';
import type { TokenTransfer } from './actions';

/** What a contract noted while it ran. The first topic says what kind of note it is. */
type Log = { readonly address: string; readonly topics: readonly string[]; readonly data: string };

export const TRANSFER_TOPIC_SIGNATURE_ERC_20 =
  '0xddf252ad1be2c89b69c2b068fc378daa952ba7f163c4a11628f55a4df523b3ef';
export const TRANSFER_TOPIC_SIGNATURE_ERC_223 =
  '0xe19260aff97b920c7df27010903aeb9c8d2be5d310a2c67824cf3f15396e4c16';

/** The gas of a plain payment of Ether: whoever uses more calls a contract. */
export const MINIMAL_GAS_LIMIT = 21_000;

/** A transfer that has no id yet. */
export type FoundTransfer = Omit<TokenTransfer, 'id'>;

/** The transfers that an address takes part in. */
export function byTransferSignature(
  transactions: readonly EtherDetails[],
  myAddress: string,
): readonly FoundTransfer[] {
  const address = String(add0x(myAddress)).toLowerCase();
  return transactions.flatMap(readTransfers).filter(({ from, to }) => from === address || to === address);
}

/** All or none of a transaction's transfers: a contract may write what it likes. */
function readTransfers({ transaction, transactionReceipt }: EtherDetails): readonly FoundTransfer[] {
  try {
    return logsOf(transactionReceipt)
      .filter(
        ({ topics: [kind] }) =>
          kind === TRANSFER_TOPIC_SIGNATURE_ERC_20 || kind === TRANSFER_TOPIC_SIGNATURE_ERC_223,
      )
      .map(({ address, topics: [, from, to], data }) => ({
        transactionHash: transaction.hash,
        token: address.toLowerCase(),
        from: unpackAddress(from),
        to: unpackAddress(to),
        // Some tokens add data of their own behind the quantity.
        value: fromHexString(stripHexPrefix(data.slice(0, ETH_ADDRESS_LENGTH_256B))),
      }));
  } catch (error) {
    console.error(error);
    return [];
  }
}

/**
 * The contracts that have named an account in a log. A token sale may hand out its tokens without telling of a transfer,
 * so each of them may be a token.
 */
export function byIcoLogsTokenExtractor(
  transactions: readonly EtherDetails[],
  account: string,
): readonly string[] {
  const topic = `0x${packHex(account, 256)}`;
  const addresses = transactions
    .filter(({ transactionReceipt }) => (transactionReceipt?.gasUsed ?? 0) > MINIMAL_GAS_LIMIT)
    .flatMap(({ transactionReceipt }) => logsOf(transactionReceipt))
    .filter(({ topics = [] }) => topics.indexOf(topic, 1) > 0)
    .map(({ address }) => address);
  return [...new Set(addresses)];
}

const logsOf = (receipt: EtherDetails['transactionReceipt']): readonly Log[] =>
  (receipt?.logs ?? []) as readonly Log[];

/** Tells a transfer from the others of its token and its transaction by its position among those found with it. */
export const generateTransactionId = (token: string, transactionHash: string, position: number): string =>
  token.slice(2, 6) + transactionHash.slice(2, 6) + toHexString(position, 2);

/**
 * Gives each transfer its id. Only eight digits of it come from the token and the transaction, so that another transfer
 * may hold it already: then the next free position counts.
 */
export function withIds(
  transfers: readonly FoundTransfer[],
  stored: Readonly<Record<string, unknown>>,
): readonly TokenTransfer[] {
  // By the first id of their kind. Strangers can have thousands begin alike: none of them looks where the one before has looked.
  const firstFree = new Map<string, number>();
  return transfers.map((transfer, index) => {
    const idAt = (position: number) =>
      generateTransactionId(transfer.token, transfer.transactionHash, position);
    const kind = idAt(0);
    let position = Math.max(index, firstFree.get(kind) ?? 0);
    while (Object.hasOwn(stored, idAt(position))) position += 1;
    firstFree.set(kind, position + 1);
    return { id: idAt(position), ...transfer };
  });
}
