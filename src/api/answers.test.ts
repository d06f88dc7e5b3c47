/*
 * Feeds each API function an answer in which good and unreadable values are mixed, and compares
 * what comes out. Only `fetch` is replaced, so a request takes its real way through the client and
 * the checks. An unreadable value costs either its own field or the whole entry of a list,
 * depending on whether the entry can do without it; the token in the last row is refused
 * altogether.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { nameOf } from '~/lib/namedError';
import { ethApi } from './ethereum/ethApi';
import { fetchBundles, fetchOrderbook, fetchPairs, fetchPrice, fetchTrades } from './exchange';
import { getChaiLoans } from './loans';
import { orderList } from './orders';
import { fetchData } from './staking';
import { getConversion } from './tokenSwap';

// Gives the real `fetch` back after each row.
afterEach(() => vi.restoreAllMocks());

/**
 * In mixed case, while the results are expected to hold `own`: addresses are handed on in lower
 * case.
 */
const ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const own = ADDRESS.toLowerCase();

/**
 * Good in every field. The table spoils one field in each copy, so a copy that is dropped shows
 * which check refused it. A price of 200,000 digits is refused although each character is a digit.
 */
const row = { price: '0.5', volume: '7', total: '9' };
/**
 * The time names no zone and is expected back unchanged; "soon" and an overlong text in its place
 * drop the trade.
 */
const trade = { id: 7, price: '0.5', size: '3', lastUpdatedAt: '2024-03-05T14:03:22' };
const side = { symbol: 'QIR', address: ADDRESS };
/**
 * Its copies are spoilt by a time of 1e13 and by an amount whose exponent is far too large. Only
 * this one remains in the list.
 */
const order = {
  id: '0x1',
  added: 1700000000,
  offerTokenAddress: own,
  offerTokenAmount: '1',
  wantTokenAddress: own,
  wantTokenAmount: '1',
  amountLocked: '0',
  ethTokenRatio: '0.5',
  status: 'active',
  wantTokenAmountExpectedToBeFilled: '0',
};
/**
 * Handed on whole within the quote, although `offerAmount` and `price` beside it are unreadable
 * and left out.
 */
const tx = { src: own, srcAmount: '1', maxDestAmount: '2', minConversionRate: '3' };
/**
 * Only the offered quantity is given; the wanted one is null, and the answer supplies it as
 * `wantAmount`.
 */
const question = {
  tokenOfferAddress: own,
  tokenOfferQuantity: '1',
  tokenWantAddress: own,
  tokenWantQuantity: null,
  smartContractAddress: own,
  currency: 'USD',
};

/** Each answer with what cannot be read among it, and what is handed on. */
test.each<[string, () => Promise<unknown>, answer: unknown, expected: unknown]>([
  [
    'a book',
    () => fetchOrderbook('QIR', 'ETH'),
    {
      data: {
        buy: {
          results: [{ ...row, volume: 'x' }, { ...row, price: '7'.repeat(200_000) }, row, null],
          meta: { precision: 0 },
        },
        sell: { results: 7 },
      },
    },
    { data: { buy: { results: [row], meta: {} }, sell: { results: [] } } },
  ],
  [
    'trades',
    () => fetchTrades('QIR', 'ETH', '', ''),
    {
      data: {
        items: [
          { ...trade, price: {} },
          trade,
          ...['soon', 'T'.repeat(200_000)].map((lastUpdatedAt) => ({ ...trade, lastUpdatedAt })),
        ],
      },
    },
    { data: [trade] },
  ],
  [
    'pairs',
    () => fetchPairs(),
    {
      data: {
        results: [
          { base: side, quote: { ...side, address: '0x12' } },
          {
            base: side,
            quote: { symbol: 'ETH', address: `0x${'0'.repeat(40)}` },
            volume: { '1d': { quote: {} } },
          },
        ],
      },
    },
    {
      data: {
        results: [
          {
            base: { symbol: 'QIR', address: own },
            quote: { symbol: 'ETH', address: 'ether' },
            volume: { '1d': {} },
          },
        ],
      },
    },
  ],
  [
    'a price',
    () => fetchPrice('QIR', 'ETH'),
    { data: { last: 1e21, change: { '1d': { perc: 'x' }, '1w': { perc: -1.5 } } } },
    { data: { last: '1000000000000000000000', change: { '1d': {}, '1w': { perc: '-1.5' } } } },
  ],
  [
    'bundles',
    () => fetchBundles(),
    {
      data: {
        results: [
          { price: '1.5', quantity: '1' },
          { price: '1', quantity: '1' },
        ],
      },
    },
    { data: { results: [{ price: '1', quantity: '1' }] } },
  ],
  [
    'orders',
    () => orderList(own),
    { data: { results: [{ ...order, added: 1e13 }, order, { ...order, offerTokenAmount: '1e999999999' }] } },
    [order],
  ],
  [
    'a quote',
    () => getConversion(question),
    { data: { offerAmount: 'x', wantAmount: 1e-7, price: {}, tx, fee: '0.1' } },
    { wantAmount: '0.0000001', tx, fee: '0.1' },
  ],
  [
    'a stake',
    () => fetchData(own),
    {
      data: {
        stakingEndDate: 1e300,
        collectionEndDate: { seconds: 1700000000 },
        nextRedeem: { amount: '1', startDate: 1700000000, redeemDate: 'soon' },
        activity: [{ accruedInterest: {} }, { accruedInterest: 1e-7, timestamp: 'then' }],
      },
    },
    { collectionEndDate: 1700000000, activity: [{ accruedInterest: '0.0000001' }] },
  ],
  [
    'positions',
    () => getChaiLoans(own),
    { data: [{ assetAddress: ADDRESS, supplyBalance: 'NaN' }, { assetAddress: 7 }, null] },
    [{ assetAddress: own }],
  ],
  [
    'a token',
    () => ethApi.getTokenProperties(own).catch(nameOf),
    { address: own, totalSupply: '1', decimals: 2_000_000_000 },
    'ValidationError',
  ],
])('of %s only what can be read is handed on', async (_, ask, answer, expected) => {
  // A new response for each call, since a body can be read only once.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
  // Numbers are expected as plain decimal text: 1e21 becomes "1000000000000000000000" and 1e-7
  // becomes "0.0000001", where `String` would give an exponent. `toEqual` takes a member that is
  // undefined for one that is absent, so either way of leaving a field out passes.
  expect(await ask()).toEqual(expected);
});
