/*
 * Checks what the detail view of one transaction tells for a given asset: amount, worth, fee,
 * other side and the log of states. Transactions go into a real store as network news, and the
 * details are read back through the selector by asset and id. A table covers the kinds of payment,
 * and the last test follows one transaction through several answers of the network, where the
 * order of the calls is what is tested.
 */
import { beforeEach, expect, test } from 'vitest';
import { createAmountFromFloat } from '~/lib/amount';
import { type Asset, BITCOIN, bitcoinAsset, createEthTokenAsset, ETHEREUM, etherAsset } from '~/lib/asset';
import { BigNumber } from '~/lib/bigNumber';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { createTransaction, type Transaction } from '~/wallet/transaction';
import { saveContact } from '../addressBook/actions';
import { getRatesSuccess } from '../assets/actions';
import { startStore } from '../forTests';
import historyTokens from '../historyTokens/workflow';
import { updateTransactionsSuccess } from '../readings/actions';
import { updateData } from '../wallets/actions';
import { getFirstConfirmation } from './confirmations';
import { etherTransaction, hashOf, OTHER, OWN, TOKEN, transferCall, transferLog } from './forTests';
import { getTransactionDetailById } from './transactionDetails';

/**
 * Without decimals, amounts in the table equal the base units in the logs and calls.
 */
const token = createEthTokenAsset({ address: TOKEN, symbol: 'TOK', name: 'Token', decimals: 0 });
const COINS = 'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn';
const ETHER = new BigNumber('1e18');

let store: ReturnType<typeof startStore>;
beforeEach(() => {
  store = startStore(historyTokens);
  store.dispatch(updateData(ETHEREUM, { address: OWN }));
  // The token gets no rate and Bitcoin a rate of zero. The two must stay apart: "no rate" for the
  // first, an amount of "0" for the second.
  store.dispatch(getRatesSuccess({ [etherAsset.id]: '2000', [bitcoinAsset.id]: '0' }));
  // The contact is saved in the checksum form of the address, while the transactions name OTHER as
  // it stands; "Ada" has to be found all the same.
  const addresses = [{ blockchain: ETHEREUM, address: toChecksumAddress(OTHER) } as const];
  store.dispatch(saveContact({ name: 'Ada', addresses } as never));
});

/**
 * The latest block is 500 throughout, so block 9 is stable and block 499 confirmed. Only the time
 * can be varied.
 */
const tellOf = (transaction: Transaction, time = 5000) =>
  store.dispatch(updateTransactionsSuccess([transaction], time, 500));

/**
 * Gives undefined when there are no details, which the tests use as "nothing is told". The first
 * entry of the log is the newest state.
 */
function summarize(asset: Asset, id: string) {
  const detail = store.read(getTransactionDetailById(asset, id));
  return (
    detail && [
      `${detail.amount.string} ${detail.amount.asset.symbol}`,
      detail.currencyAmount?.value.toFixed() ?? 'no rate',
      `fee ${detail.fee?.string}`,
      `${detail.received ? 'from' : 'to'} ${detail.counterpart.contactName ?? detail.counterpart.account}`,
      detail.statusChangesLog[0]?.state,
    ]
  );
}

const coins = createTransaction({
  ...{
    id: 'coins',
    timestamp: 5,
    from: 'mine',
    to: COINS,
    blockchain: BITCOIN,
    status: 'pending',
    direction: 'out',
  },
  ...{ multipleSenders: false, multipleRecipients: false },
  amount: createAmountFromFloat('0.5', bitcoinAsset),
  fee: createAmountFromFloat('0.001', bitcoinAsset),
});
/**
 * For the token, 5 in and 2 out make the expected 3. The 9 belong to another contract and must not
 * be added.
 */
const logs = [
  transferLog(OTHER, OWN, 5),
  transferLog(OWN, OTHER, 2),
  transferLog(OTHER, OWN, 9, `0x${'d'.repeat(40)}`),
];

