/*
 * Sends Ether through the form and follows the payment in three places: its details, the public
 * page behind its hash, and the global history. It is looked at once before and once after a block
 * is mined.
 */
import { expect, test } from 'vitest';
import { etherAsset } from '~/lib/asset';
import { resetPageStack } from '~/store/navigator/actions';
import { openBrowser, order } from './browser';
import { openSender } from './sender';

const { newPage } = openBrowser();
const FRIEND = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

test('a payment is followed from its first minute to its blocks, and looked up in public', async () => {
  const { page, openForm, paste, type, press, confirm, completed, dispatch, getState } = await openSender(
    await newPage(),
    [etherAsset],
  );
  await openForm(etherAsset);
  await paste(FRIEND);
  await type('1.25');
  await press('proceed-button');
  await confirm();
  await completed();
  await page.getByText('Go to transaction list').click();
  await page.getByText('-1.25').click();
  const text = () => page.locator('.transaction-details').innerText();
  await expect.poll(text).toMatch(/PENDING/);
  // The `s` flag lets the dots run across the line breaks of `innerText`.
  expect(await text()).toMatch(new RegExp(`-1.25 ETH.*-\\d{4} USD.*${FRIEND}`, 's'));
  expect(await text()).not.toContain('FEE');

  await order('POST', '/mine');
  await expect
    .poll(async () => {
      // The page's clock stands under the test's control, so each attempt moves it on by a second
      // to let the page ask again.
      await page.clock.fastForward(1000);
      return text();
    })
    .toMatch(/FEE.*CONFIRMED/s);
  const [hash] = Object.keys((await getState()).history.byId).slice(-1);
  // Listening starts before the click, or the new tab could open unheard.
  const opened = page.context().waitForEvent('page');
  await page.getByText(hash!).click();
  expect(await (await opened).innerText('body')).toContain(hash);

  await dispatch(resetPageStack([{ name: 'YOUR_ASSETS' }, { name: 'GLOBAL_HISTORY' }]));
  await expect
    .poll(() => page.locator('.global-history').innerText())
    .toMatch(/Transferred.*-1.25 ETH.*CONFIRMED/s);
});
