import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { hostedBackend } from '~/api/hosted';
import type { Blockchain } from '~/lib/asset';
import { setClock } from '~/native/clock';
import type { StoredState } from './core/actions';
import reducer, { type RootState } from './reducer';
import type { Action } from './shared/actions';
import type { Dispatch } from './shared/requests';
import type { Workflow } from './shared/services';
import { start } from './shared/supervisor';
import { pendingResults } from './thunk/middleware';
import { deserializeTransform, serializeTransform } from './transforms';
import { createVault } from './vault/actions';
import vault from './vault/workflow';
import { initWallet, newBlock } from './wallets/actions';
import { getLatestBlock, getLatestTime } from './wallets/selectors';
import wallets from './wallets/workflow';

export const PASSWORD = 'correct horse';

/** The whole state, with a note of every action. Beside the wallet only the workflows run that are named. */
export function startStore(...others: readonly Workflow[]) {
  const dispatched: Action[] = [];
  const workflows = createSagaMiddleware();
  const store = createStore(
    reducer,
    applyMiddleware(pendingResults, workflows, () => (next) => (action) => {
      dispatched.push(action as Action);
      return next(action);
    }),
  );
  const services = { dispatch: store.dispatch as Dispatch, hostedBackend };
  workflows.run(() => start([...others, vault, wallets], services));
  const { dispatch } = services;
  return {
    dispatch,
    dispatched,
    getState: store.getState,
    read: <Value>(selector: (state: RootState) => Value): Value => selector(store.getState()),
    /** The state as the next start finds it. */
    getStored: (): StoredState =>
      deserializeTransform(JSON.parse(JSON.stringify(serializeTransform(store.getState())))) as StoredState,
    /** Time passes for the device's clock, until `setClock` sets it right, and for the blocks of a chain. */
    letPass(seconds: number, blockchain: Blockchain): void {
      const timestamp = getLatestTime(blockchain)(store.getState()) + seconds;
      setClock(() => 1000 * timestamp);
      const latest = getLatestBlock(blockchain)(store.getState())!;
      dispatch(newBlock(blockchain, { ...latest, hash: `0x${timestamp}`, timestamp }, latest));
    },
    types: () => dispatched.map(({ type }) => type),
    /** Makes a wallet and opens it. */
    async open(): Promise<void> {
      await dispatch(createVault(PASSWORD, 'en-US'));
      await dispatch(initWallet(PASSWORD));
    },
  };
}
