/*
 * Places a `desktop.shell` object on the global scope and returns the state by which a test steers
 * it. What the application sends goes through `messages.send`, which logs it in `state.asked` and
 * looks up the channel in `orders`; replies travel back through `tell` to those who registered
 * with `messages.on`. Opening a modal adds further orders for that modal, so its channels work
 * only after the create message. Storage takes a path of its own: callbacks that fire from a
 * timer, over texts kept under one prefix.
 */
import { kept } from './kept';
import { type OpenedPage, type OpenPage, openInFrame } from './openedPage';

export type DesktopSettings = {
  readonly system?: 'Linux' | 'Darwin' | 'Windows_NT';
  /** Whether what is kept can be read and written. */
  readonly storage?: 'accept' | 'refuse';
  /** Whether web pages load that lie over the application. */
  readonly pages?: 'accept' | 'refuse';
  readonly openPage?: OpenPage;
};

const MAIN_CHANNEL = 'zorva-shell';
const BROWSER_EVENTS = {
  createModal: 'create-modal',
  close: 'close',
  executeScript: 'execute-script',
  executedScript: 'executed-script',
  loadStart: 'load-start',
  loadStop: 'load-stop',
  loadError: 'load-error',
  onExit: 'exit',
};

/**
 * Puts a desktop shell around the page. What it stores lasts over a reload.
 *
 * @example
 * const desktop = installDesktop({ system: 'Darwin' });
 * desktop.asked; // [["application:exit"]]
 */
export function installDesktop({
  system = 'Linux',
  openPage = openInFrame,
  ...settings
}: DesktopSettings = {}) {
  const state = {
    storage: settings.storage ?? 'accept',
    pages: settings.pages ?? 'accept',
    /** The messages that the application sent, in order. */
    asked: [] as (readonly unknown[])[],
    clipboard: '',
    /** The web page that lies over the application; the user closes it with `page.close()`. */
    page: undefined as OpenedPage | undefined,
  };
  const stored = kept('desktop/');
  const listeners: { readonly channel: string; readonly hear: (message: unknown) => void }[] = [];
  // Calls the listeners at once, in the order they registered. A message on a channel without a
  // listener is lost, not queued.
  const tell = (channel: string, message?: unknown) => {
    for (const listener of listeners) if (listener.channel === channel) listener.hear(message);
  };

  /** Answers later, as the other process does. */
  const answer = <Result>(
    done: (error?: unknown, result?: Result) => void,
    result: () => Result | undefined,
  ) =>
    setTimeout(() => {
      // The setting is read when the timer fires, so a change made right after the call still
      // counts. On "refuse" `result` is not run, so a refused `set` or `remove` leaves the stored
      // texts as they were.
      if (state.storage === 'refuse') done(new Error('The shell cannot reach its storage'));
      else done(undefined, result());
    });

  class Storage {
    /**
     * An unknown key is no error: `done` gets undefined for both the error and the text.
     */
    get = (key: string, done: (error?: unknown, text?: string) => void) =>
      void answer(done, () => stored.get(key));
    set = (key: string, text: string, done: (error?: unknown) => void) =>
      void answer(done, () => stored.set(key, text));
    remove = (key: string, done: (error?: unknown) => void) => void answer(done, () => stored.remove(key));
  }

  // Keyed by the full channel name. `names()` builds a new array before the first removal, so the
  // reset skips no entry although it shrinks the storage while it runs.
  const orders: Record<string, (message: never) => void> = {
    'application:exit': () => globalThis.location?.replace('about:blank'),
    'application:reset': () => stored.names().forEach(stored.remove),
    [`${MAIN_CHANNEL}:${BROWSER_EVENTS.createModal}`]: createModal,
  };

  function createModal({ url, modalId }: { url: string; modalId: string }): void {
    // With the modalId "m1", "close" gives "zorva-shell:m1:close" and "onExit" gives
    // "zorva-shell:m1:exit". The id keeps the events of several modals apart.
    const channel = (event: keyof typeof BROWSER_EVENTS) =>
      [MAIN_CHANNEL, modalId, BROWSER_EVENTS[event]].join(':');
    const page = openPage(url, {
      started: () => tell(channel('loadStart'), { url }),
      loaded: (url) => tell(channel(state.pages === 'refuse' ? 'loadError' : 'loadStop'), { url }),
      closed: () => tell(channel('onExit')),
    });
    state.page = page;
    // Sends no exit message itself: that comes from the page's `closed` event, so a close by the
    // user through `state.page` is told in the same way.
    orders[channel('close')] = () => page.close();
    // The result arrives later, and several scripts may be under way, so `callbackId` goes back
    // with it to match each answer to its request.
    orders[channel('executeScript')] = async ({
      callbackId,
      command,
    }: {
      callbackId: string;
      command: string;
    }) => tell(channel('executedScript'), { callbackId, result: await page.run(command) });
  }

  const shell = {
    clipboard: {
      readText: () => state.clipboard,
      writeText(text: string) {
        state.clipboard = text;
      },
    },
    os: {
      type: () => system as string,
      platform: () => (system === 'Windows_NT' ? 'win32' : system.toLowerCase()),
      arch: () => 'x64',
      release: () => '6.1.0',
      uptime: () => performance.now() / 1000,
    },
    messages: {
      send(channel: string, message?: unknown) {
        // Logged before the order runs, and also for channels that have no order. Without a
        // message the entry has one element, as in ["application:exit"].
        state.asked.push(message === undefined ? [channel] : [channel, message]);
        orders[channel]?.(message as never);
      },
      on: (channel: string, hear: (message: unknown) => void) => void listeners.push({ channel, hear }),
    },
    mainChannel: MAIN_CHANNEL,
    browserEvents: BROWSER_EVENTS,
    desktopStoragePath: '/home/sandbox/.zorva',
    Storage,
  };
  Object.assign(globalThis, { desktop: { shell } });
  // The same object that the closures above read, not a copy: setting `storage` or `pages` on it
  // changes how the running shell behaves.
  return state;
}
