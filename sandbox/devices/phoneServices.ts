/*
 * Builds the table of services that a phone offers, each steered by the entry under its name in
 * `state.outcomes`. Most calls pass through `answer`, which waits for a timer, looks up the
 * outcome and only then runs the action; some services check the outcome themselves or do not
 * depend on it. `state` is shared with the code that steers the phone: services put the clipboard,
 * the opened page and the application's listeners there. Tags, files and secure texts go to kept
 * storage, while pictures live in a map that the camera fills and the file service reads.
 */
import { kept } from './kept';
import { type OpenedPage, type OpenPage, openInFrame } from './openedPage';
import { phoneFiles } from './phoneFiles';
import { drawPicture, type TakePicture } from './picture';

/** What comes of a service: it does as it is asked, it fails, it never answers, the user dismisses it, or the phone lacks it. */
export type Outcome = 'accept' | 'refuse' | 'silence' | 'cancel' | 'missing';
/**
 * Derived from the object that `createServices` returns, so a service added there becomes a valid
 * name for an outcome too.
 */
export type PhoneService = keyof ReturnType<typeof createServices>;

export type ServiceSettings = {
  /** What an iPhone looks at. */
  readonly biometrics?: 'face' | 'touch';
  readonly rooted?: boolean;
  readonly openPage?: OpenPage;
  readonly takePicture?: TakePicture;
};

type Notification = { readonly payload: { readonly additionalData: Readonly<Record<string, unknown>> } };
type Link = { readonly deepLink: string };

export type PhoneState = {
  /**
   * The entries may change while the application runs. A service without an entry counts as
   * "accept".
   */
  readonly outcomes: Partial<Record<string, Outcome>>;
  /** What the application asked of the phone, in order: ["links.open", "https://…", "_system"]. */
  readonly asked: (readonly unknown[])[];
  clipboard: string;
  /** What the scanner finds when the user points it somewhere. */
  inSight: string;
  /** The web page that lies over the application; the user closes it with `page.close()`. */
  page?: OpenedPage;
  /** The user opens a notification, or a link that belongs to the application. */
  openNotification: (notification: Notification) => void;
  openLink: (link: Link) => void;
};

