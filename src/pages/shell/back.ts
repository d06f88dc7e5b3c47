import type { Page } from '~/store/navigator/pageProps';

type Wallet = {
  /** Its keys are there. */
  readonly isGenerated: boolean;
  /** It has been unlocked. */
  readonly isInitialized: boolean;
};

/**
 * Tells whether the device's back action takes the top page away. Below the last one lies the wallet page, which only
 * an open wallet has. Pages that lie over others have back buttons of their own, except for the warning over the lock.
 */
export function canGoBack(pageStack: readonly Page[], { isGenerated, isInitialized }: Wallet): boolean {
  const top = pageStack.at(-1);
  if (pageStack.length > 1) {
    // Behind an unreadable key store, a new wallet would be offered in its place.
    const mustStay = top?.name === 'UNLOCK_WALLET' || top?.name === 'STORAGE_ERROR';
    return isGenerated && !isInitialized && !mustStay;
  }
  const mustBeAnswered = top?.name === 'TERMS' && top.props?.disableBack;
  return isInitialized && top?.name !== 'CHANGE_PASSWORD_COMPLETE' && !mustBeAnswered;
}
