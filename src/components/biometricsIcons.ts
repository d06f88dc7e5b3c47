import { lookUp } from '~/lib/ownKey';
import { BIOMETRIC_TYPES } from '~/native/biometrics';
import type { IconName } from './atoms/Icon/Icon';

const BIOMETRICS_ICONS = {
  [BIOMETRIC_TYPES.TOUCH_ID]: 'touch_id',
  [BIOMETRIC_TYPES.FACE_ID]: 'face_id',
} as const;

const DEFAULT_BIOMETRICS_ICON = 'fingerprint';

/** The icon for the way in which the device knows its user. */
export const getBiometricsIcon = (type?: string): IconName =>
  lookUp(BIOMETRICS_ICONS, type) ?? DEFAULT_BIOMETRICS_ICON;
