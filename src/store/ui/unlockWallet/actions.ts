import { decorateActionsWithType } from '../../shared/actions';

export const { unlockWallet, startBiometricUnlock, biometricUnlock } = decorateActionsWithType({
  /** Opens the wallet. The password has been checked; after a biometric check there is none. */
  unlockWallet: (password?: string, goBack?: boolean) =>
    ({ type: 'UI/UNLOCK_WALLET/UNLOCK_WALLET', payload: { password, goBack } }) as const,
  /** Asks for the biometric unlock without a press of its button, if the user has one. */
  startBiometricUnlock: () => ({ type: 'UI/UNLOCK_WALLET/START_BIOMETRIC_UNLOCK', payload: {} }) as const,
  biometricUnlock: () => ({ type: 'UI/UNLOCK_WALLET/BIOMETRIC_UNLOCK', payload: {} }) as const,
});
