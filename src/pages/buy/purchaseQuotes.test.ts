/*
 * Checks how answers of the quote service become the two sides of a purchase. `fetchQuote` is
 * mocked, so each row lists the answers in order, the expected quote, and the symbol and amount of
 * each request.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fetchQuote, type Quote } from '~/api/fiatPurchase';
import { getCryptoToFiatQuote, getFiatToCryptoQuote } from './purchaseQuotes';

vi.mock('~/api/fiatPurchase', () => ({ fetchQuote: vi.fn() }));
// Drops recorded calls and queued answers, so no row sees those of another.
beforeEach(() => void vi.mocked(fetchQuote).mockReset());

const question = { fiatSymbol: 'EUR', cryptoCurrencySymbol: 'ETH', nonce: 7 };

// Amounts of zero ask nothing. A cost of exactly 20000 is kept, but at 20000.01 a second request
// asks what 20000 buys, so the 9 coins become 6.6.
test.each<[typeof getFiatToCryptoQuote, string, unknown[], object, unknown[][]]>([
  [getFiatToCryptoQuote, '0.0', [], { fiatValue: '0.0', cryptoValue: '0' }, []],
  [getCryptoToFiatQuote, '0', [], { fiatValue: '0', cryptoValue: '0' }, []],
  [
    getFiatToCryptoQuote,
    '100',
    [{ cryptoCurrency: { amount: '0.03' } }],
    { fiatValue: '100', cryptoValue: '0.03' },
    [['EUR', '100']],
  ],
  [
    getFiatToCryptoQuote,
    '100',
    [{ cryptoCurrency: { amount: '-1' } }],
    { fiatValue: '100', cryptoValue: '0' },
    [['EUR', '100']],
  ],
  [getFiatToCryptoQuote, '100', [{}], { fiatValue: '100', cryptoValue: '0' }, [['EUR', '100']]],
  [
    getCryptoToFiatQuote,
    '6',
    [{ fiat: { totalAmount: '20000' } }],
    { fiatValue: '20000', cryptoValue: '6' },
    [['ETH', '6']],
  ],
  [
    getCryptoToFiatQuote,
    '9',
    [{ fiat: { totalAmount: '20000.01' } }, { cryptoCurrency: { amount: '6.6' } }],
    { fiatValue: 20000, cryptoValue: '6.6' },
    [
      ['ETH', '9'],
      ['EUR', 20000],
    ],
  ],
])('%o of %s', async (getQuote, requestedAmount, answers, expected, asked) => {
  for (const data of answers) vi.mocked(fetchQuote).mockResolvedValueOnce({ data: data as Quote });
  // The nonce comes back unchanged on every path, also through the second request.
  expect(await getQuote({ ...question, requestedAmount })).toEqual({ ...expected, nonce: 7 });
  expect(
    vi.mocked(fetchQuote).mock.calls.map(([sent]) => [sent.requestedSymbol, sent.requestedAmount]),
  ).toEqual(asked);
});
