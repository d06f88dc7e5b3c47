import type { BigNumber } from '~/lib/bigNumber';
import { initActionCreators } from '../shared/actions';

/** Tokens that went from one address to another, as the contract's log tells it. */
export type TokenTransfer = {
  readonly id: string;
  readonly transactionHash: string;
  /** The contract, in small letters. */
  readonly token: string;
  /** Null when the contract keeps it to itself, as `to`. */
  readonly from: string | null;
  readonly to: string | null;
  /** In base units. */
  readonly value: BigNumber;
};

/** `setNewTransfers(transfers)` stores what was found in the transactions that a reading has brought. */
export const { setNewTransfers } = initActionCreators({ setNewTransfers: ['transfers'] }, 'HISTORY-TOKENS');

export type SetNewTransfers = {
  readonly type: string;
  readonly payload: { readonly transfers: readonly TokenTransfer[] };
};
