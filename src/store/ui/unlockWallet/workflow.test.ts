/*
 * Runs the unlock workflow on a test store and reads the page stack after a first unlock and again
 * after a second one. Each row gives the starting stack, the `goBack` flag, the stored terms flag
 * and the expected page names.
 */
import { expect, test, vi } from 'vitest';
import { inBrowser } from '../../../../sandbox/devices/inNode';
import { PASSWORD, startStore } from '../../forTests';
import { leaveUnlock, pushPage } from '../../navigator/actions';
import type { Page } from '../../navigator/pageProps';
import { STOP_LOADER } from '../../notifications/actions';
import { unlockWallet } from './actions';
import unlockWalletWorkflow from './workflow';

test.each<[string, Page[], boolean, string, string[]]>([
  ['the unlock leads to the wallet', [{ name: 'UNLOCK_WALLET' }], false, 'false', ['YOUR_ASSETS']],
  ['new terms come first', [{ name: 'UNLOCK_WALLET' }], false, 'true', ['TERMS']],
  [
    'a lock goes, and leaves what it covered',
    [{ name: 'CONTACTS' }, { name: 'UNLOCK_WALLET', props: { goBack: true } }],
    true,
    'true',
    ['CONTACTS'],
  ],
])('%s, and a second unlock takes nobody away', async (_, stack, goBack, updated, expected) => {
  inBrowser();
  localStorage.setItem('tos-updated', updated);
  const { open, dispatch, types, getState } = startStore(unlockWalletWorkflow);
  await open();
  dispatch(leaveUnlock(stack));
  // Each unlock stops its loader in a `finally`, after any change of pages, so the number of stops
  // tells when the stack can be read.
  const expectPages = async (unlocks: number, ...names: string[]) => {
    const ends = () => types().filter((type) => type === STOP_LOADER);
    await vi.waitFor(() => expect(ends()).toHaveLength(unlocks));
    expect(getState().navigator.pageStack.map(({ name }) => name)).toEqual(names);
  };
  dispatch(unlockWallet(PASSWORD, goBack));
  await expectPages(1, ...expected);
  // The unlock page is gone by now, so the second success must leave CARD on top.
  dispatch(pushPage({ name: 'CARD' }));
  dispatch(unlockWallet(PASSWORD, goBack));
  await expectPages(2, ...expected, 'CARD');
});
