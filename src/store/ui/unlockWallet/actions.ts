import { decorateActionsWithType } from '../../shared/actions';

export const { startBiometricUnlock } = decorateActionsWithType({
  /** Asks for the biometric unlock without a press of its button, if the user has one. */
  startBiometricUnlock: () => ({ type: 'UI/UNLOCK_WALLET/START_BIOMETRIC_UNLOCK', payload: {} }) as const,
});
