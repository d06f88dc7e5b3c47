import {
  createServices,
  type Outcome,
  type PhoneService,
  type PhoneState,
  type ServiceSettings,
} from './phoneServices';

export type PhoneSettings = ServiceSettings & {
  readonly platform?: 'Android' | 'iOS';
  readonly version?: string;
  readonly outcomes?: Partial<Record<PhoneService, Outcome>>;
};

/**
 * Puts a phone around the page: its bridge with all services, and its events. Files, the secure store and tags last
 * over a reload. Everything can be changed while the application runs.
 *
 * @example
 * const phone = installPhone({ platform: 'iOS', outcomes: { touchId: 'cancel' } });
 * phone.outcomes.touchId = 'accept';
 * phone.pause();
 */
export function installPhone({
  platform = 'Android',
  version = platform === 'iOS' ? '17.4' : '14',
  ...settings
}: PhoneSettings = {}) {
  const state: PhoneState = {
    outcomes: { ...settings.outcomes },
    asked: [],
    clipboard: '',
    inSight: 'ethereum:0x5AEDA56215b167893e80B4fE645BA6d5Bab767DE',
    openNotification() {},
    openLink() {},
  };
  const services = createServices(state, settings);
  const bridge = { device: undefined as object | undefined };
  for (const [name, service] of Object.entries(services))
    Object.defineProperty(bridge, name, {
      get: () => (isMissing(state, name as PhoneService) ? undefined : recorded(state, name, service)),
    });
  Object.assign(globalThis, { phoneBridge: bridge });

  announceReady(() => {
    bridge.device = { platform, version, manufacturer: 'Sandbox', model: platform, isVirtual: true };
  });
  const tell = (event: string) => () => document.dispatchEvent(new Event(event));
  return Object.assign(state, { pause: tell('pause'), resume: tell('resume') });
}

/** The biometric services come with the application: what may be missing is a finger or a face that it knows. */
const isMissing = ({ outcomes }: PhoneState, name: PhoneService): boolean =>
  outcomes[name] === 'missing' && name !== 'fingerprint' && name !== 'touchId';

/** Notes each call before it is made. */
const recorded = <Service extends object>({ asked }: PhoneState, name: string, service: Service): Service =>
  new Proxy(service, {
    get(operations, key) {
      const operation: unknown = Reflect.get(operations, key);
      if (typeof operation !== 'function') return operation;
      return (...values: unknown[]) => {
        asked.push([`${name}.${String(key)}`, ...values]);
        return operation(...values);
      };
    },
  });

/** Sends "deviceready" once the page is there, and to whoever listens later at once. */
function announceReady(before: () => void): void {
  let ready = false;
  const listen = document.addEventListener.bind(document);
  document.addEventListener = (type: string, listener: EventListener, options?: AddEventListenerOptions) => {
    if (type === 'deviceready' && ready) setTimeout(() => listener(new Event(type)));
    else listen(type, listener, options);
  };
  const announce = () =>
    setTimeout(() => {
      before();
      ready = true;
      document.dispatchEvent(new Event('deviceready'));
    });
  if (document.readyState === 'loading') listen('DOMContentLoaded', announce);
  else announce();
}
