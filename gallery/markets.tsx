/*
 * Shows the parts of an exchange: the choice of exchange, pairs, order book, trades and orders.
 * The sample data is built once when the module loads; offers pass through readBook and trades
 * through compareTrades, so the tables get their rows in the form those functions produce. Numbers
 * are kept as strings with extreme lengths to test the columns. Only the pairs table holds state,
 * to answer clicks on its head.
 */
import { type ComponentProps, useState } from 'react';
import { Flex } from '~/components/atoms/Flex';
import { readBook } from '~/pages/exchange/bookRows';
import { ExchangeSelectionCard } from '~/pages/exchange/ExchangeSelectionCard';
import { OrderBookTable } from '~/pages/exchange/OrderBookTable';
import { CancellableOrderRow, OrderRow } from '~/pages/exchange/OrderRow';
import { PairsTable } from '~/pages/exchange/PairsTable';
import { TradesTable } from '~/pages/exchange/TradesTable';
import { compareTrades } from '~/pages/exchange/tradeRows';
import { Exhibit } from './exhibits';

const ignore = () => {};
/**
 * Some names occur twice, so an icon cannot serve as a unique key. The first three differ, and the
 * second card shows just those.
 */
const ICONS = ['qir', 'ethereum', 'bitcoin', 'litecoin', 'qir', 'ethereum', 'bitcoin'].map(
  (name) => `asset:${name}.svg`,
);

const ether = { address: 'ether', symbol: 'ETH', img: 'asset:ethereum.svg' };
/**
 * The symbol makes up the id, so each pair needs its own. The extra fields are spread last and may
 * override the defaults; what a sample leaves out stays undefined, such as the price of CHAI.
 */
const pairOf = (symbol: string, more: Partial<ComponentProps<typeof PairsTable>['pairs'][number]>) => ({
  id: `${symbol}-ETH`,
  base: { address: symbol, symbol, img: 'asset:ethereum.svg' },
  quote: ether,
  fee: 0.002,
  minTier: 0,
  ...more,
});
/**
 * Nests the percentage under its period: change('2.5') gives { '1d': { perc: '2.5' } }.
 */
const change = (perc: string) => ({ '1d': { perc } });
const PAIRS = [
  pairOf('DAI', {
    lastPrice: '0.000320',
    priceChanges: change('2.5'),
    volume: { '1d': { quote: '12.3400' } },
  }),
  pairOf('DUST', { lastPrice: '0.00000012345', priceChanges: change('-1.25'), favourite: true }),
  pairOf('STABLECOIN', {
    lastPrice: '1234567.891',
    priceChanges: change('214.75'),
    volume: { '1d': { quote: '1234567890123.4567' } },
  }),
  pairOf('CHAI', { isUpcoming: true }),
  pairOf('SUN', { lastPrice: '0.001', isInPresale: true }),
];

/**
 * The total is the running sum of volumes counted from the middle of the book. Sells stand with
 * the highest price first, so theirs grows upwards: 370, then 370 + 1110 = 1480, then 1480 + 1480
 * = 2960. Buys grow downwards: 12, then 12 + 1234567890123 = 1234567890135.
 */
const offer = (price: string, volume: string, total: string) => ({ price, volume, total });
const BOOK = { decimals: 0, precision: 3 };
/**
 * The ratio of the own order equals the price of the middle offer, so that there is a row to match
 * it.
 */
const SELLS = readBook(
  [offer('0.000336', '1480', '2960'), offer('0.000327', '1110', '1480'), offer('0.000323', '370', '370')],
  { ...BOOK, side: 'SELL', ownOrders: [{ orderType: 'SELL', ethTokenRatio: '0.000327' }] },
);
const BUYS = readBook([offer('0.000317', '12', '12'), offer('0.000314', '1234567890123', '1234567890135')], {
  ...BOOK,
  side: 'BUY',
  ownOrders: [{ orderType: 'BUY', ethTokenRatio: '0.000317' }],
});

/**
 * Matched to the trades by index, so it needs at least as many entries as there are prices; the
 * exclamation mark below hides a gap from the compiler.
 */
const SIZES = ['9', '1234567.123456789012345678', '12345.678', '54321.678901'];
/**
 * Newest first: the index is taken from 9, which gives the hours 19, 18, 17 and 16. More than ten
 * entries would break the time text. From one price to the next there is a rise, a repeat and a
 * fall, so the comparison meets all three cases.
 */
const TRADES = ['0.000320', '0.00032105', '0.00032105', '0.00032'].map((price, hour) => ({
  id: hour,
  price,
  size: SIZES[hour]!,
  lastUpdatedAt: `2019-04-19T1${9 - hour}:20:49`,
}));

/**
 * Filled 4 of 10, hence 40 percent. The type is missing here and is added by each row.
 */
const order = {
  id: '1',
  amountText: '10',
  filledText: '4',
  baseSymbol: 'DAI',
  quoteSymbol: 'ETH',
  priceText: '0.000317',
  percentage: 40,
};

/** Where a user finds a pair, and decides what to offer. */
export const Markets = () => (
  <>
    <Exhibit name="ExchangeSelectionCard">
      <ExchangeSelectionCard icons={ICONS} onClick={ignore} />
      <ExchangeSelectionCard type="defi" icons={ICONS.slice(0, 3)} onClick={ignore} />
      <ExchangeSelectionCard type="security" enabled={false} onClick={ignore} />
    </Exhibit>
    <Exhibit name="PairsTable">
      <Pairs />
    </Exhibit>
    <Exhibit name="OrderBookTable">
      <Frame>
        <OrderBookTable
          baseSymbol="DAI"
          quoteSymbol="ETH"
          sellOrders={SELLS}
          buyOrders={BUYS}
          price="0.00032"
          priceChange={-1.88}
          presale
        />
      </Frame>
    </Exhibit>
    <Exhibit name="TradesTable">
      <Frame>
        <TradesTable
          trades={TRADES}
          {...compareTrades(TRADES)}
          isOutOfDate
          baseSymbol="DAI"
          quoteSymbol="ETH"
        />
      </Frame>
    </Exhibit>
    <Exhibit name="OrderRow">
      <CancellableOrderRow order={{ ...order, type: 'BUY' }} onCancelClick={ignore} />
      <CancellableOrderRow order={{ ...order, type: 'SELL' }} onCancelClick={ignore} />
      <OrderRow filled order={{ ...order, type: 'BUY' }} />
      <OrderRow filled order={{ ...order, type: 'SELL', filledText: '10' }} />
    </Exhibit>
  </>
);

/**
 * Gives a table a definite height to fill, where the page itself would let it grow.
 */
const Frame = ({ children }: ComponentProps<typeof Flex>) => <Flex style={{ height: 400 }}>{children}</Flex>;

function Pairs() {
  // A click reverses a copy of the pairs, and a second click restores them. reverse works in
  // place, so without the copy it would change the shared PAIRS, and React would skip the update
  // because the array is still the same one.
  const [pairs, setPairs] = useState(PAIRS);
  return (
    <PairsTable
      pairs={pairs}
      orderingField="price"
      orderingType="asc"
      onOrderingClick={() => setPairs([...pairs].reverse())}
      onPairClick={ignore}
      onFavouriteClick={ignore}
    />
  );
}
