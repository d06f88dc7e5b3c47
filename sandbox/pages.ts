import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Hosted } from './hosted';
import { Refusal, type Service } from './http';

/**
 * The web pages of `pages/`, each by its file's name: "/pages/info-asset/bitcoin-bitcoin" shows `info-asset.html`. The
 * hosted backend's proxy gives the same pages, whatever host it is asked for.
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
    ],
  };
}

async function read(name = ''): Promise<string> {
  const isName = /^[\w-]+$/.test(name);
  const page =
    isName && (await readFile(join(import.meta.dirname, 'pages', `${name}.html`), 'utf8').catch(() => ''));
  if (!page) throw new Refusal(404, { message: `There is no page "${name}"` });
  return page;
}
