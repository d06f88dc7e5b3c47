import { resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';

/**
 * Puts the device that the page's address names around the built application, as the development server does.
 *
 * @example
 * await surround(page);
 * await page.goto(`${APP}?device=phone&platform=iOS`);
 */
export async function surround(page: Page): Promise<void> {
  script ??= bundle();
  await page.addInitScript({ content: await script });
}

let script: Promise<string> | undefined;

async function bundle(): Promise<string> {
  const entry = resolve(import.meta.dirname, '../sandbox/devices/inPage.ts');
  const outputs = (await build({
    configFile: false,
    logLevel: 'warn',
    build: { write: false, minify: false, lib: { entry, formats: ['iife'], name: 'device' } },
  })) as Rolldown.RolldownOutput[];
  return outputs[0]!.output[0].code;
}
