import { Address, OutScript } from '@scure/btc-signer';
import type { Network } from '~/environment/shape';
import type { Coin } from './coin';

/** The bytes of an amount, and of the length of what locks it. */
const HEAD_SIZE = 9;
/** The bytes that nodes count for an input that spends an amount. */
const INPUT_SIZE = { witness: 67, other: 148 };

/** The least that nodes pass on to an address, in base units: to spend less would cost too much of it. */
export function leastAmount(coin: Coin, network: Network, address: string): number {
  const script = OutScript.encode(Address(coin.networks[network]).decode(address));
  // Only what a witness unlocks begins with its version, a number from 0 to 16.
  const inputSize = script[0]! <= 0x60 ? INPUT_SIZE.witness : INPUT_SIZE.other;
  return coin.dustRate * (HEAD_SIZE + script.length + inputSize);
}
