import { weakMapMemoize } from 'reselect';
import { type Asset, ETHEREUM } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { toPretty } from '~/lib/olderAmount';
import { lookUp } from '~/lib/ownKey';
import {
  failedTokenTransfer,
  findNameByAddress,
  isRejected,
  unconfirmedTokenTransfer,
} from '~/wallet/tokenTransfers';
import { type Contacts, findContactName } from '../addressBook/contact';
import type { CoinRow } from '../historyBtc/selectors';
import type { TokenTransfer } from '../historyTokens/actions';
import {
  calculateFee,
  type EtherRecord,
  type EtherRecords,
  type EtherStatus,
  getAddress,
  isTransfer,
} from './record';
import { statusChangeChecker } from './status';

type Row = {
  readonly blockchain: typeof ETHEREUM;
  readonly id: string;
  /** In base units. */
  readonly value: BigNumber;
  /** The wallet paid. */
  readonly isTransfer: boolean;
  /** In whole units, with a minus sign when the wallet paid. */
  readonly formattedValue: string;
  /** In wei; false while nobody knows it. */
  readonly fee: BigNumber | false;
  /** The other side. */
  readonly address?: string | null;
  /** Of the contact that the other side is, and of the token. */
  readonly contactName?: string;
  readonly tokenName?: string;
  readonly unitLabel: string;
  readonly unitDecimals: number;
  /** Unix seconds: of the block, before it the first sight. */
  readonly timestamp?: number;
  readonly status?: EtherStatus;
  /** The status has moved as it should not. */
  readonly invalid: boolean;
  readonly isRejected?: boolean;
};

/** A transaction of Ether in the lists. */
export type EtherRow = Row & {
  readonly type: 'eth';
  readonly tokenSaleName?: string;
  readonly $from: string;
  readonly $to?: string;
};

/** A transfer of tokens in the lists. What has left the wallet has a negative value. */
export type TokenRow = Row & {
  readonly type: 'eth-token';
  /** Empty when the catalogue lacks it. */
  readonly token: Partial<Asset>;
  readonly verifiedToken?: true;
};

export type HistoryRow = EtherRow | TokenRow | CoinRow;

/** Token records by the address of their contract. */
export type Tokens = Readonly<Record<string, Asset>>;

/** The names of token sales by the address that collects their funds. */
export type IcoNames = Readonly<Record<string, string>>;

/** A stored transfer, or one that a transaction only asked for. */
type Transfer = Omit<TokenTransfer, 'token'> & { readonly token?: string; readonly isRejected?: boolean };

type EthTxInfo = {
  readonly txData: EtherRecord;
  readonly owner?: string;
  readonly allContacts?: Contacts;
  readonly tokensById?: Tokens;
  readonly icoNames?: IcoNames;
};

export function getEthTxInfo({ txData, owner, allContacts, tokensById, icoNames = {} }: EthTxInfo): EtherRow {
  const address = getAddress(txData, owner);
  return toEtherRow(
    txData,
    owner,
    findContactName(address, allContacts),
    address && findNameByAddress(tokensById, address),
    icoName(txData, owner, icoNames),
  );
}

type EthTokenTxInfo = {
  readonly transfer: Transfer;
  readonly allEthTransactions?: EtherRecords;
  readonly knownTokens?: Tokens;
  readonly owner?: string;
  readonly allContacts?: Contacts;
};

export function getEthTokenTxInfo({
  transfer,
  allEthTransactions = {},
  knownTokens = {},
  owner,
  allContacts,
}: EthTokenTxInfo): TokenRow {
  const address = transfer.from === owner ? transfer.to : transfer.from;
  return toTokenRow(
    transfer,
    lookUp(allEthTransactions, transfer.transactionHash),
    lookUp(knownTokens, transfer.token),
    owner,
    findContactName(address ?? undefined, allContacts),
    address ? findNameByAddress(knownTokens, address) : undefined,
  );
}

