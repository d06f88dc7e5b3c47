import { runInNewContext } from 'node:vm';
import { installDesktop } from './desktop';
import type { OpenPage } from './openedPage';
import { installPhone, type PhoneSettings } from './phone';

/**
 * The devices for tests that run without a browser: each call starts on a page with nothing stored.
 *
 * @example
 * const phone = await onPhone({ platform: 'iOS' });
 */
export async function onPhone(settings?: PhoneSettings) {
  inBrowser();
  const controls = installPhone({ openPage, takePicture, ...settings });
  await new Promise((resolve) => document.addEventListener('deviceready', resolve));
  return controls;
}

export function onDesktop(settings?: Parameters<typeof installDesktop>[0]) {
  inBrowser();
  return installDesktop({ openPage, ...settings });
}

/** Neither phone nor desktop shell. */
export function inBrowser(): void {
  const texts = new Map<string, string>();
  let copied = '';
  const page = {
    phoneBridge: undefined,
    desktop: undefined,
    // Node has one, by which the starts of a test would hear each other.
    BroadcastChannel: undefined,
    document: new EventTarget(),
    navigator: {
      language: 'en-US',
      userAgent: 'sandbox',
      onLine: true,
      clipboard: {
        readText: async () => copied,
        writeText: async (text: string) => {
          copied = text;
        },
      },
    },
    localStorage: {
      get length() {
        return texts.size;
      },
      key: (index: number) => [...texts.keys()][index] ?? null,
      getItem: (name: string) => texts.get(name) ?? null,
      setItem: (name: string, text: string) => void texts.set(name, String(text)),
      removeItem: (name: string) => void texts.delete(name),
    },
  };
  // Newer versions of Node have some of these already, and do not let them be assigned.
  for (const [name, value] of Object.entries(page))
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}

const takePicture = (direction: string) => `data:image/jpeg;base64,${btoa(direction)}`;

/** Pages have no screen here, but their scripts run. */
const openPage: OpenPage = (url, events) => {
  const page = { location: { href: url } };
  setTimeout(() => {
    events.started();
    events.loaded(url);
  });
  return {
    run: async (script) => runInNewContext(script, page),
    close: () => void setTimeout(events.closed),
  };
};
