import { environment, mode, name, version } from '~/environment';
import { randomUUID } from '~/native/random';
import { send } from './transport';

export type AnalyticsEvent = {
  readonly category: string;
  readonly action: string;
  readonly label?: string;
  readonly value?: number;
  /** It came by itself, not from the user. */
  readonly nonInteraction?: boolean;
};

/** What the application tells of its use. */
export type Analytics = {
  /** Whom all that follows is about. */
  setUserId(id: string): void;
  trackPageView(page: string): void;
  /** A dialog or a snackbar that the user saw. */
  trackModalView(name: string): void;
  trackEvent(event: AnalyticsEvent): void;
};

/** The application as the service knows it. */
const APP = { appId: 'example.zorva.wallet', appName: name, appVersion: version };

/** Under this name the browser keeps the id of this installation. */
const GA_LOCAL_STORAGE_KEY = 'ga:clientId';

const TIMEOUT = 30_000;

/** Sends each view and event by itself. What fails is told to the console, and lost. */
function createAnalytics({ trackingId, url }: typeof environment.webAnalytics): Analytics {
  let clientId: string | undefined;
  let userId: string | undefined;

  async function tell(hit: object): Promise<void> {
    if (!trackingId || mode === 'test') return;
    try {
      clientId ??= readClientId();
      const data = { trackingId, clientId, userId, ...APP, ...hit };
      await send({ method: 'post', url: `${url}/hits`, data, timeout: TIMEOUT });
    } catch (error) {
      console.warn('The analytics service was not told', error);
    }
  }

  return {
    setUserId(id) {
      userId = id;
    },
    trackPageView: (page) => void tell({ type: 'pageview', path: page, title: page }),
    trackModalView: (modal) => void tell({ type: 'modalview', name: modal }),
    trackEvent: ({ category, action, label = '', value = 0, nonInteraction = false }) =>
      void tell({ type: 'event', category, action, label, value, nonInteraction }),
  };
}

export const analytics = createAnalytics(environment.webAnalytics);

/** Whoever uses the device from the next start on is somebody else. */
export const forgetClient = (): void => globalThis.localStorage?.removeItem(GA_LOCAL_STORAGE_KEY);

/** One installation remains one client. Where the page cannot keep the id, each run is one. */
function readClientId(): string {
  const texts = globalThis.localStorage;
  const clientId = texts?.getItem(GA_LOCAL_STORAGE_KEY) || randomUUID();
  texts?.setItem(GA_LOCAL_STORAGE_KEY, clientId);
  return clientId;
}
