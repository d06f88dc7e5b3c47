import { environment } from '~/environment';
import { type PushNotification, phone } from './bridge';

export const PUSH_TYPES = { ICO_STARTED: 'ICO_STARTED' } as const;

type Listener = (notification: PushNotification) => void;

let listeners: readonly Listener[] = [];
let openingNotification: PushNotification | undefined;

/** Starts the phone's push service, where there is one. The application does without it when it fails. */
export function startPhonePush(): void {
  if (!environment.pushAppId) return;
  try {
    phone()?.push?.start({
      appId: environment.pushAppId,
      inFocusDisplaying: 'notification',
      inAppLaunchUrl: false,
      onOpened,
    });
  } catch (error) {
    console.error('The push service did not start', error);
  }
}

function onOpened(notification: PushNotification): void {
  if (listeners.length === 0) openingNotification ??= Object.freeze(notification);
  for (const listener of listeners) listener(notification);
}

/** Calls back with every notification that the user opens, until the returned function is called. */
export function addOpenNotificationListener(listener: Listener): () => void {
  listeners = [...listeners, listener];
  return () => {
    listeners = listeners.filter((other) => other !== listener);
  };
}

/** The notification that started the application: it was opened before anybody listened. */
export const getOpeningAppNotification = (): PushNotification | undefined => openingNotification;

export const getNotificationType = (notification?: PushNotification): unknown =>
  notification?.payload?.additionalData?.type;
