/*
 * Feeds transactions into a real store and checks the list that the selectors make of them. An
 * Ethereum transaction can reach that list as its own row, as rows of the token transfers in its
 * logs, or as a row read from its call, and the tables pin which of these appear. Later tests
 * cover the merging with Bitcoin, the filter by asset, and the identity of rows between reads. The
 * store is new for each test and must know the wallet's address and the token before a transaction
 * is told.
 */
import { beforeEach, expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { type Asset, BITCOIN, bitcoinAsset, createEthTokenAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { createTransaction, type Transaction } from '~/wallet/transaction';
import { saveContact } from '../addressBook/actions';
import { updateAsset } from '../assets/actions';
import { startStore } from '../forTests';
import historyTokens from '../historyTokens/workflow';
import { updateTransactionsSuccess } from '../readings/actions';
import { updateData } from '../wallets/actions';
import { etherTransaction, hashOf, OTHER, OWN, TOKEN, transferCall, transferLog } from './forTests';
import type { HistoryRow } from './rows';
import { detailsFor, getOrderedTransactions, getOrderedTransactionsByAsset } from './selectors';

/**
 * The symbol is that of Bitcoin on purpose, so that a filter by symbol would fail below. With one
 * decimal, 25 base units read as 2.5.
 */
const token = createEthTokenAsset({
  ...{ address: TOKEN, symbol: 'BTC', name: 'Fake', decimals: 1, userCertified: true },
});
/**
 * A contract that is missing from the assets. Its rows have no decimals and take their label from
 * the address, so 7 units show as "7 token at ddddd...".
 */
const UNKNOWN = `0x${'d'.repeat(40)}`;
const ETHER = new BigNumber('1e18');

let store: ReturnType<typeof startStore>;
beforeEach(() => {
  store = startStore(historyTokens);
  store.dispatch(updateData(ETHEREUM, { address: OWN }));
  store.dispatch(updateAsset(token));
});

/**
 * The time is 5000 and the latest block 500. Block 499 is thus one block deep and confirmed, while
 * block 400 is 100 deep and stable.
 */
const tellOf = (...transactions: readonly Transaction[]) =>
  store.dispatch(updateTransactionsSuccess(transactions, 5000, 500));

/**
 * A refused transaction is in a block and has a status like others, so the refusal has to take its
 * place in the summary.
 */
const summaryOf = ({ id, formattedValue, unitLabel, status, isRejected }: HistoryRow) =>
  [id, formattedValue, unitLabel, isRejected ? 'rejected' : status].join(' ');

const input = transferCall(OTHER, 25);
/**
 * The id of a stored transfer, unlike the hash that a row read from a call has. In the swap below
 * the third log ends in 01, as the second one moves tokens between others.
 */
const id = (suffix: string, contract = 'cccc') => `${contract}0001${suffix}`;
// Rows of one transaction share their timestamp, and as sorting is stable, transfers stay ahead of
// the Ether row. That row is dropped when no Ether moved and there is exactly one transfer; the
// swap has two, so its "0 eth" remains.
test.each<[string, Transaction, readonly string[]]>([
  ['a payment', etherTransaction(1, { value: ETHER, block: 499 }), [`${hashOf(1)} -1 eth confirmed`]],
  [
    'a call for tokens that nobody has taken up',
    etherTransaction(1, { to: TOKEN, input }),
    [`${hashOf(1)} -2.5 BTC pending`],
  ],
  [
    'the same one in a block',
    etherTransaction(1, { to: TOKEN, input, block: 499, receipt: { logs: [transferLog(OWN, OTHER, 25)] } }),
    [`${id('00')} -2.5 BTC confirmed`],
  ],
  [
    'the same one rejected',
    etherTransaction(1, { to: TOKEN, input, block: 499, receipt: { status: 0 } }),
    [`${hashOf(1)} -2.5 BTC rejected`],
  ],
  [
    'a swap',
    etherTransaction(1, {
      block: 400,
      receipt: {
        logs: [
          transferLog(OWN, OTHER, 25),
          transferLog(OTHER, TOKEN, 9),
          transferLog(OTHER, OWN, 7, UNKNOWN),
        ],
      },
    }),
    [
      `${id('00')} -2.5 BTC stable`,
      `${id('01', 'dddd')} 7 token at ddddd... stable`,
      `${hashOf(1)} 0 eth stable`,
    ],
  ],
  [
    'tokens for Ether',
    etherTransaction(1, { value: ETHER, block: 499, receipt: { logs: [transferLog(OTHER, OWN, 25)] } }),
    [`${id('00')} 2.5 BTC confirmed`, `${hashOf(1)} -1 eth confirmed`],
  ],
])('%s shows once', (_, transaction, rows) => {
  tellOf(transaction);
  expect(store.read(getOrderedTransactions).map(summaryOf)).toEqual(rows);
});

const known = transferLog(OWN, OTHER, 25);
/**
 * The details are spread last, so a receipt among them replaces the one with the logs entirely.
 */
const sentBy = (from: string, details: object = {}, ...logs: readonly object[]) =>
  etherTransaction(1, { from, to: UNKNOWN, block: 499, receipt: { logs }, ...details });
// The sender makes the difference: a transfer of zero is hidden when somebody else sent the
// transaction and shown when the user did. An unknown token may arrive through others, but their
// claim that the user has paid with one is not shown.
test.each<[string, Transaction, readonly string[]]>([
  ['none of the user’s tokens', sentBy(OTHER, {}, transferLog(OWN, OTHER, 0)), []],
  ['tokens of their own', sentBy(OTHER, {}, transferLog(OWN, OTHER, 250, UNKNOWN)), []],
  ['none twice', sentBy(OTHER, {}, transferLog(OWN, OTHER, 0), transferLog(OTHER, OWN, 0)), []],
  [
    'the user’s tokens twice, and Ether to themselves',
    sentBy(OTHER, { value: ETHER }, known, known),
    ['-2.5', '-2.5'],
  ],
  ['tokens in vain', sentBy(OTHER, { input: transferCall(OWN, 250), receipt: { status: 0 } }), []],
  ['tokens that they may take', sentBy(OTHER, {}, known), ['-2.5']],
  ['tokens that nobody knows', sentBy(OTHER, {}, transferLog(OTHER, OWN, 7, UNKNOWN)), ['7']],
  [
    'nothing yet, but will',
    etherTransaction(1, { from: OTHER, to: TOKEN, input: transferCall(OWN, 25) }),
    ['2.5'],
  ],
  ['Ether', sentBy(OTHER, { to: OWN, value: ETHER }), ['1']],
  ['nothing, as the user has asked', sentBy(OWN, {}, transferLog(OWN, OTHER, 0, UNKNOWN)), ['0']],
])('when others have moved %s, the history tells what is true', (_, transaction, values) => {
  tellOf(transaction);
  expect(store.read(getOrderedTransactions).map(({ formattedValue }) => formattedValue)).toEqual(values);
});

// The text takes its minus from the sender alone, while the value is negated only if the tokens
// went to somebody else. Hence "-2.5" beside a positive 25.
test('tokens to oneself are neither lost nor won', () => {
  tellOf(etherTransaction(1, { block: 499, receipt: { logs: [transferLog(OWN, OWN, 25)] } }));
  const [row] = store.read(getOrderedTransactions);
  expect(row).toMatchObject({ isTransfer: true, formattedValue: '-2.5', value: new BigNumber(25) });
});

const coinTransaction = (id: string, timestamp: number): Transaction =>
  createTransaction({
    ...{
      id,
      timestamp,
      from: 'payer',
      to: 'payee',
      blockchain: BITCOIN,
      status: 'confirmed',
      direction: 'in',
    },
    ...{ multipleSenders: false, multipleRecipients: false },
    amount: createAmountFromFloat('0.5', bitcoinAsset),
    fee: createAmountFromFloat('0', bitcoinAsset),
  });

test('the chains make one list, in which each asset finds its own', () => {
  const tokenLogs = { logs: [transferLog(OTHER, OWN, 25)] };
  // The helper dates a block at ten times its number, so blocks 100 and 300 fall at 1000 and 3000,
  // around the Bitcoin times.
  tellOf(
    etherTransaction(1, { value: ETHER, block: 100 }),
    etherTransaction(2, { from: OTHER, to: TOKEN, block: 300, receipt: tokenLogs }),
  );
  tellOf(coinTransaction('early', 900), coinTransaction('late', 2000));
  const rows = store.read(getOrderedTransactions);
  expect(rows.map(({ timestamp }) => timestamp)).toEqual([3000, 2000, 1000, 900]);
  const [received, late, sent, early] = rows;
  const rowsOf = (asset: Asset) => store.read(getOrderedTransactionsByAsset(asset));
  expect(rowsOf(etherAsset)).toEqual([sent]);
  // Anybody may call a token "BTC".
  expect(rowsOf(bitcoinAsset)).toEqual([late, early]);
  expect(rowsOf(token)).toEqual([received]);

  // A screen must draw only what is new.
  tellOf(coinTransaction('early', 900), coinTransaction('late', 2000));
  // Identity, not equality: repeated news must leave the state alone, or the selector would build
  // a new array.
  expect(store.read(getOrderedTransactions)).toBe(rows);
  tellOf(coinTransaction('latest', 4000));
  const [latest, ...others] = store.read(getOrderedTransactions);
  expect(latest).toMatchObject({ id: 'latest', formattedValue: '0.5', address: 'payer' });
  // The latest row went to the front, so the remaining ones line up with the old list index by
  // index.
  expect(others.every((row, index) => row === rows[index])).toBe(true);

  store.dispatch(saveContact({ name: 'Ada', addresses: [{ blockchain: ETHEREUM, address: OTHER }] }));
  const names = store.read(getOrderedTransactions).map(({ contactName }) => contactName);
  // The contact alone has changed, with no news of a transaction. Both Ethereum rows have OTHER on
  // the far side and must be made anew with the name.
  expect(names).toEqual([undefined, 'Ada', undefined, 'Ada', undefined]);
});

test('a link may name anything', () => {
  // Plain indexing would find the constructor that each ordinary object inherits; lookUp must find
  // own keys only.
  expect(store.read(detailsFor('constructor'))).toBeUndefined();
});
