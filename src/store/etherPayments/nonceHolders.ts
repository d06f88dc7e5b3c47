import { type SagaGenerator, select } from 'typed-redux-saga';
import { ETHEREUM } from '~/lib/asset';
import { getUnixTimestamp } from '~/native/clock';
import { isTransfer } from '../history/record';
import { allTransactions } from '../history/selectors';
import { getTxStatus } from '../history/status';
import { getAddress } from '../wallets/selectors';

export type NonceHolder = { readonly hash: string; readonly nonce?: number };

/** What is on its way to a gateway at this moment. The history learns of it when it has arrived there. */
export const underWay = new Set<NonceHolder>();

/**
 * The transactions that hold the wallet's nonces. Each one in the history does until it is lost, whatever the network
 * says: the next gateway may not have heard of it yet.
 */
export function* findNonceHolders(): SagaGenerator<readonly NonceHolder[]> {
  const owner = yield* select(getAddress(ETHEREUM));
  const records = Object.values(yield* select(allTransactions));
  const now = getUnixTimestamp();
  const holders = records.filter(
    (record) =>
      // The stored status may be days old.
      isTransfer(record, owner) && getTxStatus(record, undefined, now) !== 'lost',
  );
  return [...underWay, ...holders.map(({ transaction }) => transaction)];
}
