import { UnlockSheet, type UnlockSheetProps } from './UnlockSheet';
import { useUnlocking } from './useUnlocking';

/** The password sheet of most pages. It knows whether the device remembers the password, and where. */
export const UnlockSheetContainer = (props: UnlockSheetProps) => (
  <UnlockSheet {...useUnlocking().sheet} {...props} />
);
