/*
 * Holds the lending services as the hosted document lists them. Updates and stored state both pass
 * through readIntegrations, so the slice has one checked shape whichever way it was filled, and
 * reset empties it.
 */
import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { DEFI_EXCHANGE_UPDATES, type updatedDefiExchange } from './actions';
import { type Integrations, readIntegrations } from './integrations';

export const STATE_KEY = 'defiExchange';

export type DefiExchangeState = { readonly integrations: Integrations };
export const INITIAL_STATE: DefiExchangeState = { integrations: {} };

export default buildReducerForActions(INITIAL_STATE, {
  // Anything but a plain record is read as {}, so an update without integrations clears the list.
  [DEFI_EXCHANGE_UPDATES]: (state, { payload }: ReturnType<typeof updatedDefiExchange>) =>
    setIfChanged(state, 'integrations', readIntegrations(payload.integrations)),
  // Earlier versions stored whatever they were sent.
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ integrations }) => ({
    integrations: readIntegrations(integrations),
  })),
  [reset.type]: () => INITIAL_STATE,
});
