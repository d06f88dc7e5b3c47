import { environment, mode } from '~/environment';
import { lookUp } from '~/lib/ownKey';
import { get } from '~/lib/path';
import { isSameHost } from '~/lib/url';
import { takePhoto } from './camera';
import { isDevelopmentBrowser } from './device';
import { open, specificOpen } from './links';
import { randomUUID } from './random';
import { webBridge } from './webBridge';
import { createWebView } from './webView';

export type IdentityCallbacks = {
  /** The page hands over the text that shows whose the address is, once it is signed. */
  readonly transaction?: (text: string) => void;
  /** Whoever closed it. A browser does not tell. */
  readonly closed?: () => void;
};

/** Milliseconds between two looks at what the page wants. */
const POLL_INTERVAL = 500;

/** What the page may ask for, each with a value of its own. */
const WISHES = [
  'close_session',
  'camera_call',
  'specific_app_call',
  'tier1_next_step',
  'tier2',
  'link',
] as const;
type Wishes = { readonly [Name in (typeof WISHES)[number]]?: unknown };

/** In a plain browser, while developing, this stands for the text that the page would hand over. */
const PLACEHOLDER = '0x5aeda56215b167893e80b4fe645ba6d5bab767de';

/** Opens the page of the identity service, which is told on what it runs. */
export const webView = createWebView<IdentityCallbacks>(openWebsite);

/**
 * Shows the page of the identity service and does what it asks for. The page cannot call the application: it writes its
 * wishes into a store of its own, which is read there again and again, and emptied once they are met. Gives what takes the
 * page away.
 */
export function openWebsite(
  url: string,
  { transaction, closed }: IdentityCallbacks,
  scripts: readonly string[] = [],
): () => void {
  if (isDevelopmentBrowser()) {
    openInBrowser(url, transaction);
    return () => {};
  }
  const page = webBridge(url);
  const session = randomUUID();
  /** Runs while a page of the identity service is loaded, anew for each. */
  let timer: ReturnType<typeof setInterval> | undefined;
  /** What answers have told since the store was last emptied. */
  let known = new Map<string, unknown>();

  function stopPolling(): void {
    clearInterval(timer);
    timer = undefined;
  }

  function clear(): void {
    page.executeScript('window.KycHandler.clearStorage()');
    known = new Map();
  }

  function poll(): void {
    // An answer may come after the store was emptied, and tell once more what has been done since.
    const told = known;
    const asking = timer;
    try {
      page.executeScript(`window.KycHandler.getAllKeys('${session}')`, (answer) => {
        if (timer !== asking) return;
        const wishes = WISHES.map((name) => [name, get(answer, [`${session}-${name}`])] as const);
        const news = wishes.filter(([name, value]) => value && told.get(name) !== value);
        for (const [name, value] of news) told.set(name, value);
        meet(Object.fromEntries(news));
      });
    } catch (error) {
      console.error(error);
    }
  }

  async function handOverPhoto(direction: unknown): Promise<void> {
    try {
      const photo = await takePhoto(direction);
      // Meanwhile the user may have come to another site.
      if (photo && timer) page.executeScript(`window.KycHandler.getPicture('${photo}')`);
    } catch (error) {
      console.error(error);
    }
  }

  /** One wish at a time: what else the page wanted is forgotten with the first, except a link beside "tier2". */
  function meet(wishes: Wishes): void {
    const { close_session, camera_call, specific_app_call, tier1_next_step, tier2, link } = wishes;
    if (close_session) {
      page.close();
    } else if (camera_call) {
      clear();
      handOverPhoto(camera_call);
    } else if (specific_app_call) {
      clear();
      openApplication(String(specific_app_call));
    } else if (tier1_next_step) {
      clear();
      if (tier1_next_step !== 'stop' && tier1_next_step !== 'tier3') transaction?.(String(tier1_next_step));
    } else {
      if (tier2) clear();
      if (link) {
        clear();
        open(String(link));
      }
    }
  }

  page.addOnLoadStartListener(stopPolling);
  page.addOnLoadStopListener((loadedUrl = '') => {
    stopPolling();
    // Another site could have photos taken, open applications, and choose what the user signs.
    if (!isSameHost(url, loadedUrl)) return;
    clear();
    page.executeScript(`window.KycHandler.setSessionId('${session}')`);
    timer = setInterval(poll, POLL_INTERVAL);
  });
  page.addOnLoadErrorListener(() => {
    page.close();
    stopPolling();
  });
  page.addOnExitListener(() => {
    closed?.();
    stopPolling();
  });
  page.addOnLoadStopListener(() => {
    for (const script of scripts) page.executeScript(script);
  });
  return () => page.close();
}

/** A released application has nothing to read the page with; while developing, the page's answer is made up. */
function openInBrowser(url: string, transaction: IdentityCallbacks['transaction']): void {
  if (mode === 'production') {
    open(url);
    return;
  }
  console.log('Should open browser at', url);
  transaction?.(PLACEHOLDER);
}

function openApplication(url: string): void {
  const { ios = '', android = '' } = lookUp(environment.appIDs, schemeOf(url)) ?? {};
  specificOpen({ url, iosAppId: ios, androidPackageName: android }).catch(console.error);
}

function schemeOf(url: string): string | undefined {
  try {
    return new URL(url).protocol;
  } catch (error) {
    console.error(error);
    return undefined;
  }
}
