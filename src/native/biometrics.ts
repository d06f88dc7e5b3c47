import { environment } from '~/environment';
import { translate } from '~/translations';
import { phone, phoneReady } from './bridge';
import { isAndroid, isIOS } from './device';

export const BIOMETRIC_TYPES = {
  NONE: 'none',
  FINGERPRINT: 'fingerprint',
  FACE_ID: 'faceid',
  TOUCH_ID: 'touchid',
} as const;
export type BiometricType = (typeof BIOMETRIC_TYPES)[keyof typeof BIOMETRIC_TYPES];

/** One biometric check, whatever the device offers. */
export type BiometricAdapter = {
  biometricsType(): Promise<BiometricType>;
  isAvailable(): Promise<boolean>;
  /** Hands over no secret: it fails unless the user has just passed the check. */
  decrypt(): Promise<unknown>;
};

/** Settles when the phone is ready. Without a phone it stays pending, so nothing may wait for it at start. */
export const FingerprintService: Promise<BiometricAdapter> = phoneReady().then(FingerprintServiceFactory);

/** Asks for the finger or the face, and tells whether it was the owner's. */
export async function hasPassedBiometrics(): Promise<boolean> {
  const biometrics = await FingerprintService;
  return biometrics.decrypt().then(
    () => true,
    () => false,
  );
}

export function FingerprintServiceFactory(): BiometricAdapter {
  if (isAndroid()) return fingerprintAuthAdapter;
  return isIOS() ? touchIdAdapter : unknownPlatformBiometricAdapter;
}

const fingerprintAuthAdapter: BiometricAdapter = {
  biometricsType: async () =>
    (await fingerprintAuthAdapter.isAvailable()) ? BIOMETRIC_TYPES.FINGERPRINT : BIOMETRIC_TYPES.NONE,

  async isAvailable() {
    const { fingerprint } = phone()!;
    const answer = await fingerprint!.isAvailable().catch(() => undefined);
    return Boolean(answer?.isHardwareDetected && answer.hasEnrolledFingerprints && answer.isAvailable);
  },

  async decrypt() {
    const { clientId } = environment.FingerprintConstants;
    // With the device's PIN as a second way in, this would no longer be a biometric check.
    await phone()!.fingerprint!.encrypt({ clientId, disableBackup: true });
    return true;
  },
};

const touchIdAdapter: BiometricAdapter = {
  biometricsType: () => appleKind().catch(() => BIOMETRIC_TYPES.NONE),

  isAvailable: () =>
    appleKind().then(
      () => true,
      () => false,
    ),

  async decrypt() {
    const prompt = translate(`shared.use_${await appleKind()}`);
    return phone()!.touchId!.verifyWithPasswordFallback(prompt);
  },
};

/** Fails when the user has set up neither kind, and for a kind that the application has no words for. */
async function appleKind(): Promise<'faceid' | 'touchid'> {
  const kind = await phone()!.touchId!.isAvailable();
  if (kind === 'face') return BIOMETRIC_TYPES.FACE_ID;
  if (kind === 'touch') return BIOMETRIC_TYPES.TOUCH_ID;
  throw new Error(`Unknown biometrics: ${kind}`);
}

const unknownPlatformBiometricAdapter: BiometricAdapter = {
  biometricsType: async () => BIOMETRIC_TYPES.NONE,
  isAvailable: async () => false,
  decrypt: () => Promise.reject(new Error('This device offers no biometric check.')),
};
