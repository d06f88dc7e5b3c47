import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { LOANS_UPDATE, type updateLoans } from './actions';

export const STATE_KEY = 'loans';

export type LoansState = {
  /** `assets` are the ids of the tokens that show a position with the service, in lower case. */
  readonly byService: Readonly<Record<string, { readonly assets: readonly string[] }>>;
};
export const INITIAL_STATE: LoansState = { byService: {} };

export default buildReducerForActions(INITIAL_STATE, {
  [LOANS_UPDATE]: (state, { payload }: ReturnType<typeof updateLoans>) => {
    const services = Object.entries(payload).map(([id, service]) => [
      id,
      { ...service, assets: toLowerCaseIds(service.assets) },
    ]);
    return setIfChanged(state, 'byService', Object.fromEntries(services));
  },
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE),
  [reset.type]: () => INITIAL_STATE,
});

/** A document may lack its list. */
const toLowerCaseIds = (assets: unknown): string[] =>
  Array.isArray(assets) ? assets.map((id) => String(id).toLowerCase()) : [];
