import { createSelector, weakMapMemoize } from 'reselect';
import { type Amount, createAmount } from '~/lib/amount';
import { type Asset, type Blockchain, ETHEREUM, etherAsset, getAssetId } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { coins, getAccountLink, getTransactionLink } from '~/lib/coins';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { lookUp } from '~/lib/ownKey';
import { extractTokenBalance, isRejected } from '~/wallet/tokenTransfers';
import { addressesForBlockchain } from '../addressBook/selectors';
import { getCurrency, getRates } from '../assets/selectors';
import type { CoinHistoryEntry } from '../historyBtc/reducer';
import { detailsFor as coinDetailsFor } from '../historyBtc/selectors';
import { allTransfers, idsForTransaction } from '../historyTokens/selectors';
import { getAddress as getOwnAddress } from '../wallets/selectors';
import { type StatusLogEntry, toStatusLog } from './confirmations';
import { isCredible, toMovedEther } from './credible';
import { calculateFee, type EtherRecord, getAddress, isTransfer } from './record';
import { findTransferInCall, type Transfer } from './rows';
import { detailsFor, getTokens } from './selectors';
import { statusChangeChecker } from './status';

/** The other party. */
export type Counterpart = {
  readonly account: string;
  readonly contactName?: string;
  /** A page of the public explorer, as the others. */
  readonly href: string;
};

/** In whole units of the reference currency. */
export type ReferenceValue = { readonly value: BigNumber; readonly symbol: string };

/** One transaction of any blockchain, as its page shows it. */
export type TransactionDetail = {
  readonly blockNumber?: string | number;
  readonly hash: string;
  readonly blockchain: Blockchain;
  readonly href: string;
  readonly received: boolean;
  /** It is in a block, which has undone what it did. */
  readonly isRejected: boolean;
  readonly counterpart: Counterpart;
  /** Negative when it has left the wallet. */
  readonly amount: Amount;
  /** Absent while nobody knows it. */
  readonly fee?: Amount;
  /** Unix seconds. */
  readonly date?: number;
  /** Why the transaction should not be relied on. */
  readonly invalidMessage?: string;
  /** The newest first. */
  readonly statusChangesLog: readonly StatusLogEntry[];
  /** Null without a rate. */
  readonly currencyAmount: ReferenceValue | null;
  readonly currencyFee?: ReferenceValue | null;
};

type Prices = { readonly rates: ReturnType<typeof getRates>; readonly symbol: string };

const getPrices = createSelector([getRates, getCurrency], (rates, symbol): Prices => ({ rates, symbol }));

/**
 * The tokens that an Ethereum transaction has moved, as far as the history lists them. Missing where it lists nothing of the
 * transaction, which others have sent and which has only logged what it likes.
 */
export const getListedTransfers = (hash: string) =>
  createSelector(
    [detailsFor(hash), getOwnAddress(ETHEREUM), idsForTransaction(hash), allTransfers, getTokens],
    (record, owner, ids = [], transfers, tokens): readonly Transfer[] | undefined => {
      if (!record) return undefined;
      const asked = findTransferInCall(record);
      const moved = asked ? [asked] : ids.flatMap((id) => lookUp(transfers, id) ?? []);
      const listed = moved.filter((transfer) => isCredible(transfer, record, owner, tokens));
      return listed.length > 0 || isCredible(toMovedEther(record), record, owner, tokens)
        ? listed
        : undefined;
    },
  );

/**
 * What is known of a transaction of the asset, if the history lists any of it. On Ethereum the id is the transaction's hash, also
 * for a transfer of tokens.
 */
export const getTransactionDetailById = weakMapMemoize((asset: Asset, transactionId: string) =>
  asset.blockchain === ETHEREUM
    ? createSelector(
        [
          detailsFor(transactionId),
          getOwnAddress(ETHEREUM),
          addressesForBlockchain(ETHEREUM),
          getListedTransfers(transactionId),
          getPrices,
        ],
        (record, owner, contactNames, transfers, prices) =>
          record && transfers && toEtherDetail(asset, record, owner, contactNames, transfers, prices),
      )
    : createSelector(
        [coinDetailsFor(transactionId), addressesForBlockchain(asset.blockchain), getPrices],
        (entry, contactNames, prices) => entry && toCoinDetail(entry, contactNames, prices),
      ),
);

function toEtherDetail(
  asset: Asset,
  record: EtherRecord,
  owner: string | undefined,
  contactNames: Readonly<Record<string, string>>,
  transfers: readonly Transfer[],
  prices: Prices,
): TransactionDetail {
  const { hash, value, blockNumber } = record.transaction;
  const received = !isTransfer(record, owner);
  // A stranger's transaction may bring tokens of several, and from whom it likes.
  const transfer = transfers.find(({ token }) => token === asset.address) ?? transfers[0];
  const account = (received ? transfer?.from : transfer?.to) ?? getAddress(record, owner) ?? '';
  const moved = asset.isToken
    ? extractTokenBalance(transfers, asset.address, owner ?? '')
    : toBigNumber(value).times(received ? 1 : -1);
  const amount = createAmount({ asset, value: moved });
  const paid = calculateFee(record);
  const fee = paid ? createAmount({ asset: etherAsset, value: paid }) : undefined;
  return {
    blockNumber,
    hash,
    blockchain: ETHEREUM,
    href: getTransactionLink(hash),
    received,
    isRejected: isRejected(record),
    counterpart: {
      account,
      contactName: lookUp(contactNames, toChecksumAddress(account)),
      href: getAccountLink(account),
    },
    amount,
    fee,
    date: record.firstSeenTimestamp,
    invalidMessage: statusChangeChecker(record.statusChanges.at(-1)).message,
    statusChangesLog: toStatusLog(record.statusChanges).map(({ state, date }) => ({
      // The block has confirmed that nothing has moved.
      state: isRejected(record) && state === 'confirmed' ? 'rejected' : state,
      date,
    })),
    currencyAmount: convert(amount, prices),
    currencyFee: fee && convert(fee, prices),
  };
}

function toCoinDetail(
  { transaction, statusChanges }: CoinHistoryEntry,
  contactNames: Readonly<Record<string, string>>,
  prices: Prices,
): TransactionDetail {
  const { id = '', blockId, blockchain, direction, from, to, timestamp, amount } = transaction;
  const received = direction === 'in';
  const account = received ? from : to;
  const { asset } = coins[blockchain];
  const fee = createAmount({ asset, value: transaction.fee.value });
  return {
    blockNumber: blockId,
    hash: id,
    blockchain,
    href: getTransactionLink(id, blockchain),
    received,
    isRejected: false,
    counterpart: {
      account,
      contactName: lookUp(contactNames, account),
      href: getAccountLink(account, blockchain),
    },
    amount: received ? amount : createAmount({ asset: amount.asset, value: amount.value.negated() }),
    fee,
    date: timestamp,
    statusChangesLog: toStatusLog(statusChanges),
    // Without its sign, as it has always been shown.
    currencyAmount: convert(amount, prices),
    currencyFee: convert(fee, prices),
  };
}

function convert({ asset, unit }: Amount, { rates, symbol }: Prices): ReferenceValue | null {
  const rate = lookUp(rates, getAssetId(asset.blockchain, asset.address));
  return rate ? { value: unit.times(new BigNumber(rate)), symbol } : null;
}