/** The token sale that the owner has paid into. */
export const icoName = (
  txData: EtherRecord,
  owner: string | undefined,
  icoNames: IcoNames,
): string | undefined => (isTransfer(txData, owner) ? lookUp(icoNames, txData.transaction.to) : undefined);

/**
 * What the call of a token's contract asks for, while nothing else tells of it: before the transaction is in a block, and
 * after it was rejected there.
 */
export const findTransferInCall = weakMapMemoize((txData: EtherRecord): Transfer | undefined => {
  const transfer = unconfirmedTokenTransfer(txData) ?? failedTokenTransfer(txData);
  return transfer && { ...transfer, id: txData.transaction.hash };
});

/** The transaction moved nothing but the tokens of one transfer, whose row stands for both. */
export const isSimpleTokenTransfer = (
  { transaction }: EtherRecord,
  tokensTransfersByTx: Readonly<Record<string, readonly string[]>>,
): boolean =>
  toBigNumber(transaction.value).isZero() && lookUp(tokensTransfersByTx, transaction.hash)?.length === 1;

// The rows are kept as long as what they are made from: one new transaction makes one new row, and all others stay the
// same objects.

const toEtherRow = weakMapMemoize(
  (
    txData: EtherRecord,
    owner: string | undefined,
    contactName: string | undefined,
    tokenName: string | undefined,
    tokenSaleName: string | undefined,
  ): EtherRow => {
    const { from, to, value } = txData.transaction;
    return {
      type: 'eth',
      blockchain: ETHEREUM,
      id: txData.transaction.hash,
      value: toBigNumber(value),
      isTransfer: isTransfer(txData, owner),
      formattedValue: format(value, 18, isTransfer(txData, owner)),
      ...factsOf(txData),
      address: getAddress(txData, owner),
      contactName,
      tokenName,
      unitLabel: 'eth',
      unitDecimals: 18,
      isRejected: isRejected(txData),
      tokenSaleName,
      $from: from,
      $to: to,
    };
  },
);

const NO_TOKEN: Partial<Asset> = {};

const toTokenRow = weakMapMemoize(
  (
    transfer: Transfer,
    txData: EtherRecord | undefined,
    token: Asset | undefined,
    owner: string | undefined,
    contactName: string | undefined,
    tokenName: string | undefined,
  ): TokenRow => {
    const { id, from, to, isRejected } = transfer;
    const value = toBigNumber(transfer.value);
    const isSent = from === owner;
    const isLoop = isSent && isSameAddress(to ?? '', owner ?? '');
    const unitDecimals = token?.decimals ?? 0;
    return {
      type: 'eth-token',
      blockchain: ETHEREUM,
      id,
      value: isSent && !isLoop ? value.negated() : value,
      isTransfer: isSent,
      formattedValue: format(value, unitDecimals, isSent),
      ...factsOf(txData),
      address: isSent ? to : from,
      contactName,
      tokenName,
      unitLabel: token?.symbol || token?.name || `token at ${transfer.token?.slice(2, 7)}...`,
      unitDecimals,
      isRejected,
      token: token ?? NO_TOKEN,
      ...(token?.verified ? { verifiedToken: true } : {}),
    };
  },
);

const format = (value: BigNumber | undefined, decimals: number, isSent: boolean): string =>
  (isSent ? '-' : '') + toPretty(value, decimals).toFixed();

/** What a row takes over from the Ethereum transaction that carries it. */
function factsOf(txData: EtherRecord | undefined): Pick<Row, 'fee' | 'timestamp' | 'invalid' | 'status'> {
  const lastChange = txData?.statusChanges.at(-1);
  return {
    fee: calculateFee(txData),
    timestamp: txData?.blockTimestamp ?? txData?.firstSeenTimestamp,
    invalid: statusChangeChecker(lastChange).invalid,
    status: lastChange?.current,
  };
}
