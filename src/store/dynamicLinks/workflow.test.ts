/*
 * Follows links from a simulated phone through the real workflow, and checks the page stack,
 * dialogs, loader and dispatched actions of the store. Each test gets its own store from `start`
 * and pauses the wallet at its end. A link that leads nowhere gives no sign, so `follow` opens a
 * second, known link to find out when the first is done.
 */
import { order } from '../../../sandbox/forTests';

// The sandbox stands before the application is loaded.

import { beforeEach, expect, test, vi } from 'vitest';
import { hostedBackend } from '~/api/hosted';
import { ETHEREUM, qirTokenAsset } from '~/lib/asset';
import { wait } from '~/native/clock';
import { onPhone } from '../../../sandbox/devices/inNode';
import { appReady, rehydrate } from '../core/actions';
import { PASSWORD, startStore } from '../forTests';
import { openKyc } from '../kyc/actions';
import { leaveUnlock, popPage, pushPage, resetPageStack } from '../navigator/actions';
import type { Page } from '../navigator/pageProps';
import { getCurrentPage } from '../navigator/selectors';
import { closeDialog, showDialog, startLoader, stopLoader } from '../notifications/actions';
import { getDialog, getLoader } from '../notifications/selectors';
import type { Action } from '../shared/actions';
import { startLoading, stopLoading } from '../ui/actions';
import { clearVault, restoreVault } from '../vault/actions';
import { initWallet, pauseWallet, resetWallet } from '../wallets/actions';
import { getAddress, getInternalIdentity } from '../wallets/selectors';
import workflow from './workflow';

const MNEMONIC = 'test test test test test test test test test test test junk';

// Expected failures stay out of the output, and a test can still check what was passed to
// console.error.
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

async function start() {
  const phone = await onPhone();
  const store = startStore(workflow);
  // The workflow listens for links only after this action. Without it none of the links below
  // would be followed.
  store.dispatch(appReady({ current: '2.9.1', previous: '2.9.1' }));
  const openLink = (location: string) =>
    phone.openLink({ deepLink: `https://www.zorva.example/${location}` });
  return {
    ...store,
    openLink,
    /** Settles when a further link is followed: what is opened while one is busy leads nowhere. */
    async follow(location: string): Promise<void> {
      // Emptied in place, because the store goes on writing to this same array. Otherwise the
      // openKyc of an earlier call would end the wait below at once.
      store.dispatched.length = 0;
      openLink(location);
      await vi.waitFor(() => {
        // Opened again on each try, since a link that arrives while another is busy is dropped.
        // The first one that gets through dispatches openKyc, which shows that the link before it
        // has ended.
        openLink('verify');
        expect(store.dispatched).toContainEqual(openKyc());
      });
    },
    pageNames: () => store.getState().navigator.pageStack.map(({ name }) => name),
  };
}

test('with the wallet open, a link leads where it says, or nowhere', async () => {
  const hash = '0xab';
  const token = qirTokenAsset.address;
  const { dispatch, getState, open, follow, pageNames, read } = await start();
  await open();
  const toRecord = (hash: string, from: unknown) => ({ transaction: { hash, from }, status: 'stable' });
  // Three hashes cover the ways through `findTransaction`: 0xab comes from the user's own address
  // and has a token transfer, 0xef is recorded but comes from the token's address, and 0xcd is not
  // recorded at all.
  const known = {
    ...getState(),
    history: {
      byId: { [hash]: toRecord(hash, read(getAddress(ETHEREUM))), '0xef': toRecord('0xef', token) },
    },
    historyTokens: { byId: {}, byToken: {}, byTransaction: { [hash]: ['transfer'] } },
  };
  dispatch(rehydrate(known, '2.9.1'));
  await dispatch(initWallet());
  const details = ['YOUR_ASSETS', 'ASSET_DETAILS', 'TRANSACTION_DETAILS'];
  // Maps what follows the address to the pages expected, where undefined means that CONTACTS
  // stays. In a path, drafts/2/unpublished is split and only `drafts` is taken as the id; in a
  // query it arrives whole and is refused for its slashes. The last entry doubles the address:
  // just the first copy is removed, so the intent becomes `https:`, which has no handler.
  for (const [location, expected] of Object.entries({
    'deeplink/card': ['YOUR_ASSETS', 'CARD'],
    'referral/summer?deeplink=card': ['YOUR_ASSETS', 'CARD'],
    'verification/sign%20this?': ['YOUR_ASSETS'],
    'blockchains/ethereum': ['YOUR_ASSETS'],
    'blockchains/ethereum/a/0x0': ['YOUR_ASSETS'],
    'blockchains/ethereum/a/ether/b/0xcd': ['YOUR_ASSETS', 'ASSET_DETAILS'],
    // It moved nothing, and the wallet has not sent it.
    'blockchains/ethereum/a/ether/b/0xef': ['YOUR_ASSETS', 'ASSET_DETAILS'],
    'blockchains/ethereum/a/ETHER/b/0xAB': details,
    [`blockchains/ethereum/a/${token.toUpperCase()}/b/${hash}`]: details,

    'deeplink/hostile-words': undefined,
    'deeplink/drafts/2/unpublished': undefined,
    'referral/summer?deeplink=drafts/2/unpublished': undefined,
    'DeepLink/card': undefined,
    'verify?x=1': undefined,
    constructor: undefined,
    'https://www.zorva.example/deeplink/card': undefined,
  })) {
    // Starts each link from a page that none of them leads to, so that a link without effect
    // cannot pass for one that repeats the result before it.
    dispatch(resetPageStack([{ name: 'CONTACTS' }]));
    await follow(location);
    // The location stands on both sides so that a failing comparison names its link.
    expect([location, pageNames()]).toEqual([location, expected ?? ['CONTACTS']]);
    expect(read(getLoader)).toBe(false);
  }
  dispatch(pauseWallet());
});

