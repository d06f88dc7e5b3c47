/*
 * Loads the built application from a server and from a file, and expects a start without errors
 * under a working content policy. A second test searches the served script for development
 * helpers.
 */
import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { APP, openBrowser } from './browser';

const { newPage } = openBrowser();

// A phone opens the built page from a file.
test.each([
  ['a server', APP],
  ['a file', `file://${resolve(`.test/${process.env.ZORVA_PORT}/app/index.html`)}`],
])('from %s, the built application starts under its own content policy', async (_, address) => {
  const page = await newPage();
  const errors: string[] = [];
  // Both listeners precede goto, so errors during loading are caught too.
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(address);
  await page.waitForSelector('[data-hook="create-or-restore-page-wrapper"]');
  await page.waitForFunction(() => localStorage.getItem('store-persistance')?.includes('CREATE_OR_RESTORE'));
  expect(errors).toEqual([]);

  // This provokes an error on purpose, so it must follow the check that there were none.
  await page.evaluate(() => {
    const form = document.createElement('form');
    form.action = 'https://outside.example/';
    document.body.append(form);
    form.submit();
  });
  await expect.poll(() => errors.join()).toContain("form-action 'none'");
});

test('what helps while developing is not in the built application', async () => {
  const [script] = /[^"]+\.js/.exec(await (await fetch(APP)).text())!;
  const code = await (await fetch(new URL(script, APP))).text();
  // Shows that the right script was fetched; otherwise the next check could pass on unrelated
  // text.
  expect(code).toContain('CORE/REHYDRATE');
  expect(code).not.toMatch(/INJECTED_JSON_STATE|REDUX_DEVTOOLS/);
});
