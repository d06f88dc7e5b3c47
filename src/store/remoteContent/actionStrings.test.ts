/*
 * Checks what each kind of action string leads to: an action sent to the store, an address opened
 * outside, or nothing at all. Handlers are made with a `dispatch` that only records, and the
 * native opener is replaced by a mock, so both ways out can be inspected. The two records are
 * shared by the tests and emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openUrlWithKyc } from '../kyc/actions';
import { popPage, type pushPage, resetPage } from '../navigator/actions';
import type { Action } from '../shared/actions';
import { createDialog, makeActionHandler } from './actionStrings';

/**
 * Vitest moves vi.mock above the imports, so the mock that its factory returns has to be hoisted
 * as well.
 */
const opened = vi.hoisted(() => vi.fn());
vi.mock('~/native/links', () => ({ open: opened }));

const context = { language: 'en', personalWalletAddress: '0xA', kycUrl: 'https://kyc.example/start' };
const actionProps = { title: 'News', active: 1 };
const dispatched: Action[] = [];
const dispatch = (action: Action) => dispatched.push(action);

beforeEach(() => {
  dispatched.length = 0;
  opened.mockReset();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

const frame = (name: string, url: string) => ({
  payload: { page: { name, props: { url, title: 'News' } } },
});

test.each<[string, object | undefined]>([
  [
    'inapp:https://a.example/<eth_address>?b=<eth_address>',
    frame('IN_APP_WEB_PAGE', 'https://a.example/0xA?b=0xA&lang=en'),
  ],
  ['inapp-proxy:http://a.example/?lang=it', frame('AJAX_WEB_PAGE', 'http://a.example/?lang=it')],
  ['inapp:https://a.example/?slang=1', frame('IN_APP_WEB_PAGE', 'https://a.example/?slang=1&lang=en')],
  ['page:eXchange', resetPage({ name: 'EXCHANGE' })],
  ['page:your_assets', { payload: { page: { name: 'your_assets' } } }],
  ['customAction:goToKyc', openUrlWithKyc(context.kycUrl)],
  ['customAction:goToKyc:now', openUrlWithKyc(context.kycUrl)],
  ['customAction:goToKyc:https://kyc.example', openUrlWithKyc('https://kyc.example?lang=en')],

  ['customAction:goToKyc:javascript:alert(1)', undefined],
  ['customAction:goToKyc:https://kyc.example@b.example/', undefined],
  ['customAction:goToKyc:https:///b.example/', undefined],
  ['customAction:constructor', undefined],
  ['inapp:javascript:alert("http")', undefined],
  ['inapp:<eth_address>', undefined],
  ['inapp-proxy:data:text/html,http', undefined],
  ['page:CREATE_WALLET', undefined],
  ['page:', undefined],
  ['modal', undefined],
])('%s', (action, expected) => {
  makeActionHandler(action, actionProps, context, { dispatch })();
  // Arrays have to agree in length even under toMatchObject, so an empty one proves that nothing
  // was dispatched. Members left out of an expected action, such as `onClose`, are not compared.
  expect(dispatched).toMatchObject(expected ? [expected] : []);
  expect(opened).not.toHaveBeenCalled();
});

test('a plain address leaves the application as it is written, but for the language', () => {
  // The whole text is opened here, not the part after the first colon: the placeholder stays
  // unreplaced and the later ":1" survives.
  makeActionHandler('https://a.example/<eth_address>:1', {}, context, { dispatch })();
  expect(opened.mock.calls).toEqual([['https://a.example/<eth_address>:1?lang=en']]);
  expect(dispatched).toEqual([]);
});

test('without an address the identity verification has nowhere to go', () => {
  makeActionHandler('customAction:goToKyc', {}, { ...context, kycUrl: '' }, { dispatch })();
  expect(dispatched).toEqual([]);
});

test("a remote dialog's buttons do what they say, and its pages can be left", () => {
  const remote = {
    title: 'News',
    primaryButton: { text: 'Read', action: 'inapp:https://a.example/', actionProps: { title: 'All' } },
    safeButton: { text: 'Close' },
  };
  const { title, primaryButton, safeButton } = createDialog(context, remote, { dispatch });
  expect([title, primaryButton?.text, safeButton]).toEqual(['News', 'Read', { text: 'Close' }]);

  (primaryButton!.action as () => void)();
  const { page } = (dispatched[0] as ReturnType<typeof pushPage>).payload;
  // The page takes its title from the button's own actionProps, not from the dialog, which is
  // called "News".
  expect(page).toMatchObject({ name: 'IN_APP_WEB_PAGE', props: { title: 'All', skeleton: 'text' } });
  (page.props as { onClose(): void }).onClose();
  expect(dispatched[1]).toEqual(popPage());
});
