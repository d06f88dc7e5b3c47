/*
 * Opens pages through webBridge on simulated phones and desktop shells, turning each listener into
 * a promise that settles on its first event. The remaining tests check the texts built for such
 * pages: the decorated address and the recording script.
 */
import { expect, test, vi } from 'vitest';
import { onDesktop, onPhone } from '../../sandbox/devices/inNode';
import { webBridge } from './webBridge';
import { decorateUrl, recordingScript } from './webView';

test.each([
  ['phone', onPhone],
  ['desktop', onDesktop],
])('a web page over the application on a %s', async (_, device) => {
  await device();
  const page = webBridge('https://identity.example/start');
  // The listener methods reach private fields through this, so they have to be bound before
  // Promise calls them.
  expect(await new Promise(page.addOnLoadStopListener.bind(page))).toBe('https://identity.example/start');

  const run = (script: string) => new Promise((resolve) => page.executeScript(script, resolve));
  // The second script yields the bare text abc, which is not JSON and therefore comes back as it
  // is.
  const results = await Promise.all(['JSON.stringify({ a: 1 })', '"abc"', 'location.href'].map(run));
  expect(results).toEqual([{ a: 1 }, 'abc', 'https://identity.example/start']);

  // Listens before closing, or the exit could pass unheard.
  const exit = new Promise(page.addOnExitListener.bind(page));
  page.close();
  await exit;
});

test.each([
  ['phone', () => onPhone({ outcomes: { inAppBrowser: 'refuse' } })],
  ['desktop', () => onDesktop({ pages: 'refuse' })],
])('a page that does not load on a %s', async (_, device) => {
  await device();
  const page = webBridge('https://identity.example/');
  await new Promise(page.addOnLoadErrorListener.bind(page));
});

test('the page is told on what it runs', async () => {
  await onPhone({ platform: 'iOS' });
  expect(decorateUrl('https://a.example/', 'kr')).toMatch(
    /^https:\/\/a\.example\/\?os=ios&v=[\d.]+&lang=kr$/,
  );
  expect(decorateUrl('https://a.example/?b=1', 'en')).toContain('/?b=1&os=ios&v=');
});

test('an installation id stays a text inside the recording script', () => {
  // The quote would end the string, the tag the element, and U+2028 a line in older engines.
  const id = `"+alert(1)+"</script>\u2028'`;
  vi.stubGlobal('document', {
    scripts: [{ text: 'other' }, { text: 'load("https://recorder.example/r.js");' }],
  });
  const script = recordingScript(id);
  expect(script).not.toMatch(/<|\u2028/);
  const identify = vi.fn();
  // Has to stand before the script runs, which would otherwise look again only after 500 ms.
  vi.stubGlobal('window', { recorder: { identify } });
  new Function('load', script)(() => {});
  expect(identify).toHaveBeenCalledWith(id);
});
