import { setIfChanged } from '~/lib/path';
import { rehydrate, reset } from '../core/actions';
import { type Banner, readBanner } from '../remoteContent/gate';
import { buildReducerForActions } from '../shared/reducer';
import { takeBack } from '../shared/takeBack';
import { BANNERS_UPDATES, type updatedBanners } from './actions';

export const STATE_KEY = 'ads';

/** In the order of the hosted collection. */
export type AdsState = { readonly banners: readonly Banner[] };
export const INITIAL_STATE: AdsState = { banners: [] };

export default buildReducerForActions(INITIAL_STATE, {
  [BANNERS_UPDATES]: (state, { payload }: ReturnType<typeof updatedBanners>) =>
    setIfChanged(state, 'banners', payload.banners),
  // Earlier versions stored what they were sent, and one bad banner would break the wallet page at every start.
  [rehydrate.type]: takeBack(STATE_KEY, INITIAL_STATE, ({ banners = [] }) => ({
    banners: banners.flatMap((banner) => readBanner(banner) ?? []),
  })),
  [reset.type]: () => INITIAL_STATE,
});
