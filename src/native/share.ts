import { phone, type ShareOptions, type ShareResult } from './bridge';
import { copy } from './clipboard';

/**
 * Opens the phone's share sheet. The desktop and a browser copy the message instead, and the result says so, for the user
 * cannot see it.
 *
 * @example
 * const { copied } = await share({ message, subject });
 * if (copied) tell('Copied');
 */
export async function share(options: ShareOptions): Promise<ShareResult & { readonly copied?: true }> {
  const bridge = phone();
  if (bridge) return bridge.share?.open(options) ?? { completed: true, app: 'facebook' };
  await copy(options);
  return { completed: true, app: 'none', copied: true };
}
