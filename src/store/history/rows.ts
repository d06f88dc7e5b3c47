import { withSign } from '~/lib/amount';
import { type Asset, ETHEREUM } from '~/lib/asset';
import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { keepLatest } from '~/lib/keepLatest';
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
  readonly address?: string;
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
export type Transfer = Omit<TokenTransfer, 'token'> & {
  readonly token?: string;
  readonly isRejected?: boolean;
};

type EthTxInfo = {
  readonly txData: EtherRecord;
  readonly owner?: string;
  readonly allContacts?: Contacts;
  readonly tokensById?: Tokens;
  readonly icoNames?: IcoNames;
};

export const getEthTxInfo = ({
  txData,
  owner,
  allContacts = NONE,
  tokensById = NONE,
  icoNames = NONE,
}: EthTxInfo): EtherRow => toEtherRow(txData, owner, allContacts, tokensById, icoNames);

type EthTokenTxInfo = {
  readonly transfer: Transfer;
  readonly allEthTransactions?: EtherRecords;
  readonly knownTokens?: Tokens;
  readonly owner?: string;
  readonly allContacts?: Contacts;
};

export const getEthTokenTxInfo = ({
  transfer,
  allEthTransactions = NONE,
  knownTokens = NONE,
  owner,
  allContacts = NONE,
}: EthTokenTxInfo): TokenRow =>
  toTokenRow(transfer, lookUp(allEthTransactions, transfer.transactionHash), owner, allContacts, knownTokens);

/** The same table at each call, so that the rows made without one are kept too. */
const NONE = {};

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
export const findTransferInCall = keepLatest((txData: EtherRecord): Transfer | undefined => {
  const transfer = unconfirmedTokenTransfer(txData) ?? failedTokenTransfer(txData);
  return transfer && { ...transfer, id: txData.transaction.hash };
});

/** The transaction moved nothing but the tokens of one transfer, whose row stands for both. */
export const isSimpleTokenTransfer = (
  { transaction }: EtherRecord,
  tokensTransfersByTx: Readonly<Record<string, readonly string[]>>,
): boolean =>
  toBigNumber(transaction.value).isZero() && lookUp(tokensTransfersByTx, transaction.hash)?.length === 1;

const toEtherRow = keepLatest(
  (
    txData: EtherRecord,
    owner: string | undefined,
    contacts: Contacts,
    tokens: Tokens,
    icoNames: IcoNames,
  ): EtherRow => {
    const { hash, from, to, value } = txData.transaction;
    const isSent = isTransfer(txData, owner);
    return {
      type: 'eth',
      blockchain: ETHEREUM,
      id: hash,
      value: toBigNumber(value),
      isTransfer: isSent,
      formattedValue: format(value, 18, isSent),
      ...factsOf(txData),
      ...otherSide(getAddress(txData, owner), contacts, tokens),
      unitLabel: 'eth',
      unitDecimals: 18,
      isRejected: isRejected(txData),
      tokenSaleName: icoName(txData, owner, icoNames),
      $from: from,
      $to: to,
    };
  },
);

const toTokenRow = keepLatest(
  (
    transfer: Transfer,
    txData: EtherRecord | undefined,
    owner: string | undefined,
    contacts: Contacts,
    tokens: Tokens,
  ): TokenRow => {
    const { id, from, to, isRejected } = transfer;
    const token: Partial<Asset> = lookUp(tokens, transfer.token) ?? {};
    const value = toBigNumber(transfer.value);
    const isSent = from === owner;
    const isLoop = isSent && isSameAddress(to ?? '', owner ?? '');
    const { decimals = 0 } = token;
    return {
      type: 'eth-token',
      blockchain: ETHEREUM,
      id,
      value: isSent && !isLoop ? value.negated() : value,
      isTransfer: isSent,
      formattedValue: format(value, decimals, isSent),
      ...factsOf(txData),
      ...otherSide((isSent ? to : from) ?? undefined, contacts, tokens),
      unitLabel: token.symbol || token.name || `token at ${transfer.token?.slice(2, 7)}...`,
      unitDecimals: decimals,
      isRejected,
      token,
      ...(token.verified ? { verifiedToken: true } : {}),
    };
  },
);

const otherSide = (
  address: string | undefined,
  contacts: Contacts,
  tokens: Tokens,
): Pick<Row, 'address' | 'contactName' | 'tokenName'> => ({
  address,
  contactName: findContactName(address, contacts),
  tokenName: address && findNameByAddress(tokens, address),
});

const format = (value: BigNumber | undefined, decimals: number, isSent: boolean): string =>
  withSign(toPretty(value, decimals).toFixed(), isSent);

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
