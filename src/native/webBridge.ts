import { type DesktopBrowserEvent, desktop, type InAppBrowser, phone } from './bridge';
import { isDesktop } from './device';
import { randomUUID } from './random';

/** A web page that is open over the application. Listeners add up, and stay until the page has closed. */
export type WebPage = {
  /** Runs the script in the page; the callback gets its result, read as JSON when it is JSON. */
  executeScript(command: string, callback?: (result: unknown) => void): void;
  close(): void;
  /** Whoever closed it. */
  addOnExitListener(listener: (event: unknown) => void): void;
  /** With the address of every page that has loaded. */
  addOnLoadStopListener(listener: (url?: string) => void): void;
  addOnLoadErrorListener(listener: (event: unknown) => void): void;
  addOnLoadStartListener(listener: (event: unknown) => void): void;
};

/** Opens a page of another party beside the wallet: in the phone's own browser, or in a window of the desktop shell. */
export const webBridge = (url: string): WebPage =>
  isDesktop() ? new DesktopModalPage(url) : new InAppBrowserPage(url);

const OPTIONS =
  'location=no,zoom=no,clearsessioncache=no,clearcache=no,toolbar=no,hidenavigationbuttons=yes,enableViewportScale=yes';

export class InAppBrowserPage implements WebPage {
  readonly #browser: InAppBrowser;

  constructor(url: string) {
    const browser = phone()?.inAppBrowser;
    if (!browser) throw new Error('This device shows no web pages.');
    this.#browser = browser.open(url, '_blank', OPTIONS);
  }

  executeScript(command: string, callback?: (result: unknown) => void): void {
    this.#browser.executeScript({ code: command }, (values) =>
      callback?.(values?.[0] ? parse(values[0]) : values),
    );
  }

  close(): void {
    this.#browser.close();
  }

  addOnExitListener(listener: (event: unknown) => void): void {
    this.#browser.addEventListener('exit', listener);
  }

  addOnLoadStopListener(listener: (url?: string) => void): void {
    this.#browser.addEventListener('loadstop', ({ url }) => listener(url));
  }

  /** The phones do not agree on the name. */
  addOnLoadErrorListener(listener: (event: unknown) => void): void {
    this.#browser.addEventListener('loaderror', listener);
    this.#browser.addEventListener('loadError', listener);
  }

  addOnLoadStartListener(listener: (event: unknown) => void): void {
    this.#browser.addEventListener('loadstart', listener);
  }
}

/** Each page has channels of its own to the shell, named after the page's id. */
export class DesktopModalPage implements WebPage {
  readonly #shell = desktop()!;
  readonly #modalId = randomUUID();
  /** The scripts whose results are awaited. */
  readonly #callbacks = new Map<string, (result: unknown) => void>();
  #scripts = 0;

  constructor(url: string) {
    this.#listen('executedScript', (message) => {
      const { callbackId, result } = message as { callbackId: string; result: unknown };
      this.#callbacks.get(callbackId)?.(parse(result));
      this.#callbacks.delete(callbackId);
    });
    const { messages, mainChannel, browserEvents } = this.#shell;
    messages.send(`${mainChannel}:${browserEvents.createModal}`, { url, modalId: this.#modalId });
  }

  executeScript(command: string, callback?: (result: unknown) => void): void {
    this.#scripts += 1;
    const callbackId = `${this.#scripts}-cb`;
    if (callback) this.#callbacks.set(callbackId, callback);
    this.#shell.messages.send(this.#channel('executeScript'), { callbackId, command });
  }

  close(): void {
    this.#shell.messages.send(this.#channel('close'));
  }

  addOnExitListener(listener: (event: unknown) => void): void {
    this.#listen('onExit', (detail) => listener({ detail }));
  }

  addOnLoadStopListener(listener: (url?: string) => void): void {
    this.#listen('loadStop', (message) => listener(urlOf(message)));
  }

  addOnLoadErrorListener(listener: (url?: string) => void): void {
    this.#listen('loadError', (message) => listener(urlOf(message)));
  }

  addOnLoadStartListener(listener: (url?: string) => void): void {
    this.#listen('loadStart', (message) => listener(urlOf(message)));
  }

  #listen(event: DesktopBrowserEvent, listener: (message: unknown) => void): void {
    this.#shell.messages.on(this.#channel(event), listener);
  }

  #channel(event: DesktopBrowserEvent): string {
    const { mainChannel, browserEvents } = this.#shell;
    return [mainChannel, this.#modalId, browserEvents[event]].join(':');
  }
}

const urlOf = (message: unknown): string | undefined => (message as { url?: string } | undefined)?.url;

function parse(result: unknown): unknown {
  try {
    return JSON.parse(result as string);
  } catch {
    return result;
  }
}
