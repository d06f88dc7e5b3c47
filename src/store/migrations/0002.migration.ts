import { get, set } from '~/lib/path';
import type { Migration } from './migrate';

/** The fingerprint setting was part of the preferences page. */
export const moveFingerprintSetting: Migration = (state) => {
  const isEnabled = get(state, 'ui.pages.Preferences.isFingerprintEnabled');
  return isEnabled ? set(state, 'preferences.isFingerprintEnabled', isEnabled) : state;
};
