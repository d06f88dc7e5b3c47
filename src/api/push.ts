import { environment } from '~/environment';
import { type PushTags, phone } from '~/native/bridge';
import { isDesktop } from '~/native/device';
import { startPhonePush } from '~/native/push';
import { PushDesktop } from './pushDesktop';

/** Known once its record at the service has been made, or could not be. */
let desktopClient: Promise<PushDesktop> | undefined;

/** Called once at start. Which notification the user opens is told by `~/native/push`. */
export function register(): void {
  startPhonePush();
  if (!isDesktop()) return;
  const client = new PushDesktop(environment.pushAppId, environment.pushApi);
  // It has reported its failure already, and the next start tries again.
  desktopClient = client.init().then(
    () => client,
    () => client,
  );
}

/** The service picks the receivers of a notification by these. */
export const listTags = async (): Promise<PushTags> =>
  (await (await desktopClient)?.listTags()) ?? (await phone()?.push?.getTags()) ?? {};

/** Gives the tags that the device has then. */
export async function addTag(name: string, value: string | boolean = true): Promise<PushTags> {
  phone()?.push?.sendTag(name, value);
  await (await desktopClient)?.addTag(name, value);
  return listTags();
}

export async function removeTag(name: string): Promise<PushTags> {
  phone()?.push?.sendTag(name, '');
  await (await desktopClient)?.removeTag(name);
  return listTags();
}

/** The push service's id of this phone; empty elsewhere. */
export async function getUserId(): Promise<string> {
  const state = await phone()?.push?.getSubscriptionState();
  return state?.subscriptionStatus.userId ?? '';
}
