import { environment } from '~/environment';
import { type PushTags, phone } from '~/native/bridge';
import { isDesktop } from '~/native/device';
import { startPhonePush } from '~/native/push';
import { PushDesktop } from './pushDesktop';

let desktopClient: PushDesktop | undefined;

/** Called once at start. Which notification the user opens is told by `~/native/push`. */
export function register(): void {
  startPhonePush();
  if (!isDesktop()) return;
  desktopClient = new PushDesktop(environment.pushAppId, environment.pushApi);
  // It has reported its failure already, and the next start tries again.
  desktopClient.init().catch(() => {});
}

/** The service picks the receivers of a notification by these. */
export const listTags = async (): Promise<PushTags> =>
  desktopClient ? desktopClient.listTags() : ((await phone()?.push?.getTags()) ?? {});

/** Gives the tags that the device has then. */
export async function addTag(name: string, value: string | boolean = true): Promise<PushTags> {
  phone()?.push?.sendTag(name, value);
  await desktopClient?.addTag(name, value);
  return listTags();
}

export async function removeTag(name: string): Promise<PushTags> {
  phone()?.push?.sendTag(name, '');
  await desktopClient?.removeTag(name);
  return listTags();
}

/** The push service's id of this phone; empty elsewhere. */
export async function getUserId(): Promise<string> {
  const state = await phone()?.push?.getSubscriptionState();
  return state?.subscriptionStatus.userId ?? '';
}
