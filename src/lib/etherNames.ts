import { INTERNAL_ETHER_ADDRESS } from './asset';
import { ETH_ZERO_ADDRESS } from './ethereumAddress';

// Where tokens are named by their contracts, Ether has an address that is none: the wallet says "ether", contracts of the
// exchange the zero address, and the price service of the swaps its own.

const SWAP_SERVICE_ADDRESS = '0xEeeeeEeeeEeEeeEeEeEeeEEEeeeeEeeeeeeeEEeE';

/** "ether" becomes the zero address; a token keeps its own. */
export const toContractAddress = (address: string): string =>
  address === INTERNAL_ETHER_ADDRESS ? ETH_ZERO_ADDRESS : address;

/** "ether" and the zero address become the name that the swap price service knows. */
export const toSwapServiceAddress = (address: string): string =>
  toContractAddress(address) === ETH_ZERO_ADDRESS ? SWAP_SERVICE_ADDRESS : address;

/** Whatever name stands for Ether becomes "ether", and a token's address lower case. */
export function toInternalAddress(address: string): string {
  const lower = address.toLowerCase();
  return lower === ETH_ZERO_ADDRESS || lower === SWAP_SERVICE_ADDRESS.toLowerCase()
    ? INTERNAL_ETHER_ADDRESS
    : lower;
}
