import { expect, test } from 'vitest';
import { openBrowser } from './browser';
import { enterWallet } from './wallet';

const { newPage } = openBrowser();

test('a newcomer gets in', async () => {
  const start = Date.now();
  const { page } = await enterWallet(await newPage());
  console.log(Date.now() - start);
  expect(await page.evaluate(() => store.getState().navigator.pageStack.map(({ name }) => name))).toEqual(['YOUR_ASSETS']);
});
