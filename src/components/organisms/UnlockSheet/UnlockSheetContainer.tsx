import { useState } from 'react';
import { useSelector } from 'react-redux';
import * as secureStorage from '~/native/secureStorage';
import { isPasswordRemembered } from '~/store/preferences/selectors';
import { report } from '~/store/shared/supervisor';
import { biometricValidator } from '~/wallet/vault';
import { type Confirmation, UnlockSheet, type UnlockSheetProps } from './UnlockSheet';

/** The password sheet of all pages. It knows whether the device remembers the password, and where. */
export function UnlockSheetContainer(props: UnlockSheetProps) {
  const isRemembered = useSelector(isPasswordRemembered);
  const [isUnreadable, setIsUnreadable] = useState(false);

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
      const remembered = await secureStorage.get(secureStorage.PASSWORD).catch(report);
      if (remembered) onUnlock(remembered);
      // The user types it instead.
      else setIsUnreadable(true);
    }
  }

  return (
    <UnlockSheet rememberPasswordEnabled={isRemembered && !isUnreadable} submitHandler={confirm} {...props} />
  );
}
