/*
 * Answers what a swap of one quoted token for another costs or yields. It looks both tokens up,
 * asks the swap contract for its expected and least rates, and works out whichever of the two
 * amounts was not given. The answer shows whole units to the reader, while its tx part carries
 * base units for the contract. Nothing is kept between requests, and nothing is sent to the chain.
 */
import BigNumber from 'bignumber.js';
import { type Address, maxUint256, parseAbi } from 'viem';
import type { Ethereum } from '../ethereum';
import { Refusal, type Service } from '../http';
import type { EarnContracts } from './contracts';

const ABI = parseAbi(['function getRate(address, address, uint256) view returns (uint256, uint256)']);

/** Tells what a swap would bring, and what the contract is to be called with. Amounts come and go in whole units. */
export const createSwapPrices = ({ node }: Ethereum, { quotedSwap, quoted }: EarnContracts): Service => ({
  routes: [
    {
      method: 'GET',
      path: '/swaps/api/v1/price',
      async answer({ query }) {
        const read = (name: string) => query.get(name) ?? '';
        const [src, dst] = [read('offerAddress'), read('wantAddress')];
        const offer = quoted.get(src.toLowerCase());
        const want = quoted.get(dst.toLowerCase());
        const amount = new BigNumber(read('amount'));
        if (!offer || !want || read('contractAddress').toLowerCase() !== quotedSwap)
          throw new Refusal(404, { message: 'There is no such pair' });
        // An absent amount reads as '' and becomes NaN, so it is refused here; zero passes.
        if (!amount.isFinite() || amount.isNegative())
          throw new Refusal(400, { message: 'The amount is not a number' });

        const [expected, least] = await node.readContract({
          address: quotedSwap,
          abi: ABI,
          functionName: 'getRate',
          args: [src as Address, dst as Address, 0n],
        });
        // The contract's rate has 18 decimals and relates base units. With 18 decimals offered and
        // 6 wanted the shift is -18 + 18 - 6 = -6, so 2000000 becomes 2 whole units.
        const rate = new BigNumber(String(expected)).shiftedBy(-18 + offer.decimals - want.decimals);
        const isOffer = read('type') !== 'want';
        // Rounding goes against the customer both ways. Wanting 1 at a rate of 3, with 6 decimals
        // offered, costs 0.333334; the line below rounds what is received down.
        const offerAmount = isOffer ? amount : amount.div(rate).dp(offer.decimals, BigNumber.ROUND_UP);
        const wantAmount = isOffer ? amount.times(rate).dp(want.decimals, BigNumber.ROUND_DOWN) : amount;
        const data = {
          offerAmount: offerAmount.toFixed(),
          wantAmount: wantAmount.toFixed(),
          wantAddress: dst,
          price: `1 ${offer.symbol} = ${rate.precision(5).toFixed()} ${want.symbol}`,
          tx: {
            src,
            srcAmount: offerAmount.shiftedBy(offer.decimals).toFixed(0),
            maxDestAmount: isOffer ? String(maxUint256) : wantAmount.shiftedBy(want.decimals).toFixed(0),
            minConversionRate: String(least),
          },
        };
        return { body: { data } };
      },
    },
  ],
});
