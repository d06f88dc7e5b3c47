import { desktop, phone } from './bridge';
import { now } from './clock';
import { isAndroid, isIOS } from './device';

/** They run or read something inside the application instead of leaving it. */
const REFUSED_SCHEMES = ['javascript:', 'data:', 'file:', 'vbscript:', 'blob:'];

/**
 * Opens an address outside the application: in the system's browser, or in whatever opens its scheme. The features are
 * those of a browser's window, as "location=yes".
 */
export function open(url: string, ...features: readonly string[]): void {
  const links = phone()?.links;
  if (!mayLeave(url)) console.warn('Refused to open', url);
  else if (links) links.open(url, '_system', ...features);
  else openOnce(url, [...features, 'noopener'].join());
}

/** Milliseconds in which the second press of a double click comes, also when the first one keeps the page busy. */
const DOUBLE_CLICK = 1000;
let lastOpened = { url: '', at: 0 };

/** Unlike a page of the application, a window does not cover what opens it: a double click would open two. */
function openOnce(url: string, features: string): void {
  const isRepeated = url === lastOpened.url && now() - lastOpened.at < DOUBLE_CLICK;
  lastOpened = { url, at: now() };
  if (!isRepeated) window.open(url, '_system', features);
}

export type EarlyWindow = {
  /** Tells whether it leads there: the browser may have held the window back, or the user may have closed it. */
  leadTo(url: string): boolean;
  /** Takes the window away again, unless it leads somewhere by now. */
  discard(): void;
};

/**
 * Opens a window for an address that somebody has yet to tell. A browser opens one only within seconds of a press, and
 * would hold back what follows a slow answer. Until then the window says what it waits for. Phones and the desktop open
 * the address itself, whenever it comes.
 *
 * @example
 * const early = openEarly('Your report is being prepared');
 * fetchAddress().then(early.leadTo).finally(early.discard);
 */
export function openEarly(notice: string, ...features: readonly string[]): EarlyWindow {
  const isBrowser = !phone() && !desktop();
  let empty = isBrowser ? window.open('', '_blank', features.join()) : null;
  if (empty) {
    // What it leads to cannot reach back.
    empty.opener = null;
    writeNotice(empty.document, notice);
  }
  return {
    leadTo(url) {
      if (!isBrowser) open(url, ...features);
      else if (!empty || empty.closed || !mayLeave(url)) return false;
      else empty.location.replace(url);
      empty = null;
      return true;
    },
    discard() {
      empty?.close();
    },
  };
}

/** None of our styles reach that window. */
function writeNotice(page: Document, notice: string): void {
  const viewport = page.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1';
  page.head.append(viewport);
  page.title = 'Zorva';
  const [name, text] = [page.createElement('h1'), page.createElement('p')];
  name.textContent = page.title;
  text.textContent = notice;
  page.body.style.cssText =
    'margin: 30vh 16px 0; color: #234858; font-family: sans-serif; text-align: center';
  page.body.append(name, text);
}

export type SpecificLink = {
  readonly url: string;
  readonly iosAppId: string;
  readonly androidPackageName: string;
};

/** Opens a link that belongs to another application, or that application's store page when it is not installed. */
export async function specificOpen({ url, iosAppId, androidPackageName }: SpecificLink): Promise<void> {
  if (isAndroid()) {
    const installed = !androidPackageName || (await canOpen(androidPackageName));
    open(installed ? url : `market://details?id=${androidPackageName}`);
  } else if (isIOS()) {
    const installed = !iosAppId || (await canOpen(`${url.split('://')[0]}://`));
    open(installed ? url : `itms-apps://apps.apple.com/us/app/id${iosAppId}?mt=8`);
  }
}

/** When the device cannot tell, the link itself is worth a try. */
async function canOpen(packageOrScheme: string): Promise<boolean> {
  try {
    return (await phone()?.links?.canOpen(packageOrScheme)) ?? true;
  } catch {
    return true;
  }
}

function mayLeave(url: string): boolean {
  try {
    return !REFUSED_SCHEMES.includes(new URL(url, globalThis.location?.href).protocol);
  } catch {
    return false;
  }
}
