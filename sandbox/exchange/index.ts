/*
 * Answers the requests of a trading API from markets, orders and trades held in memory, while
 * balances and wallets come from the deployed contracts. The routes and the timer share these
 * objects: `move` changes a market's price and may fill an order, and the next request shows it.
 * The control routes let a caller fill an order, publish new contracts or have upgrades refused.
 * `close` stops the timer.
 */
import { utf8ToBytes } from '@noble/hashes/utils.js';
import BigNumber from 'bignumber.js';
import { type Address, type Hex, keccak256, recoverAddress } from 'viem';
import type { Ethereum } from '../ethereum';
import { readAddress } from '../ethereum/request';
import type { Hosted } from '../hosted';
import { Refusal, type Route, type Service } from '../http';
import { readBook, type Trade } from './book';
import { BUNDLES, deployExchange } from './contracts';
import { createMarkets, type Market } from './markets';
import { createOrders, toListed } from './orders';

/** Milliseconds between the moves of the second trader. */
const PAUSE = 4000;
const DAY = 86_400_000;

/**
 * The exchange: markets, order books and trades, and the orders of all users, over real contracts. When it is lively, a
 * second trader keeps the prices moving, and now and then takes one of the user's orders.
 */
export async function createExchange(ethereum: Ethereum, hosted: Hosted, lively: boolean): Promise<Service> {
  const contracts = await deployExchange(ethereum);
  const markets = createMarkets(ethereum);
  const { orders, place, cancel, fill, holdingOf } = createOrders(ethereum, contracts, markets);
  // Keyed by the market object itself. Each market gets its list here, which the lookups with `!`
  // rely on.
  const trades = new Map<Market, Trade[]>(
    markets.map((market) => [market, market.isNew ? [] : seedTrades(market)]),
  );
  // `market.price` itself moves, so the first price is kept to measure the change against.
  const opening = new Map(markets.map((market) => [market, market.price]));

  // The newest trade goes to the front, the same order as in the seeds. The id takes the length
  // before the insertion: after 30 seeds the first one ends in "-30", which no seed id does.
  function trade(market: Market, size: string): void {
    const lastUpdatedAt = new Date().toISOString();
    const price = toPriceText(market.price);
    trades
      .get(market)!
      .unshift({ id: `${market.base.symbol}-${trades.get(market)!.length}`, price, size, lastUpdatedAt });
  }

  /** Who has signed that they ask for the pairs. The signature comes without the prefix of signed texts. */
  async function readOwner(authorization = ''): Promise<string | undefined> {
    const token = Buffer.from(authorization.replace('Bearer ', ''), 'base64').toString();
    // The decoded token is itself a text: 130 lower case hex digits without 0x, which are 65
    // bytes. Anything else counts as not signed in.
    if (!/^[\da-f]{130}$/.test(token)) return undefined;
    // The hash must cover exactly the text that was signed; one changed character would recover
    // another address.
    const hash = keccak256(utf8ToBytes('{"path":"/v3/pairs"}'));
    // The first 128 digits are r and s. The last byte, 00 or otherwise, becomes 1b or 1c, the two
    // values of v in Ethereum signatures.
    const signature = `0x${token.slice(0, 128)}${token.endsWith('00') ? '1b' : '1c'}` as Hex;
    return (await recoverAddress({ hash, signature })).toLowerCase();
  }

  /** The owners of pairs stand in the maker's settings. */
  function isOwner(symbols: string, address: string | undefined): boolean {
    const { exchangeSpecialSells } = hosted.read('settings/2') as {
      exchangeSpecialSells?: { data?: Record<string, { owners?: readonly string[] }> };
    };
    const owners = exchangeSpecialSells?.data?.[symbols]?.owners ?? [];
    // An undefined address equals no text, so nobody is an owner without a signature.
    return owners.some((owner) => owner.toLowerCase() === address);
  }

  const findMarket = ({ base, quote }: Readonly<Record<string, string>>): Market => {
    const market = markets.find((known) => known.base.symbol === base && known.quote.symbol === quote);
    if (!market) throw new Refusal(404, { message: `There is no pair ${base}-${quote}` });
    return market;
  };

  const describe = (market: Market, owner: string | undefined) => {
    const { base, quote, price, family = 'hybrid', minTier, isNew } = market;
    // In percent: a market that opened at 100 and stands at 105 gives 5. Below, the three periods
    // show this times 1, 2 and 3, so "5.00", "10.00" and "15.00".
    const change = (price / opening.get(market)! - 1) * 100;
    // Price times size of each trade in the list, so the sum is in the quote token.
    const volume = trades
      .get(market)!
      .reduce((sum, { price: paid, size }) => sum + Number(paid) * Number(size), 0);
    const toSide = ({ decimals: _, ...side }: Market['base']) => side;
    // The least amount is a ten-thousandth of a quote token in base units: 100 with 6 decimals,
    // and never less than 1. A new market gets no price, changes or volume.
    return {
      base: toSide(base),
      quote: toSide(quote),
      family,
      fee: '0.002',
      minQuoteAmountAllowed: String(10 ** Math.max(0, quote.decimals - 4)),
      minTier,
      isUpcoming: market.isUpcoming ?? false,
      isInPresale: market.isInPresale ?? false,
      sellEnabled: isOwner(`${base.symbol}-${quote.symbol}`, owner),
      ...(!isNew && {
        lastPrice: toDecimals(price),
        priceChanges: Object.fromEntries(
          ['1h', '1d', '1w'].map((key, place) => [key, { perc: (change * (place + 1)).toFixed(2) }]),
        ),
        volume: { '1d': { quote: volume.toFixed(4) } },
      }),
    };
  };

  const control: readonly Route[] = [
    {
      method: 'POST',
      path: '/control/exchange/fill',
      async answer({ body }) {
        const { id, part = 1 } = (body ?? {}) as { id?: string; part?: number };
        // With an id the order is found whatever its status; without one, the latest active order
        // is taken.
        const placed = orders.findLast((order) => (id ? order.id === id : order.status === 'active'));
        if (!placed) throw new Refusal(400, { message: 'There is no such order' });
        await fill(placed, part);
        trade(placed.market, placed.matchedSize.shiftedBy(-placed.market.base.decimals).toFixed());
        return { body: toListed(placed) };
      },
    },
    { method: 'GET', path: '/control/exchange/orders', answer: () => ({ body: orders.map(toListed) }) },
    {
      method: 'GET',
      path: '/control/exchange/contracts/:address',
      async answer({ params }) {
        // Asks the newest exchange, so the answer can change after another one is published.
        const tradingWallet = await contracts.read<Address>('retrieveWallet', [readAddress(params.address)]);
        return { body: { exchange: contracts.exchange(), tradingWallet: tradingWallet.toLowerCase() } };
      },
    },
    {
      method: 'POST',
      path: '/control/exchange/logic',
      answer: async () => ({ body: { address: await contracts.publishLogic() } }),
    },
    {
      method: 'POST',
      path: '/control/exchange/exchange',
      answer: async () => ({ body: { address: await contracts.publishExchange() } }),
    },
    {
      method: 'PUT',
      path: '/control/exchange/refuse-upgrades',
      async answer({ body }) {
        // Only a body that is exactly `true` turns the refusal on; any other, or none, turns it
        // off.
        await contracts.refuseUpgrades(body === true);
        return {};
      },
    },
  ];

  const move = async () => {
    for (const market of markets) {
      // A new market never moves, and each of the others rests about every second time.
      if (market.isNew || Math.random() < 0.5) continue;
      // Moves the price by at most half a percent up or down.
      market.price *= 1 + (Math.random() - 0.5) * 0.01;
      trade(market, String(Math.ceil(Math.random() * 40)));
    }
    const open = orders.filter(({ status }) => status === 'active');
    // The index runs over five times the number of open orders, so about four times in five it
    // points past the end and nothing is taken. With two orders open, only 0 and 1 out of 0 to 9
    // hit. An empty list gives undefined too.
    const taken = open[Math.floor(Math.random() * open.length * 5)];
    if (taken) await fill(taken, Math.random() < 0.5 ? 0.5 : 1);
  };
  // The timer does not await the promise, so a failure must be caught here: an unhandled rejection
  // would by default end the process.
  const clock = lively
    ? setInterval(() => move().catch((error) => console.error('[sandbox]', error)), PAUSE)
    : undefined;

  return {
    // Without a timer this clears undefined, which does nothing.
    close: () => clearInterval(clock),
    routes: [
      ...control,
      {
        method: 'GET',
        path: '/api/trading-wallet/v3/pairs',
        async answer({ headers }) {
          const owner = await readOwner(headers.authorization);
          return { body: { data: { results: markets.map((market) => describe(market, owner)) } } };
        },
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v1/pairs/base/:base/quote/:quote/price/',
        answer({ params }) {
          const market = findMarket(params);
          // Nobody's address is needed, as only the price and its changes are used. A new market
          // has no `lastPrice` and counts as 0.
          const { lastPrice = '0', priceChanges } = describe(market, undefined);
          // The price is scaled by 10^18 to a whole number: 0.005 becomes "5000000000000000". The
          // step through BigInt writes out all digits, where a large number would turn to the form
          // with an exponent.
          return {
            body: {
              data: { last: BigInt(Math.round(Number(lastPrice) * 1e18)).toString(), change: priceChanges },
            },
          };
        },
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v1/pairs/base/:base/quote/:quote/book/',
        answer: ({ params, query }) => ({
          body: { data: readBook(findMarket(params), orders, Number(query.get('precision') ?? 3)) },
        }),
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v1/pairs/base/:base/quote/:quote/trades',
        answer({ params, query }) {
          // The times are compared as texts. The empty text sorts before every ISO time and "~"
          // after it, so a missing bound shuts nothing out. `from` is excluded and `to` included,
          // so spans that follow each other share no trade.
          const [from, to] = [query.get('from') ?? '', query.get('to') ?? '~'];
          const items = trades.get(findMarket(params))!;
          return {
            body: { data: { items: items.filter(({ lastUpdatedAt: at }) => at > from && at <= to) } },
          };
        },
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v1/trading-wallets/:address/assets',
        async answer({ params }) {
          const tradingWallet = readAddress(params.address);
          // A token can be a side of several markets; the map keeps it once by its address.
          const sides = new Map(
            markets.flatMap(({ base, quote }) => [base, quote]).map((side) => [side.address, side]),
          );
          // The balances are asked for all at once, and `Promise.all` keeps them in the order of
          // the tokens.
          const results = [...sides.keys()].map(async (address) => {
            const { total, available } = await holdingOf(tradingWallet, address);
            return { asset: { address }, total, available: available.toFixed() };
          });
          return { body: { data: { results: await Promise.all(results) } } };
        },
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v1/trading-wallets/:address/orders',
        answer: ({ params }) => {
          const tradingWallet = readAddress(params.address);
          // The comparison is exact, and `readAddress` gives lower case, so the orders must hold
          // their wallets in lower case too.
          const own = orders.filter((order) => order.tradingWallet === tradingWallet);
          return { body: { data: { results: own.map(toListed) } } };
        },
      },
      {
        method: 'POST',
        path: '/api/exchange-core/v1/order',
        answer: async ({ body }) => ({ body: { result: { id: await place(body as never) } } }),
      },
      {
        method: 'PATCH',
        path: '/api/exchange-core/v1/order',
        async answer({ body }) {
          const { id, confirmation, ecSignature } = body as {
            id: string;
            confirmation: string;
            ecSignature: never;
          };
          // The id is confirmed only after `cancel` has finished; if it throws, no result is sent.
          await cancel(id, confirmation, ecSignature);
          return { body: { result: { id } } };
        },
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v2/quick-purchases/bundles',
        answer: () => ({ body: { data: { results: BUNDLES } } }),
      },
      {
        method: 'GET',
        path: '/api/trading-wallet/v2/quick-purchases/contract',
        answer: () => ({ body: { data: { address: contracts.quickPurchase } } }),
      },
    ],
  };
}

/**
 * Fixed digits avoid the form with an exponent, in which 0.0000001 would become "1e-7". The zeros
 * at the end then go, with the point if nothing follows it: 0.5 stays "0.5" and 20 becomes "20".
 */
const toDecimals = (price: number): string => price.toFixed(18).replace(/\.?0+$/, '');

/** As trades tell it. */
const toPriceText = (price: number): string => new BigNumber(price.toPrecision(6)).toFixed();

/** What has been traded during the last day, the newest first. */
const seedTrades = ({ base, price }: Market): Trade[] =>
  Array.from({ length: 30 }, (_, place) => ({
    id: `${base.symbol}-seed-${place}`,
    price: toPriceText(price * (1 + Math.sin(place) * 0.004)),
    size: String(((place * 7) % 23) + 1),
    lastUpdatedAt: new Date(Date.now() - (place / 30) * DAY).toISOString(),
  }));
