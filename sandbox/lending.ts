import { getAddress } from 'viem';
import type { Ethereum } from './ethereum';
import { Refusal, type Service } from './http';

/** The token that a lender holds, how many Dai one of them was bought for, and how many it is worth by now. */
export const MARKETS: Readonly<
  Record<string, { token: string; price: number; worth: number; supplyRate: string }>
> = {
  compound: { token: 'cDAI', price: 0.02, worth: 0.0204, supplyRate: '3.42' },
  fulcrum: { token: 'iDAI', price: 1, worth: 1.05, supplyRate: '5.1' },
  chai: { token: 'CHAI', price: 1, worth: 1.01, supplyRate: '2' },
};

/** The lending service: what an account has lent follows from the tokens that it holds. The rate is told to everybody. */
export const createLending = (ethereum: Ethereum): Service => ({
  routes: [
    {
      method: 'GET',
      path: '/loans/api/v1/:service/accounts/:address',
      async answer({ params }) {
        const market = Object.hasOwn(MARKETS, params.service!) && MARKETS[params.service!];
        if (!market) throw new Refusal(404, { message: `There is no lending service ${params.service}` });
        const { token, price, worth, supplyRate } = market;
        const held = await ethereum.holding(params.address!, token);
        const dai = await ethereum.holding(params.address!, 'DAI');
        const position = {
          assetAddress: getAddress(held.address),
          assetTicker: token,
          underlyingAssetAddress: getAddress(dai.address),
          underlyingAssetTicker: 'DAI',
          supplyBalance: (held.amount * worth).toFixed(8),
          supplyRate,
          interestEarned: (held.amount * (worth - price)).toFixed(8),
        };
        return { body: { data: [position] } };
      },
    },
  ],
});
