/*
 * Takes a user through the identity check and back into the wallet, on a phone, in a desktop shell
 * and in a plain browser. Inside a device the service's page is shown in a frame, and a press
 * there may ask the wallet to open a link, take a photo, prove the address or close. In a browser
 * it has its own window, and the wallet has to ask for the result. The tests set the service's
 * verdict in the sandbox by address, then look at the tier, the page stack and the links that left
 * the application.
 */
import type { FrameLocator, Page } from 'playwright-core';
import { afterEach, expect, test } from 'vitest';
import { ETHEREUM } from '~/lib/asset';
import { openKyc, updateKycStatus, updateVerificationData, verifyAddress } from '~/store/kyc/actions';
import { getTier, getVerificationData } from '~/store/kyc/selectors';
import { leaveUnlock } from '~/store/navigator/actions';
import { getCurrentPage, getPageStack } from '~/store/navigator/selectors';
import type { Action } from '~/store/shared/actions';
import { getAddress } from '~/store/wallets/selectors';
import type { installPhone } from '../sandbox/devices/phone';
import { openBrowser, order } from './browser';
import { surround } from './device';
import { openWallet, PASSWORD } from './wallet';

const { newPage } = openBrowser();

/**
 * This exists only in the page, so it can be used only in functions handed to evaluate.
 */
declare const controls: ReturnType<typeof installPhone>;

afterEach(() => order('DELETE', '/faults'));

/** An open wallet inside a device, and the frame in which that shows web pages. */
async function open(query: string) {
  const page = await newPage();
  await surround(page);
  const wallet = await openWallet(page, query);
  // Puts the assets page at the bottom of the stack. The tests below expect to land there again
  // when a visit ends.
  await wallet.dispatch(leaveUnlock([{ name: 'YOUR_ASSETS' }]));
  const address = getAddress(ETHEREUM)(await wallet.getState())!;
  return {
    ...wallet,
    address,
    frame: page.frameLocator('iframe'),
    // Changes what the service answers for this address. The wallet does not know of it until it
    // asks.
    decide: (state: unknown) => order('PUT', `/identity/${address}`, state),
    /** What becomes of a request. */
    ask: (action: Action) =>
      page.evaluate(
        async (action) =>
          Promise.resolve(store.dispatch(action)).then(
            () => 'done',
            (error) => error?.message ?? error,
          ),
        action,
      ),
  };
}

/**
 * A name given as text also matches a part of the label, regardless of case, so Show that finds
 * the longer button as well.
 */
const press = (frame: FrameLocator, name: string) => frame.getByRole('button', { name }).click();

/** What left the application: a phone notes it, around a shell it opens a window. */
async function watchLinks(page: Page): Promise<() => Promise<unknown[]>> {
  const windows: Page[] = [];
  // Answered here, so that the help page needs no network.
  await page.context().route('https://help.example/**', (route) => route.fulfill({ body: 'Help' }));
  page.context().on('page', (opened) => windows.push(opened));
  // Reads both sources anew at each call, windows first and then the phone's links. Windows opened
  // before the watch began are not among them.
  return async () => {
    const asked = await page.evaluate(() => controls.asked);
    return [
      ...windows.map((opened) => opened.url()),
      ...asked.flatMap(([name, url]) => (name === 'links.open' ? [url] : [])),
    ];
  };
}

test.each(['phone', 'desktop'])('a user is verified on the page inside a %s', async (device) => {
  const { page, dispatch, frame, ask, expectSoon, getState } = await open(`?device=${device}`);
  const links = await watchLinks(page);
  // As a double tap does.
  await dispatch(openKyc(), openKyc());
  // Locators are strict: had the two requests opened two frames, this press would fail.
  await press(frame, 'Ask for help');
  await expect.poll(links).toEqual(['https://help.example/identity']);
  if (device === 'phone') {
    await press(frame, 'Add a second factor');
    // The help link from before is still the first entry, as nothing clears the list.
    await expect.poll(links).toEqual([expect.anything(), expect.stringContaining('otpauth://totp/')]);
    await press(frame, 'Take a photo of your passport');
    await frame.getByAltText('What you showed').waitFor();
  }

  await press(frame, 'Show that the address is yours');
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(getCurrentPage(await getState())).toEqual({ name: 'YOUR_ASSETS', props: { showUnlockSheet: true } });
  // A refused request comes back from ask as its message instead of an exception. The wrong
  // password must not use up the request, since the right one is tried on it next.
  expect(await ask(verifyAddress('wrong'))).toBe('Invalid Password');
  expect(await ask(verifyAddress(PASSWORD))).toBe('done');

  await dispatch(openKyc());
  await frame.getByLabel('The service decides').selectOption('tier_2');
  await press(frame, 'Close');
  // No status update is dispatched here, so the wallet has to find out the new tier by itself.
  await expectSoon(getTier, 2);
});

