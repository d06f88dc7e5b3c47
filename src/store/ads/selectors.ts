import { createSelector } from 'reselect';
import satisfies from 'semver/functions/satisfies.js';
import { getUnixTimestamp } from '~/native/clock';
import { getSeenDialogsId } from '../notifications/selectors';
import type { Banner } from '../remoteContent/gate';
import { getAppVersion } from '../support/selectors';
import type { AdsState, STATE_KEY } from './reducer';

type Store = { readonly [STATE_KEY]?: AdsState };

const NO_BANNERS: readonly Banner[] = [];
const getBanners = (state: Store): readonly Banner[] => state.ads?.banners ?? NO_BANNERS;

/** Nobody turns over more. Thousands, at every start, would keep the user from the wallet below them. */
const MOST_AT_ONCE = 50;

/** The banners for this user and this version: the first that wants to be alone, or else all of them. */
export const getActiveBanners = createSelector(
  [getBanners, getAppVersion, getSeenDialogsId],
  (banners, appVersion, seenIds): readonly Banner[] => {
    const visible = banners.filter(createVisibilityFilter(appVersion, seenIds));
    const solo = visible.find(({ configuration }) => configuration?.isSolo);
    return solo ? [solo] : visible.slice(0, MOST_AT_ONCE);
  },
);

function createVisibilityFilter(appVersion: string, seenIds: readonly string[]) {
  const now = getUnixTimestamp();
  return ({ id, configuration: { appVersionSemVer, visibleUntil } = {} }: Banner): boolean =>
    (!appVersionSemVer || satisfies(appVersion, appVersionSemVer)) &&
    (!visibleUntil || visibleUntil.seconds >= now) &&
    !(id && seenIds.includes(id));
}
