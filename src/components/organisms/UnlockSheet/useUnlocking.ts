import { useState } from 'react';
import { useSelector } from 'react-redux';
import { hasPassedBiometrics } from '~/native/biometrics';
import * as secureStorage from '~/native/secureStorage';
import { isPasswordRemembered } from '~/store/preferences/selectors';
import { report } from '~/store/shared/supervisor';
import { vault } from '~/wallet/vault';
import type { Confirmation } from './UnlockSheet';

/**
 * How a page gets the wallet's password: `sheet` is for its password sheet. A page whose own button asks for the finger
 * or the face calls `askDevice`, and opens the sheet when that gives nothing.
 */
export function useUnlocking() {
  const isRemembered = useSelector(isPasswordRemembered);
  const [failure, setFailure] = useState<'refused' | 'lost'>();

  /** The password that the device remembers, for the finger or the face. */
  async function askDevice(): Promise<string | undefined> {
    if (!(await hasPassedBiometrics())) {
      setFailure('refused');
      return undefined;
    }
    const password = await findRemembered().catch(report);
    if (!password) setFailure('lost');
    return password || undefined;
  }

  async function confirm({ password, requiredBiometric, onUnlock }: Confirmation): Promise<void> {
    if (password && requiredBiometric && !(await hasPassedBiometrics())) return;
    const confirmed = password || (await askDevice());
    if (confirmed) onUnlock(confirmed);
  }

  return {
    askDevice,
    sheet: {
      rememberPasswordEnabled: isRemembered && failure !== 'lost',
      canBeTyped: failure !== undefined,
      submitHandler: confirm,
    },
  };
}

/** The device may have refused to store the password that has come since, and would offer the former for ever. */
async function findRemembered(): Promise<string | undefined> {
  const password = await secureStorage.get(secureStorage.PASSWORD);
  return password && (await vault.isPasswordValid(password)) ? password : undefined;
}
