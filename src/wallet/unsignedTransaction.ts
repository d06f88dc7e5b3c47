import type { Hex } from 'viem';
import { serializeTransaction } from 'viem/utils';
import type { BigNumber } from '~/lib/bigNumber';
import { isAddress } from '~/lib/ethereumAddress';
import { add0x, toHex } from '~/lib/hex';
import type { TxParams } from '~/lib/txParams';

/**
 * Writes a prepared request as the network's oldest kind of transaction, of six fields and without the number of the
 * chain.
 *
 * @throws when a quantity is missing or no whole number, and when the recipient is no address.
 */
export function serializeUnsigned({ to, value, data, gas, gasPrice, nonce }: TxParams): Hex {
  // Nobody has the key of an address that is misspelt, and without one the value would go to a new, empty contract.
  if (to ? !isAddress(to) : !data) throw new Error('Invalid eth address');
  return serializeTransaction({
    type: 'legacy',
    nonce: Number(quantity(nonce)),
    gasPrice: quantity(gasPrice),
    gas: quantity(gas),
    to: to ? (add0x(to.toLowerCase()) as Hex) : undefined,
    value: quantity(value || '0'),
    data: data ? (add0x(data) as Hex) : undefined,
  });
}

/** Fails for what is missing, negative or no whole number. */
const quantity = (value: BigNumber | string | number | undefined): bigint => BigInt(toHex(value as string));
