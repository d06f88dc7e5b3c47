import { expect, test } from 'vitest';
import { APP, openBrowser } from './browser';

const { newPage } = openBrowser();

test('the built application starts under its own content policy', async () => {
  const page = await newPage();
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(APP);
  await page.waitForSelector('#root > *');
  expect(errors).toEqual([]);
});
