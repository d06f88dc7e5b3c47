import { ETHEREUM } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';

type AddressProps = {
  readonly address: string;
  readonly blockchain: string;
  /** The first and the last five characters, as they are. */
  readonly short: boolean;
};

/** An address as text. */
export function Address({ address, blockchain, short }: AddressProps) {
  if (short) return `${address.slice(0, 5)}...${address.slice(-5)}`;
  return blockchain === ETHEREUM ? toChecksumAddress(address) : address;
}
