import { createSelector } from 'reselect';
import { type Blockchain, ETHEREUM, getAssetId } from '~/lib/asset';
import { BigNumber, toBigNumber } from '~/lib/bigNumber';
import { getBalanceValue } from '../personalBalances/selectors';
import { chooseNonce } from './nonces';
import { isUnderWay, type Note } from './note';
import type { OutboxState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: OutboxState };

const NO_NOTES: readonly Note[] = [];

export const getNotes = (state: Store): readonly Note[] => state.outbox?.notes ?? NO_NOTES;

export const getNotesOf =
  (blockchain: Blockchain) =>
  (state: Store): readonly Note[] =>
    getNotes(state).filter((note) => note.blockchain === blockchain);

/** In wei a unit of gas, when the next transaction on Ethereum is to take the place of one that was given up. */
export const getLeastGasPrice = (state: Store): BigNumber | undefined =>
  chooseNonce(getNotesOf(ETHEREUM)(state), Number.MAX_SAFE_INTEGER).leastGasPrice;

/** What payments on their way are going to take, by the ids of the assets, in base units. */
const getCosts = createSelector([getNotes], (notes): Readonly<Record<string, BigNumber>> => {
  const costs: Record<string, BigNumber> = {};
  for (const note of notes.filter(isUnderWay))
    for (const [id, cost] of Object.entries(note.costs)) costs[id] = toBigNumber(costs[id]).plus(cost);
  return costs;
});

export const getHeld =
  (blockchain: Blockchain, address: string) =>
  (state: Store): BigNumber =>
    toBigNumber(getCosts(state)[getAssetId(blockchain, address)]);

/** What the user can still spend of an asset: the balance without what is on its way. In base units. */
export const getSpendable =
  (blockchain: Blockchain, address: string) =>
  (state: Store & Parameters<ReturnType<typeof getBalanceValue>>[0]): string =>
    BigNumber.max(
      toBigNumber(getBalanceValue(blockchain, address)(state)).minus(getHeld(blockchain, address)(state)),
      0,
    ).toFixed();