test('a visit may last longer than the wallet stays open: what it leads to waits below the lock', async () => {
  const { page, dispatch, frame, getState, leaveFor } = await open('?device=phone');
  await dispatch(openKyc());
  await leaveFor(91);
  await press(frame, 'Show that the address is yours');
  await page.locator('iframe').waitFor({ state: 'detached' });
  // The last entry is the page on top. The lock covers the assets, whose sheet is already asked
  // for and is met once the user has unlocked. The lengths must agree too, so no third page may be
  // there.
  expect(getPageStack(await getState())).toMatchObject([
    { name: 'YOUR_ASSETS', props: { showUnlockSheet: true } },
    { name: 'UNLOCK_WALLET' },
  ]);
});

test('a browser shows the page in a window of its own, and asks what came of it whenever the user is back', async () => {
  const { page, address, getState, decide, expectSoon } = await open('');
  await page.locator('[data-hook="dialog-safe-button"]').click();
  // The wait starts before the click, or the window could open unnoticed.
  const windowOpens = page.waitForEvent('popup');
  await page.getByText('Verify your identity').first().dblclick();
  await (await windowOpens).getByText(address).waitFor();
  // The wallet and one window, although the click was a double one.
  expect(page.context().pages()).toHaveLength(2);
  expect(getVerificationData(await getState())).toBe('');
  // Here no window ever loses the focus by itself.
  await decide('tier_1');
  // Either event has to be enough alone: focus brings the first tier, and the change of visibility
  // below brings the second.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await expectSoon(getTier, 1);
  await decide('tier_2');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expectSoon(getTier, 2);
});

test('another site in place of the identity service is not heard', async () => {
  const { page, dispatch, frame } = await open('?device=phone');
  const links = await watchLinks(page);
  await dispatch(openKyc());
  await press(frame, 'Go to another site');
  const otherSite = frame.getByText('on localhost');
  await otherSite.waitFor();
  // The other site has buttons of the same names. If Close or Show that were obeyed, the frame
  // would be gone and the way back below would fail.
  for (const wish of ['Ask for help', 'Take a photo of yourself', 'Show that', 'Close'])
    await press(frame, wish);
  // Leaves time for a late reaction, as the next line looks only once.
  await page.clock.runFor(3000);
  expect(await page.evaluate(() => controls.asked.map(([name]) => name))).not.toContain('camera.getPicture');

  await frame.locator(':root').evaluate(() => history.back());
  await otherSite.waitFor({ state: 'detached' });
  await press(frame, 'Ask for help');
  // Exactly one link: a wish for help heard from the other site would have left a second.
  await expect.poll(links).toEqual(['https://help.example/identity']);
});

test('while the e-mail is not confirmed, it can be sent again', async () => {
  const { page, dispatch, ask, decide } = await open('?device=phone');
  await decide('pending_email_verification');
  // Without this the wallet would not know that the e-mail is pending, and would open the page
  // instead of offering to send again.
  await ask(updateKycStatus());
  const resend = async () => {
    await dispatch(openKyc());
    await page.getByRole('button', { name: 'RESEND CONFIRMATION EMAIL' }).click();
  };
  await resend();
  await page.getByText('Email successfully sent').waitFor();
  // The request itself succeeds with 200, so the failure can be told only from the status in the
  // body.
  await order('POST', '/faults', {
    kind: 'fail',
    status: 200,
    body: { status: 'late' },
    path: '/api/ico/kyc/email',
  });
  await resend();
  await page.getByText("We've had some issues, try again later").waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});

test('what goes wrong leaves the user in the wallet, with the status that was known', async () => {
  const { page, dispatch, ask, decide, getState, expectSoon } = await open('?device=phone');
  await decide('tier_1');
  await ask(updateKycStatus());
  // Once an error, and once a success whose body is not the expected data. Both must reject and
  // leave tier 1 as it was.
  for (const fault of [{ status: 500 }, { status: 200, body: '<html>' }]) {
    await order('POST', '/faults', { kind: 'fail', ...fault, path: '/api/ico/kyc/status' });
    expect(await ask(updateKycStatus())).not.toBe('done');
    await order('DELETE', '/faults');
  }
  expect(getTier(await getState())).toBe(1);

  await dispatch(updateVerificationData('a text that nobody made for me'));
  expect(await ask(verifyAddress(PASSWORD))).toBe('The address did not sign this text');
  // This text is exactly 32 bytes, the size of the hashes that orders are signed by. It is refused
  // although the password is right.
  await dispatch(updateVerificationData('a text as long as a hash: 32 b.!'));
  expect(await ask(verifyAddress(PASSWORD))).toBe('This text could be an order.');

  // If the device refuses to show the page, the status is still asked for and tier 2 arrives. If
  // it has no such browser at all, the user is told. Neither leaves a frame behind.
  for (const outcome of ['refuse', 'missing'] as const) {
    await decide(outcome === 'refuse' ? 'tier_2' : 'tier_3');
    await page.evaluate((outcome) => {
      controls.outcomes.inAppBrowser = outcome;
    }, outcome);
    await dispatch(openKyc());
    if (outcome === 'refuse') await expectSoon(getTier, 2);
    else await page.getByText('Something went wrong').waitFor();
    expect(await page.locator('iframe').count()).toBe(0);
  }
  expect(getCurrentPage(await getState())?.name).toBe('YOUR_ASSETS');
});
