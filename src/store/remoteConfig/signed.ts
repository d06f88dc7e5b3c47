import { type SagaGenerator, select } from 'typed-redux-saga';
import { environment } from '~/environment';
import type { RemoteConfigKey } from '~/environment/shared';
import { canonicalJson } from '~/lib/canonicalJson';
import { verifySignedMessage } from '~/lib/signature';
import type { RemoteConfigState, STATE_KEY } from './reducer';
import type { SignedEntry } from './settings';

type Store = { readonly [STATE_KEY]?: RemoteConfigState };

export const isSigned = ({ signature = '', ...signed }: SignedEntry, signatureKey: string): boolean =>
  verifySignedMessage(canonicalJson(signed), signature, signatureKey);

/**
 * Fails for a setting that is not as the maker has signed it. What is stored was signed when it came, and may have been changed
 * since: who lets it decide where money goes asks first.
 */
export function* requireSigned(key: RemoteConfigKey): SagaGenerator<void> {
  const entry = yield* select((state: Store) => state.remoteConfig?.[key]);
  const signer = environment.remoteConfigOpts.keys.find((known) => known.key === key);
  if (!entry || !signer || !isSigned(entry, signer.signatureKey))
    throw new Error(`Nobody has signed the setting "${key}".`);
}