test('a dialog says what is missing, or knows the user', async () => {
  const { dispatch, open, follow, read } = await start();
  await open();
  await follow('deeplink/transfer');
  // The document asks for a tier that the user has not reached, so the verification dialog takes
  // the place of its own content.
  expect(read(getDialog)).toMatchObject({
    title: 'Identity Verification Required',
    text: expect.stringContaining('Tier 2'),
    primaryButton: { text: 'Pending Verification', disabled: true },
  });
  await follow('deeplink/news');
  const { title, primaryButton } = read(getDialog);
  expect(title).toBe('What is new');
  // Runs what a press of the button would run. The address and language that `show` put into the
  // context must turn up in the url of the page it opens.
  (primaryButton!.action as () => void)();
  const address = read(getAddress(ETHEREUM));
  expect(read(getCurrentPage)?.props).toMatchObject({
    url: `https://www.zorva.example/news?address=${address}&lang=en`,
  });
  dispatch(pauseWallet());
});

/**
 * Here leaving the lock brings CONTACTS back and never shows YOUR_ASSETS, so a handler that waits
 * for the wallet page has to recognise the unlocking itself.
 */
const LOCKED: Page[] = [{ name: 'CONTACTS' }, { name: 'UNLOCK_WALLET', props: { goBack: true } }];

// A row holds its name, the link, the pages shown while the wallet is closed, the action that
// begins the way in, and those that end it. A restore is busy through startLoading instead of the
// loader. With new terms the loader stops while TERMS still shows, so the link has to wait for the
// page after it.
test.each<[string, string, Page[], begin: Action, ...end: Action[]]>([
  [
    'a start',
    'deeplink/card',
    [{ name: 'UNLOCK_WALLET' }],
    startLoader(),
    leaveUnlock([{ name: 'YOUR_ASSETS' }]),
    stopLoader(),
  ],
  [
    'a restore',
    'deeplink/card',
    [{ name: 'RESTORE_PHRASE' }],
    startLoading(),
    pushPage({ name: 'RESTORE_COMPLETE' }),
    stopLoading(),
  ],
  [
    'new terms',
    'deeplink/card',
    [{ name: 'UNLOCK_WALLET' }],
    startLoader(),
    leaveUnlock([{ name: 'TERMS' }]),
    stopLoader(),
    pushPage({ name: 'YOUR_ASSETS' }),
  ],
  ['a lock over other pages', 'deeplink/card', LOCKED, startLoader(), leaveUnlock(), stopLoader()],
  ['a lock over other pages', 'verification/words', LOCKED, startLoader(), leaveUnlock(), stopLoader()],
])('through %s waits %s', async (_, location, locked, begin, ...end) => {
  const { dispatch, open, openLink, pageNames, read } = await start();
  await open();
  // Closes the wallet that `open` has opened, and lays the pages of the row in its place.
  dispatch(pauseWallet());
  dispatch(resetWallet());
  dispatch(leaveUnlock(locked));

  openLink(location);
  dispatch(begin);
  await dispatch(initWallet(PASSWORD));
  // The wallet is initialized by now, but the loader or the loading from `begin` still runs, so
  // the link must not have moved a page yet.
  expect(pageNames()).toEqual(locked.map(({ name }) => name));
  for (const action of end) dispatch(action);
  const expected = location === 'deeplink/card' ? ['YOUR_ASSETS', 'CARD'] : ['YOUR_ASSETS'];
  await vi.waitFor(() => expect(pageNames()).toEqual(expected));
  expect(read(getLoader)).toBe(false);
  dispatch(pauseWallet());
});

