import { Address } from '@scure/btc-signer';
import { environment } from '~/environment';
import type { EnvironmentSettings, Network } from '~/environment/shape';
import { type Blockchain, ETHEREUM, LITECOIN } from '~/lib/asset';
import { isAddress } from '~/lib/ethereumAddress';
import { bitcoin, litecoin, type NetworkParameters } from './coins/coin';

type NetworkKind = EnvironmentSettings['addressValidationNetwork'];

const NETWORKS: Readonly<Record<NetworkKind, readonly Network[]>> = {
  prod: ['mainnet'],
  testnet: ['testnet'],
  both: ['mainnet', 'testnet'],
};

/**
 * Whether a payment on the blockchain can be built for this address. Every form that takes an address asks here, before
 * anything is lost to a misspelt one. The text is taken as it is: blanks around it make it invalid.
 */
export function isValidAddress(
  blockchain: Blockchain,
  address: string,
  kind: NetworkKind = environment.addressValidationNetwork,
): boolean {
  if (blockchain === ETHEREUM) return isAddress(address);
  const { networks } = blockchain === LITECOIN ? litecoin : bitcoin;
  return NETWORKS[kind].some((network) => canDecode(address, networks[network]));
}

function canDecode(address: string, network: NetworkParameters): boolean {
  try {
    Address(network).decode(address);
    return true;
  } catch {
    return false;
  }
}
