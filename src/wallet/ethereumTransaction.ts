import type { HistoryEntry } from '~/api/ethereum/schemas';
import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, ETHEREUM, etherAsset } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { getUnixTimestamp } from '~/native/clock';
import { gasOfGaps } from './gas';
import { createTransaction, type Transaction } from './transaction';
import { extractFromTokenTransferData, isTransfer } from './transferData';

/** A transaction as the service tells it, or one that was just sent and of which nothing else is known. */
export type EthereumDetails = Omit<HistoryEntry, 'transaction'> & {
  readonly transaction: Pick<HistoryEntry['transaction'], 'hash' | 'from' | 'to' | 'blockHash'> & Paid;
  readonly firstSeenTimestamp?: number;
};
type Paid = {
  readonly value?: BigNumber | string;
  readonly gas?: number;
  readonly gasPrice?: BigNumber;
};

/** What remains of a request once it is sent: the network calls its data `input`. */
export type SentTransaction = Omit<TxParams, 'data' | 'priority'> & {
  readonly hash: string;
  readonly input?: string;
};

export const toSentTransaction = (
  { data, priority: _, gaps: __, ...request }: TxParams,
  hash: string,
): SentTransaction => ({ ...request, hash, ...(data && { input: data }) });

/** What creates a contract goes to nobody: its `to` is empty. */
export function createEthTransaction(
  details: EthereumDetails,
  myAddress: string,
): Transaction<EthereumDetails> {
  const { transaction, transactionReceipt } = details;
  const blockTimestamp = details.blockTimestamp === undefined ? undefined : Number(details.blockTimestamp);
  return createTransaction({
    id: transaction.hash,
    blockId: transaction.blockHash,
    blockTimestamp,
    timestamp: details.firstSeenTimestamp ?? blockTimestamp ?? getUnixTimestamp(),
    from: transaction.from,
    to: transaction.to ?? '',
    fee: feeOf(transaction),
    amount: inEther(toBigNumber(transaction.value)),
    blockchain: ETHEREUM,
    multipleRecipients: false,
    multipleSenders: false,
    status: transactionReceipt ? 'confirmed' : 'pending',
    direction: transaction.from === myAddress ? 'out' : 'in',
    raw: details,
  });
}

/**
 * What a prepared request will do, for the user to review. A token transfer is shown in its token; whoever sends Ether
 * sees the Ether, even when the call data next to it would move tokens.
 */
export const fromTxParams = (request: TxParams, asset?: Asset): Transaction =>
  createTransaction({
    from: request.from,
    to: request.to as string,
    fee: feeOf(request),
    amount:
      asset?.isToken && request.data && isTransfer(request.data)
        ? createAmount({ value: extractFromTokenTransferData(request.data).qty, asset })
        : inEther(toBigNumber(request.value)),
    blockchain: ETHEREUM,
    multipleRecipients: false,
    multipleSenders: false,
    status: 'unsigned',
    direction: 'out',
  });

const inEther = (value: BigNumber): Amount => createAmount({ value, asset: etherAsset });

/** The most that the transaction can cost, with all that leaves before it: its gas limit, not the gas that it used. */
const feeOf = ({ gas, gasPrice, gaps }: Paid & Pick<TxParams, 'gaps'>): Amount =>
  inEther(
    toBigNumber(String(gas || 0))
      .plus(gasOfGaps({ gaps }))
      .times(toBigNumber(gasPrice)),
  );
