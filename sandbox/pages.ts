import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Hosted } from './hosted';
import { Refusal, type Service } from './http';

/**
 * The web pages of `pages/`, each by its file's name: "/pages/info-asset/bitcoin-bitcoin" shows `info-asset.html`. The
 * hosted backend's proxy gives the same pages, whatever host it is asked for. Beside them lie the pictures that move.
 */
export function createPages(hosted: Hosted): Service {
  hosted.define('htmlProxy-getHtml', (address) => read(new URL(String(address)).pathname.split('/')[2]));
  return {
    routes: [
      {
        method: 'GET',
        path: '/pages/*',
        answer: async ({ params }) => ({
          body: await read(params['*']?.split('/')[0]),
          headers: { 'content-type': 'text/html; charset=utf-8' },
        }),
      },
      {
        method: 'GET',
        path: '/images/:name',
        // They are asked for as "burn.gif". A browser goes by the type.
        answer: async ({ params }) => ({
          body: await readFrom('pictures', `${params.name?.split('.')[0]}.svg`),
          headers: { 'content-type': 'image/svg+xml' },
        }),
      },
    ],
  };
}

const STYLES = '<link rel="stylesheet" href="text.css" />';

/** Pages of text share their styles, which are put in: the application takes a page without what it links to. */
async function read(name = ''): Promise<string> {
  const page = await readFrom('pages', `${name}.html`);
  return page.includes(STYLES)
    ? page.replace(STYLES, `<style>${await readFrom('pages', 'text.css')}</style>`)
    : page;
}

async function readFrom(folder: string, name: string): Promise<string> {
  const isName = /^[\w-]+\.\w+$/.test(name);
  const content = isName && (await readFile(join(import.meta.dirname, folder, name), 'utf8').catch(() => ''));
  if (!content) throw new Refusal(404, { message: `There is no "${name}" in the ${folder}` });
  return content;
}
