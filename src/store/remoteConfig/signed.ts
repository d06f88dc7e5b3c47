import { environment } from '~/environment';
import { canonicalJson } from '~/lib/canonicalJson';
import { lookUp } from '~/lib/ownKey';
import { verifySignedMessage } from '~/lib/signature';
import type { RemoteConfig, SignedEntry } from './settings';

export const isSigned = ({ signature = '', ...signed }: SignedEntry, signatureKey: string): boolean =>
  verifySignedMessage(canonicalJson(signed), signature, signatureKey);

/**
 * Those of the stored values that are as the maker has signed them. All of them were when they came, but they lie open: whoever
 * had the device for a moment may have named another bank account, or another contract that gets the user's money.
 */
export function keepSigned(stored: RemoteConfig): RemoteConfig {
  const signed = environment.remoteConfigOpts.keys.flatMap(({ key, signatureKey }) => {
    const entry = lookUp(stored, key);
    try {
      return entry && isSigned(entry, signatureKey) ? [[key, entry]] : [];
    } catch {
      // The signature is no signature at all.
      return [];
    }
  });
  return Object.fromEntries(signed);
}
