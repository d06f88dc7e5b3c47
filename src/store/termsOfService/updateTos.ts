import { hostedBackend } from '~/api/hosted';
import { get } from '~/lib/path';

/** The last version that this device has seen, and "true" while a newer one waits for the user's agreement. */
const VERSION = 'tos-version';
const UPDATED = 'tos-updated';

/** What counts as agreed to on a device that has seen no version. */
export const TOS_VERSION_BASE = '1';

const texts = (): Storage => globalThis.localStorage;

export const seenVersion = (): string => texts().getItem(VERSION) ?? TOS_VERSION_BASE;
export const areTermsUpdated = (): boolean => texts().getItem(UPDATED) === 'true';

/**
 * Compares the terms with those that the device has seen. `accepted`: the user is agreeing to them. When they have
 * changed in the meantime, they are asked for again. Away from the network nothing happens, and `callback` is not called.
 */
export function updateTos(accepted = false, callback?: () => void): void {
  check(accepted)
    .then(callback)
    .catch(() => {});
}

async function check(accepted: boolean): Promise<void> {
  // The backend may refuse strangers, and new terms would never show.
  await hostedBackend.ensureSignedIn();
  const document = (await hostedBackend.document('settings/2').get()).data();
  if (!document) return;
  const version = get(document, 'tosConfig.data.version');
  if (!isVersion(version)) throw new Error('The terms have no version.');

  const seen = texts().getItem(VERSION);
  if (version !== seen) texts().setItem(VERSION, version);
  if (accepted && (seen === null || seen === version)) texts().setItem(UPDATED, 'false');
  else if (version !== seen) texts().setItem(UPDATED, 'true');
}

/** Nobody signs it, and it is stored. */
const isVersion = (value: unknown): value is string =>
  typeof value === 'string' && value.length > 0 && value.length <= 64;
