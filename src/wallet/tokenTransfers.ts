import { BigNumber } from '~/lib/bigNumber';
import { get } from '~/lib/path';
import { tokenTransferFromTxInput } from './transferData';

/** What these rules read of a transaction, as the service or the history tells it. */
export type SentTransfer = {
  readonly transaction: {
    readonly hash: string;
    readonly from: string;
    readonly to?: string;
    readonly input?: string;
  };
  /** Absent while the transaction is in no block. */
  readonly transactionReceipt?: { readonly status?: number | null | '' };
};

export type TokenTransfer = {
  readonly transactionHash: string;
  readonly token?: string;
  readonly from: string;
  readonly to: string;
  /** In base units. */
  readonly value: BigNumber;
  readonly isRejected: boolean;
};

/** The network took the transaction into a block and undid what it did. */
export const isRejected = (txData?: Pick<SentTransfer, 'transactionReceipt'>): boolean =>
  txData?.transactionReceipt?.status === 0;

/** The transfer that a transaction will make once it is in a block. */
export const unconfirmedTokenTransfer = (sent: SentTransfer): TokenTransfer | undefined =>
  sent.transactionReceipt ? undefined : fromInput(sent);

/** The transfer that a rejected transaction would have made. */
export const failedTokenTransfer = (sent: SentTransfer): TokenTransfer | undefined =>
  isRejected(sent) ? fromInput(sent) : undefined;

function fromInput(sent: SentTransfer): TokenTransfer | undefined {
  const { hash, from, to, input } = sent.transaction;
  const transfer = tokenTransferFromTxInput(input);
  return transfer && { ...transfer, from, transactionHash: hash, token: to, isRejected: isRejected(sent) };
}

/** What the transfers brought to the address, less what they took away. A transfer to oneself counts as taken away. */
export const extractTokenBalance = (
  transfers: readonly (Pick<TokenTransfer, 'token' | 'value'> & { readonly from: string | null })[],
  token: string,
  myAddress: string,
): BigNumber =>
  transfers
    .filter((transfer) => transfer.token === token)
    .reduce(
      (sum, { from, value }) => (from === myAddress ? sum.minus(value) : sum.plus(value)),
      new BigNumber(0),
    );

export const findNameByAddress = (
  tokens: Readonly<Record<string, { readonly name?: string }>> = {},
  address: string,
): string | undefined => get(tokens, [address, 'name']);