test('a link waits for what is under way, and one that fails does not uncover it', async () => {
  const { dispatch, dispatched, open, openLink, read } = await start();
  await open();
  dispatch(startLoader());
  // Makes one request for a document fail. The fetch does not wait for the loader, so the failure
  // comes while the other work is still under way.
  await order('POST', '/faults', {
    kind: 'fail',
    status: 500,
    path: '/hosted/documents/deeplinks',
    times: 1,
  });
  openLink('deeplink/card');
  const failure = ['Unable to open card deeplink', expect.any(Error)];
  await vi.waitFor(() => expect(console.error).toHaveBeenCalledWith(...failure));
  // Opened only after the failure was logged, because it would be dropped while the first link is
  // still being handled.
  openLink('verify');
  // The failed link had not started a loader of its own, so it has to leave this one running.
  expect(read(getLoader)).toBe(true);
  expect(dispatched).not.toContainEqual(openKyc());
  dispatch(stopLoader());
  await vi.waitFor(() => expect(dispatched).toContainEqual(openKyc()));
  dispatch(pauseWallet());
});

const WALLET: Page = { name: 'YOUR_ASSETS' };

// Pages are set before the loader stops, dialogs come right after it. The dialog rows depend on
// the zero delay in `waitForAppInit`: without it, the check after stopLoader would find nothing in
// the way and let the link through.
test.each<[string, Action[], Action]>([
  ['page', [resetPageStack([WALLET, { name: 'TRANSACTION_COMPLETE' }]), stopLoader()], popPage()],
  ['page of a failure', [resetPageStack([WALLET, { name: 'TRANSACTION_FAIL' }]), stopLoader()], popPage()],
  ['dialog', [stopLoader(), showDialog({ variant: 'success' })], closeDialog()],
  ['dialog of a failure', [stopLoader(), showDialog({ variant: 'danger' })], closeDialog()],
])('a link that is opened while a payment leaves waits until its %s was read', async (_, tell, leave) => {
  const { dispatch, dispatched, open, openLink } = await start();
  await open();
  dispatch(startLoader());
  openLink('verify');
  for (const action of tell) dispatch(action);
  // That something does not happen cannot be awaited, so a link that would go too early gets some
  // time to do so.
  await wait(50);
  expect(dispatched).not.toContainEqual(openKyc());
  dispatch(leave);
  await vi.waitFor(() => expect(dispatched).toContainEqual(openKyc()));
  dispatch(pauseWallet());
});

test('an invitation is reported once there is a wallet, made or restored', async () => {
  const store = await start();
  // A function, because the restore further down can change the address and identity, and each
  // comparison needs those of its moment.
  const own = () => ({ addressEth: store.read(getAddress(ETHEREUM)), uid: store.read(getInternalIdentity) });
  // Subscribes to the reports with this code until there is exactly one, then unsubscribes and
  // returns it.
  const reported = async (referralCode: string) => {
    const invitations = hostedBackend.collection('referrals').where('referralCode', '==', referralCode);
    let found: unknown[] = [];
    const stop = invitations.onSnapshot(({ docs }) => {
      found = docs.map((document) => document.data());
    });
    await vi.waitFor(() => expect(found).toHaveLength(1));
    stop();
    return found[0];
  };

  // Opened before there is a vault, so the report waits for the one that is created. The query
  // names no sender, which leaves the hash null, and `a` has no handler.
  store.openLink('referral/new?a=b');
  await store.open();
  expect(await reported('new')).toEqual({
    ...own(),
    referralCode: 'new',
    referralHash: null,
    isNewInstall: true,
    isUserReferral: false,
  });

  // Without a vault the next invitation waits again, this time for the end of a restore, which
  // makes isNewInstall false.
  store.dispatch(clearVault());
  // Query keys are compared as written: `Referral` finds no handler, while `referral` gives the
  // hash, decoded to "h 1".
  store.openLink('referraluser/friend?Referral=x&referral=h%201');
  await store.dispatch(restoreVault(PASSWORD, MNEMONIC));
  expect(await reported('friend')).toEqual({
    ...own(),
    referralCode: 'friend',
    referralHash: 'h 1',
    isNewInstall: false,
    isUserReferral: true,
  });
  store.dispatch(pauseWallet());
});
