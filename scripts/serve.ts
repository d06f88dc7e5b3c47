import { preview } from 'vite';
import { buildPage } from './buildPage';
import { viteConfig } from './viteConfig';

/** Served beside the application: the page that gives its store to the journeys, and the gallery. */
const PAGES = ['store.html', 'gallery.html'];
const PAGES_OFFSET = 6;

/** Builds the application and the pages beside it into a folder, and serves both from `basePort`. */
export async function buildAndServe(folder: string, basePort: number): Promise<void> {
  const outputs = { app: `${folder}/app`, pages: `${folder}/pages` };
  await buildPage('index.html', outputs.app);
  for (const page of PAGES) await buildPage(page, outputs.pages);
  await serve(outputs.app, basePort);
  await serve(outputs.pages, basePort + PAGES_OFFSET);
}

const serve = (outDir: string, port: number) =>
  preview({
    ...viteConfig('production'),
    logLevel: 'warn',
    build: { outDir },
    preview: { host: '127.0.0.1', port, strictPort: true },
  });
