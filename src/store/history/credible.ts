import { type BigNumber, toBigNumber } from '~/lib/bigNumber';
import { isSameAddress } from '~/lib/ethereumAddress';
import { lookUp } from '~/lib/ownKey';
import { isRejected } from '~/wallet/tokenTransfers';
import { type EtherRecord, isTransfer } from './record';
import type { Tokens } from './rows';

/** Tokens, or the Ether of a transaction. */
type Moved = {
  readonly token?: string;
  readonly from: string | null;
  readonly to?: string | null;
  readonly value?: BigNumber;
  readonly isRejected?: boolean;
};

/**
 * Whether a movement is listed. Anybody can have a contract log that the wallet has paid somebody, and people copy addresses
 * from their history: of what others have sent counts what came, and of what went only tokens that somebody vouches for.
 */
export function isCredible(
  { token, from, to, value, isRejected }: Moved,
  txData: EtherRecord | undefined,
  owner: string | undefined,
  tokens: Tokens,
): boolean {
  if (txData && isTransfer(txData, owner)) return true;
  if (isRejected || !toBigNumber(value).gt(0)) return false;
  const { verified, userCertified } = lookUp(tokens, token) ?? {};
  return from === owner ? Boolean(verified || userCertified) : isSameAddress(to ?? '', owner ?? '');
}

export const toMovedEther = (txData: EtherRecord): Moved => ({
  ...txData.transaction,
  isRejected: isRejected(txData),
});
