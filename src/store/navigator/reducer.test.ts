/*
 * Feeds hand-made page stacks and navigator actions to the reducer and compares the stack that
 * comes out. The stack cases are rows of one table and need no store, since the reducer is called
 * as a plain function and each row brings its own stack. The other tests look at the actions:
 * which page an asset leads to, and what the types of `pushPage` refuse.
 */
import { expect, test, vi } from 'vitest';
import { createAsset } from '~/lib/asset';
import {
  leaveUnlock,
  popPage,
  pushAssetInfoPage,
  pushPage,
  replacePage,
  resetPage,
  resetPageStack,
  updateCurrentPage,
} from './actions';
import type { Page } from './pageProps';
import reduce from './reducer';

const wallet: Page = { name: 'YOUR_ASSETS' };
const unlock: Page = { name: 'UNLOCK_WALLET' };
/**
 * `goBack` makes the difference: with this page on top, the reducer applies an action to the pages
 * below and then puts it back. Without the prop, as in `unlock`, the page is popped like others
 * unless it is alone.
 */
const lock: Page = { name: 'UNLOCK_WALLET', props: { goBack: true } };
const card: Page = { name: 'CARD' };
const contacts: Page = { name: 'CONTACTS' };

const stackAfter = (pageStack: readonly Page[], action: Parameters<typeof reduce>[1]) =>
  reduce({ pageStack }, action).pageStack;

// A row holds a title, the stack before, the action and the stack after. In the first locked row
// the rule gets [wallet, card], answers [wallet, contacts], and the lock goes back on top.
// `leaveUnlock` skips that detour; a second one finds no unlock page on top and changes nothing.
test.each<[string, readonly Page[], Parameters<typeof reduce>[1], readonly Page[]]>([
  ['the only unlock page stays', [unlock], popPage(), [unlock]],
  ['another only page goes', [wallet], popPage(), []],
  ['an unlock page over others goes', [contacts, unlock], popPage(), [contacts]],
  ['nothing to pop', [], popPage(), []],
  ['a replacement for nothing', [], replacePage(card), [card]],
  ['a replacement', [wallet, contacts], replacePage(card), [wallet, card]],
  [
    'new props over old ones',
    [wallet, { name: 'EXCHANGE_MAIN', props: { active: 0, tradingWalletScrollTop: 5 } }],
    updateCurrentPage({ active: 1 }),
    [wallet, { name: 'EXCHANGE_MAIN', props: { active: 1, tradingWalletScrollTop: 5 } }],
  ],
  ['nothing to update', [], updateCurrentPage({ active: 1 }), []],

  [
    'locked: a payment that ends',
    [wallet, card, lock],
    resetPageStack([wallet, contacts]),
    [wallet, contacts, lock],
  ],
  [
    'locked: an error page',
    [wallet, lock],
    resetPage({ name: 'GENERIC_ERROR' }),
    [{ name: 'GENERIC_ERROR' }, lock],
  ],
  ['locked: a page that opens', [wallet, lock], pushPage(card), [wallet, card, lock]],
  ['locked: a page that goes', [wallet, card, lock], popPage(), [wallet, lock]],
  ['locked: the last page that goes', [wallet, lock], popPage(), [lock]],
  [
    'locked: a memo of the page below',
    [wallet, lock],
    updateCurrentPage({ active: 1 }),
    [{ ...wallet, props: { active: 1 } }, lock],
  ],
  ['unlocked', [wallet, card, lock], leaveUnlock(), [wallet, card]],
  ['unlocked twice', [wallet, card], leaveUnlock(), [wallet, card]],
  ['unlocked over nothing', [lock], leaveUnlock(), [wallet]],
  ['unlocked to a page of its own', [card, lock], leaveUnlock([{ name: 'TERMS' }]), [{ name: 'TERMS' }]],
])('%s', (_, stack, action, expected) => expect(stackAfter(stack, action)).toEqual(expected));

test('what is known of an asset opens by how far it is vouched for', () => {
  const dispatch = vi.fn();
  const token = createAsset({
    blockchain: 'ethereum',
    address: '0xa__b',
    isToken: true,
    userCertified: true,
  });
  expect(pushAssetInfoPage(token, dispatch).payload.page).toMatchObject({
    name: 'EDITABLE_TOKENS_DETAILS',
    props: { address: '0xa__b', blockchain: 'ethereum' },
  });
  // `userCertified` is still true in this copy, so `verified` outweighs it.
  const { page } = pushAssetInfoPage({ ...token, verified: true }, dispatch).payload;
  // Narrows the union of pages, without which `props.url` would not compile, and names the page
  // that came instead.
  if (page.name !== 'AJAX_WEB_PAGE') throw new Error(page.name);
  expect(page.props.url).toMatch(/\/ethereum-0xa__b$/);

  page.props.onError!();
  // `flat` joins the arguments of the calls in order: the web page has to go before ASSET_INFO
  // comes, or it would stay below.
  expect(dispatch.mock.calls.flat()).toEqual([
    popPage(),
    pushPage({ name: 'ASSET_INFO', props: { asset: { ...token, verified: true } } }),
  ]);
});

// The compiler does the checking: an expected error that does not occur is an error itself. A run
// that strips the types proves nothing here.
test('a page without what it needs does not compile', () => {
  // @ts-expect-error no props
  pushPage({ name: 'ASSET_DETAILS' });
  // @ts-expect-error no such blockchain
  pushPage({ name: 'ASSET_DETAILS', props: { address: '0xa', blockchain: 'ethereum2' } });
  // @ts-expect-error no such prop
  pushPage({ name: 'CARD', props: { level: 1 } });
});