// A payment to oneself still counts as sent, hence -1 ETH and, at 2000, -2000. A pending Ethereum
// transaction has no fee yet, which the summary prints as "undefined".
test.each<[string, Transaction, Asset, readonly string[]]>([
  [
    'a pending payment',
    etherTransaction(1, { value: ETHER }),
    etherAsset,
    ['-1 ETH', '-2000', 'fee undefined', 'to Ada', 'pending'],
  ],
  [
    'a payment to oneself',
    etherTransaction(1, { value: ETHER, to: OWN, block: 9 }),
    etherAsset,
    ['-1 ETH', '-2000', 'fee 0.0000000000001', `to ${OWN}`, 'stable'],
  ],
  [
    'a transaction that moved tokens to and fro',
    etherTransaction(1, { to: TOKEN, block: 9, receipt: { logs } }),
    token,
    ['3 TOK', 'no rate', 'fee 0.0000000000001', `to ${OWN}`, 'stable'],
  ],
  [
    'tokens that are on their way',
    etherTransaction(1, { to: TOKEN, input: transferCall(OTHER, 25) }),
    token,
    ['-25 TOK', 'no rate', 'fee undefined', 'to Ada', 'pending'],
  ],
  [
    'tokens that the network has refused to move',
    etherTransaction(1, { to: TOKEN, input: transferCall(OTHER, 25), block: 499, receipt: { status: 0 } }),
    token,
    ['-25 TOK', 'no rate', 'fee 0.0000000000001', 'to Ada', 'rejected'],
  ],
  [
    'a coin payment at a rate of zero',
    coins,
    bitcoinAsset,
    ['-0.5 BTC', '0', 'fee 0.001', `to ${COINS}`, 'pending'],
  ],
])('the details of %s', async (_, transaction, asset, expected) => {
  // Nothing may be found before the news arrives; otherwise the check after it would prove little.
  expect(summarize(asset, transaction.id!)).toBeUndefined();
  tellOf(transaction);
  expect(summarize(asset, transaction.id!)).toEqual(expected);
});

// Somebody else sent this, and both logs move zero tokens in the user's name. Neither the token
// nor Ether may show details for it.
test('nothing is told of a transaction of others that has only logged what it likes', () => {
  const logs = [transferLog(OWN, OTHER, 0), transferLog(OTHER, OWN, 0)];
  tellOf(etherTransaction(1, { from: OTHER, to: TOKEN, block: 9, receipt: { logs } }));
  expect([token, etherAsset].map((asset) => summarize(asset, hashOf(1)))).toEqual([undefined, undefined]);
});

test('a transaction that was taken back tells so, and when it was first confirmed', () => {
  // Functions rather than values, since the state has to be read anew after each step.
  const read = () => store.read(getTransactionDetailById(etherAsset, hashOf(1)));
  const firstConfirmation = () => store.read(getFirstConfirmation(etherAsset, hashOf(1)));
  tellOf(etherTransaction(1), 100);
  expect(firstConfirmation()).toEqual({});
  tellOf(etherTransaction(1, { block: 490 }), 5000);
  // The same transaction without its block: the record falls back to pending, a change that
  // statusChangeChecker reports.
  tellOf(etherTransaction(1), 5001);
  expect(read()?.invalidMessage).toBe('Transaction state changed to pending from confirmed');
  tellOf(etherTransaction(1, { block: 495 }), 5002);
  // The warning looks at the last change only, so a new confirmation clears it while the log keeps
  // the detour. Confirmations carry the time of their block, 4950 for block 495, and not the 5002
  // at which they were heard of; pending entries carry the time of the news.
  expect(read()).toMatchObject({
    invalidMessage: undefined,
    statusChangesLog: [
      { state: 'pending', date: 5001 },
      { state: 'confirmed', date: 4950 },
      { state: 'confirmed', date: 4900 },
      { state: 'pending', date: 100 },
    ],
  });
  // The second confirmation, at 4950, must not displace the earliest one.
  expect(firstConfirmation()).toEqual({ state: 'confirmed', date: 4900 });
});
