import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, chromium, type Locator, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';

export { order } from '../sandbox/order';

const basePort = Number(process.env.ZORVA_PORT);
export const at = (offset: number): string => `http://127.0.0.1:${basePort + offset}`;

/** The built application, and the pages beside it: `/store.html` and `/gallery.html`. */
export const APP = `${at(0)}/`;
export const PAGES = at(6);

/** A size between the phones that people have. */
const PHONE = { width: 390, height: 780 };

let browser: Browser;
let journeys = 0;

type BrowserSettings = {
  /** As a user's browser does, it opens a window only right after a press. Calls of `evaluate` count as presses. */
  readonly blocksWindows?: boolean;
};

/** Opens one browser for the journeys of a file. */
export function openBrowser({ blocksWindows = false }: BrowserSettings = {}): { newPage(): Promise<Page> } {
  beforeAll(async () => {
    browser = await chromium.launch({
      executablePath: process.env.CHROMIUM_PATH,
      ignoreDefaultArgs: blocksWindows ? ['--disable-popup-blocking'] : [],
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
      ],
    });
  });
  afterAll(() => browser?.close());

  // Pages that stay open go on moving, and slow down the ones that follow. Some journeys run side by side.
  beforeEach(() => {
    journeys += 1;
  });
  afterEach(async () => {
    journeys -= 1;
    if (journeys === 0) await Promise.all(browser.contexts().map((context) => context.close()));
  });

  return {
    /** A page of its own, with nothing stored. */
    async newPage() {
      const context = await browser.newContext({ viewport: PHONE, hasTouch: true });
      return context.newPage();
    },
  };
}

/** Everything that leaves the page: requests, log lines, and at the end what is stored, but for the secure storage. */
export function watchOutside(page: Page): () => Promise<string> {
  const texts: string[] = [];
  page.on('request', (request) => texts.push(decodeURIComponent(request.url()), request.postData() ?? ''));
  page.on('console', (message) => texts.push(message.text()));
  const readStored = () =>
    Object.entries(localStorage).flatMap(([name, text]) => (name.startsWith('phone/secure/') ? [] : [text]));
  return async () => [...texts, ...(await page.evaluate(readStored))].join('\n');
}

/** How many lines a number or a word takes, at each place of the page where it stands. */
export const countLines = (page: Page, text: string): Promise<number[]> =>
  page.evaluate((text) => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const lines: number[] = [];
    while (texts.nextNode()) {
      const start = texts.currentNode.textContent!.indexOf(text);
      if (start < 0) continue;
      const range = document.createRange();
      range.setStart(texts.currentNode, start);
      range.setEnd(texts.currentNode, start + text.length);
      lines.push(range.getClientRects().length);
    }
    return lines;
  }, text);

/** Draws a finger over the screen, from the middle of an element. */
export async function swipe(element: Locator, x: number, y = 0): Promise<void> {
  await element.scrollIntoViewIfNeeded();
  const box = (await element.boundingBox())!;
  const start = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const session = await element.page().context().newCDPSession(element.page());
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', start);
  for (const part of [0.2, 0.4, 0.6, 0.8, 1])
    await touch('touchMove', { x: start.x + part * x, y: start.y + part * y });
  // A finger that leaves while it moves lets the page glide on, away from under the next press.
  await sleep(100);
  await touch('touchEnd');
}
