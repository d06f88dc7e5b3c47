import { ETHEREUM } from '~/lib/asset';
import { toChecksumAddress } from '~/lib/ethereumAddress';
import { shortenAddress } from '~/lib/text';

type AddressProps = {
  readonly address: string;
  readonly blockchain: string;
  /** The first and the last five characters, as they are. */
  readonly short: boolean;
};

/** An address as text. */
export function Address({ address, blockchain, short }: AddressProps) {
  if (short) return shortenAddress(address);
  return blockchain === ETHEREUM ? toChecksumAddress(address) : address;
}