/** Everything that the application may ask of a phone. */
export function createServices(
  state: PhoneState,
  { biometrics = 'face', rooted = false, openPage = openInFrame, takePicture = drawPicture }: ServiceSettings,
) {
  /** Answers a little later, as a device does. */
  const answer = async <Result>(
    service: string,
    result: () => Result,
    dismissed?: Result,
  ): Promise<Result> => {
    // The wait comes before the lookup, so an outcome set right after the call still applies to
    // it.
    await new Promise((resolve) => setTimeout(resolve));
    const outcome = state.outcomes[service] ?? 'accept';
    if (outcome === 'accept') return result();
    // This promise never settles, so the caller waits forever, as with a device that does not
    // respond.
    if (outcome === 'silence') return new Promise(() => {});
    // Only services that pass `dismissed` can be cancelled without an error: `share` then resolves
    // with `completed: false`. For the clipboard, "cancel" falls through and rejects with
    // "clipboard: cancel" and code 2, just as "refuse" and "missing" do.
    if (outcome === 'cancel' && dismissed !== undefined) return dismissed;
    throw Object.assign(new Error(`${service}: ${outcome}`), { code: 2 });
  };
  const tags = kept('phone/tags/');
  // From the address of a picture to its data URL. It is not kept, so a reload empties it.
  const pictures = new Map<string, string>();

  return {
    clipboard: {
      copy: (text: string) =>
        answer('clipboard', () => {
          state.clipboard = text;
        }),
      paste: () => answer('clipboard', () => state.clipboard),
    },
    links: {
      open(_address: string, _target: string) {},
      /** Refused: what would open it is not installed. */
      canOpen: async (_packageOrScheme: string) => state.outcomes.links !== 'refuse',
    },
    inAppBrowser: {
      open(address: string, _target: string, _options: string) {
        const events = new EventTarget();
        // A plain Event has no `url`, so it is attached to the object before the dispatch.
        const tell = (type: string, url?: string) =>
          events.dispatchEvent(Object.assign(new Event(type), { url }));
        const page = openPage(address, {
          started: () => tell('loadstart'),
          loaded: (url) =>
            state.outcomes.inAppBrowser === 'refuse' ? tell('loaderror', url) : tell('loadstop', url),
          closed: () => tell('exit'),
        });
        state.page = page;
        return {
          addEventListener: (type: string, listener: (event: { url?: string }) => void) =>
            events.addEventListener(type, listener as EventListener),
          // The value comes in a list of one: a script that ends in 5 gives [5].
          executeScript: ({ code }: { code: string }, done: (values: unknown[]) => void) =>
            void page.run(code).then((value) => done([value])),
          close: () => page.close(),
        };
      },
    },
    secureStorage: {
      // The opened store gets `answer` as well, so a store that was opened while accepted starts
      // to fail once the outcome changes.
      open: (namespace: string) => answer('secureStorage', () => secureStore(namespace, answer)),
    },
    screenshots: {
      enable: () => answer('screenshots', () => {}),
      disable: () => answer('screenshots', () => {}),
    },
    push: {
      // Throws at once instead of going through `answer`, because it returns no promise that could
      // reject. Until it has run, `state.openNotification` does not reach the application.
      start({ onOpened }: { onOpened: PhoneState['openNotification'] }) {
        if (state.outcomes.push === 'refuse') throw new Error('push: refuse');
        state.openNotification = onOpened;
      },
      // An empty text removes the tag. Other values are stored as JSON so that `getTags` gives
      // back their type: true returns as a boolean, not as "true", and false is kept as a value.
      sendTag: (name: string, value: string | boolean) =>
        value === '' ? tags.remove(name) : tags.set(name, JSON.stringify(value)),
      getTags: () =>
        answer('push', () =>
          Object.fromEntries(tags.names().map((name) => [name, JSON.parse(tags.get(name)!)])),
        ),
      getSubscriptionState: () => answer('push', () => ({ subscriptionStatus: { userId: 'sandbox-phone' } })),
    },
    fingerprint: {
      // "missing" still resolves here, with hardware detected but nothing enrolled, whereas
      // `touchId.isAvailable` rejects in that case.
      async isAvailable() {
        const enrolled = state.outcomes.fingerprint !== 'missing';
        return { isHardwareDetected: true, hasEnrolledFingerprints: enrolled, isAvailable: enrolled };
      },
      encrypt: (_options: object) => answer('fingerprint', () => ({ withFingerprint: true })),
    },
    touchId: {
      async isAvailable(): Promise<string> {
        if (state.outcomes.touchId === 'missing') throw new Error('touchId: not set up');
        return biometrics;
      },
      verifyWithPasswordFallback: (_prompt: string) => answer('touchId', () => 'OK'),
    },
    share: {
      open: (_options: object) =>
        answer('share', () => ({ completed: true, app: 'Mail' }), { completed: false, app: '' }),
    },
    splashScreen: { show() {}, hide() {} },
    rootDetection: { isRooted: () => answer('rootDetection', () => Number(rooted)) },
    dynamicLinks: {
      onLink(listener: PhoneState['openLink']) {
        state.openLink = listener;
      },
    },
    scanner: {
      scan: () =>
        answer('scanner', () => ({ text: state.inSight, format: 'QR_CODE', canceled: false }), {
          text: '',
          format: '',
          canceled: true,
        }),
    },
    files: phoneFiles(() => answer('files', () => {}), pictures),
    camera: {
      getPicture: ({ direction = 'back' }: { direction?: string }) =>
        answer('camera', () => {
          const address = `file:///cache/picture-${pictures.size + 1}.jpg`;
          pictures.set(address, takePicture(direction));
          return address;
        }),
      // From here on, `files.readAsDataUrl` rejects for the addresses given out before.
      cleanUp: async () => pictures.clear(),
    },
    accessibility: { usePreferredTextZoom(_isUsed: boolean) {} },
  };
}

/**
 * One namespace of the secure storage. Each operation asks `answer` under the name
 * "secureStorage", so one outcome governs all namespaces.
 */
function secureStore(
  namespace: string,
  answer: <Result>(service: string, result: () => Result) => Promise<Result>,
) {
  // The closing slash keeps namespaces apart: without it, listing or clearing "a" would also catch
  // the texts of "ab".
  const texts = kept(`phone/secure/${namespace}/`);
  return {
    get: (key: string, defaultValue?: string) =>
      answer('secureStorage', () => {
        // The default steps in only when nothing is stored; a stored empty text is returned as it
        // is. With neither, the error thrown inside `answer` rejects the promise, without the code
        // 2 of a refused call.
        const text = texts.get(key) ?? defaultValue;
        if (text === undefined) throw new Error(`secureStorage: no ${key}`);
        return text;
      }),
    set: (key: string, text: string) => answer('secureStorage', () => texts.set(key, text)),
    remove: (key: string) => answer('secureStorage', () => texts.remove(key)),
    keys: () => answer('secureStorage', () => texts.names()),
    clear: () => answer('secureStorage', () => texts.names().forEach(texts.remove)),
  };
}
