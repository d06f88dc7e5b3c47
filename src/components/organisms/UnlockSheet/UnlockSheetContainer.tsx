import { useState } from 'react';
import { useSelector } from 'react-redux';
import * as secureStorage from '~/native/secureStorage';
import { isPasswordRemembered } from '~/store/preferences/selectors';
import { report } from '~/store/shared/supervisor';
import { biometricValidator, vault } from '~/wallet/vault';
import { type Confirmation, UnlockSheet, type UnlockSheetProps } from './UnlockSheet';

/** The password sheet of all pages. It knows whether the device remembers the password, and where. */
export function UnlockSheetContainer(props: UnlockSheetProps) {
  const isRemembered = useSelector(isPasswordRemembered);
  const [mustBeTyped, setMustBeTyped] = useState(false);

  async function confirm({
    password,
    requiredBiometric,
    rememberPasswordEnabled,
    onUnlock,
  }: Confirmation): Promise<void> {
    if (password) {
      if (requiredBiometric) await biometricValidator();
      onUnlock(password);
    } else if (rememberPasswordEnabled) {
      const remembered = await findRemembered().catch(report);
      if (remembered) onUnlock(remembered);
      else setMustBeTyped(true);
    }
  }

  return (
    <UnlockSheet rememberPasswordEnabled={isRemembered && !mustBeTyped} submitHandler={confirm} {...props} />
  );
}

/** The device may have refused to store the password that has come since, and would offer the former for ever. */
async function findRemembered(): Promise<string | undefined> {
  const password = await secureStorage.get(secureStorage.PASSWORD);
  return password && (await vault.isPasswordValid(password)) ? password : undefined;
}
