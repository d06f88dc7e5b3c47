import { lookUp } from '~/lib/ownKey';
import { compareVersions } from '~/lib/version';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions, type Reducer } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { WALLET_REPLACED } from '../wallets/actions';
import { type SetNewTransfers, setNewTransfers, type TokenTransfer } from './actions';

export const STATE_KEY = 'historyTokens';

/** Transfer ids by something that the transfers share, in order of arrival. */
type Index = Readonly<Record<string, readonly string[]>>;

export type HistoryTokensState = {
  readonly byId: Readonly<Record<string, TokenTransfer>>;
  /** By the hash of the Ethereum transaction. */
  readonly byTransaction: Index;
  /** By the address of the token's contract. */
  readonly byToken: Index;
};

export const INITIAL_STATE: HistoryTokensState = { byId: {}, byTransaction: {}, byToken: {} };

/** The last version that stored wrong transfers, and the first that stored sound ones. */
const MENDED: readonly (readonly [last: string, first: string])[] = [
  ['0.5.18', '0.5.19'],
  ['0.6.0', '0.6.1'],
];

/** Whether the transfers that the previous version has stored are to be read anew. */
export const invalidStateUpdating = (previous: string, current: string): boolean =>
  MENDED.some(
    ([last, first]) => compareVersions(previous, last) <= 0 && compareVersions(current, first) >= 0,
  );

/** The slice's rules; it starts empty after an update of which `isInvalidUpdate` says so. */
export const resettableReducer = (
  isInvalidUpdate: typeof invalidStateUpdating,
): Reducer<HistoryTokensState> =>
  buildReducerForActions(INITIAL_STATE, {
    [setNewTransfers.id]: (
      { byId, byTransaction, byToken },
      { payload: { transfers } }: SetNewTransfers,
    ) => ({
      byId: { ...byId, ...Object.fromEntries(transfers.map((transfer) => [transfer.id, transfer])) },
      byTransaction: extend(byTransaction, transfers, 'transactionHash'),
      byToken: extend(byToken, transfers, 'token'),
    }),
    [WALLET_REPLACED]: () => INITIAL_STATE,
    [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, (stored, { previous, current }) =>
      isInvalidUpdate(previous, current) ? {} : stored,
    ),
    [reset.type]: () => INITIAL_STATE,
  });

export default resettableReducer(invalidStateUpdating);

/** Adds the transfers to the lists that they belong to, each at most once. */
function extend(
  index: Index,
  transfers: readonly TokenTransfer[],
  field: 'transactionHash' | 'token',
): Index {
  const extended = new Map<string, Set<string>>();
  for (const transfer of transfers) {
    const key = transfer[field];
    const ids = extended.get(key) ?? new Set(lookUp(index, key));
    extended.set(key, ids.add(transfer.id));
  }
  return { ...index, ...Object.fromEntries([...extended].map(([key, ids]) => [key, [...ids]])) };
}
