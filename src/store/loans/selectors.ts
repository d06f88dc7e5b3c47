import type { LoansState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: LoansState };

const NO_ASSETS: readonly string[] = [];

const getAssetsOf =
  (service: string) =>
  (state: Store): readonly string[] =>
    state.loans?.byService[service]?.assets ?? NO_ASSETS;

/** The ids of the tokens that show a position with the service. */
export const getCompoundAssets = getAssetsOf('compound');
export const getFulcrumAssets = getAssetsOf('fulcrum');
export const getChaiAssets = getAssetsOf('chai');
