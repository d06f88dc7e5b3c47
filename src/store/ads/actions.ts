/*
 * Carries the banners that replace the whole list in the store.
 */
import type { Banner } from '../remoteContent/gate';

export const BANNERS_UPDATES = 'ADS/BANNERS_UPDATES';
export const updatedBanners = (banners: readonly Banner[]) =>
  ({ type: BANNERS_UPDATES, payload: { banners } }) as const;
