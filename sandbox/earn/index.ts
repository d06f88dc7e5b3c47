import type { Ethereum } from '../ethereum';
import type { Hosted } from '../hosted';
import type { Service } from '../http';
import { deployContracts } from './contracts';
import { createPeggedBitcoin } from './peggedBitcoin';
import { createStaking } from './staking';
import { createSwapPrices } from './swapPrices';
import { createTokenSales } from './tokenSales';

/** All by which a user makes more of what they have: swaps, staking, token sales and pegged Bitcoin. */
export async function createEarn(ethereum: Ethereum, hosted: Hosted): Promise<readonly Service[]> {
  const contracts = await deployContracts(ethereum);
  return [
    createSwapPrices(ethereum, contracts),
    createStaking(ethereum, contracts),
    createTokenSales(ethereum, contracts, hosted),
    createPeggedBitcoin(),
  ];
}
