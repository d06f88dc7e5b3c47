import type { Page } from '../navigator/pageProps';

export type Findings = {
  readonly vaultExists: boolean;
  readonly isDeviceRooted: boolean;
  /** Something is stored on the device, and cannot be read. */
  readonly storageError?: boolean;
};

/** The pages that the application starts with. A warning lies on top, so that it is seen first. */
export const firstPage = ({ vaultExists, isDeviceRooted, storageError }: Findings): readonly Page[] => [
  ...(vaultExists ? walletPages(isDeviceRooted) : [{ name: 'CREATE_OR_RESTORE', key: 'NewWallet' } as const]),
  ...(storageError ? [{ name: 'STORAGE_ERROR' } as const] : []),
];

const walletPages = (isDeviceRooted: boolean): readonly Page[] =>
  isDeviceRooted ? [{ name: 'UNLOCK_WALLET' }, { name: 'ROOTED_DEVICE' }] : [{ name: 'UNLOCK_WALLET' }];
