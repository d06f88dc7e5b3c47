import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { toSwapServiceAddress } from '~/lib/etherNames';
import type { TxParams } from '~/lib/txParams';
import { contractCall } from './contractCall';
import { requireOffer, type SwapOffer } from './quickSwapTransaction';

/** An offer at a rate that the price service has quoted. It has a name of its own for Ether. */
type QuotedOffer = SwapOffer & {
  /** What is received, and how much of it at the most. */
  readonly dst: string;
  readonly maxBuyAmount: string;
  /** When the rate has fallen below it, the contract refuses. */
  readonly minConversionRate: string;
};

/** Offers Ether, which goes with the call. */
export const createEthSwapData = (offer: QuotedOffer): TxParams => createSwapCall(offer, offer.value);

/** Offers a token, which the contract must be allowed to take. */
export const createTokenSwapData = (offer: QuotedOffer): TxParams => createSwapCall(offer, '0');

function createSwapCall(offer: QuotedOffer, ether: BigNumber | string): TxParams {
  requireOffer(offer);
  const { tokenAddress, value, dst, maxBuyAmount, minConversionRate } = offer;
  return contractCall({
    from: offer.personalWalletAddress,
    to: offer.smartContractAddress,
    signature: 'swap(address,uint256,address,uint256,uint256)',
    args: [tokenAddress, value, toSwapServiceAddress(dst), maxBuyAmount, minConversionRate],
    value: toBigNumber(ether),
  });
}
