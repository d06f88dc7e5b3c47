import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import type { TxParams } from '~/lib/txParams';
import { contractCall, requireArguments } from './contractCall';

/** What is offered to a contract that swaps, in base units. */
export type SwapOffer = {
  readonly personalWalletAddress: string;
  readonly smartContractAddress: string;
  /** The offered asset as the contract names it; Ether is the zero address. */
  readonly tokenAddress: string;
  readonly value: BigNumber | string;
};

/** Offers Ether, which goes with the call, to a contract that swaps at its own rate. */
export const createEthSwapData = (offer: SwapOffer): TxParams => createSwapCall(offer, offer.value);

/** Offers a token, which the contract must be allowed to take. */
export const createTokenSwapData = (offer: SwapOffer): TxParams => createSwapCall(offer, '0');

function createSwapCall(offer: SwapOffer, ether: BigNumber | string): TxParams {
  requireOffer(offer);
  return contractCall({
    from: offer.personalWalletAddress,
    to: offer.smartContractAddress,
    signature: 'swapToken(address,uint256)',
    args: [offer.tokenAddress, offer.value],
    value: toBigNumber(ether),
  });
}

export const requireOffer = (offer: SwapOffer): void =>
  requireArguments(
    [offer.personalWalletAddress, 'No personal wallet provided, Aborting'],
    [offer.smartContractAddress, 'No smart contract address provided, Aborting'],
    [offer.tokenAddress, 'No token address provided, Aborting'],
    [offer.value, 'No funds provided, Aborting'],
  );
