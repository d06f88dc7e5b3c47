import { build, preview } from 'vite';
import { viteConfig } from './viteConfig';

/** Served beside the application: the page that gives its store to the journeys, and the gallery. */
const PAGES = ['store.html', 'gallery.html'];
export const PAGES_OFFSET = 6;

/** Builds the application and the pages beside it into a folder, and serves both from `basePort`. */
export async function buildAndServe(folder: string, basePort: number): Promise<() => Promise<void>> {
  const config = { ...viteConfig('production'), logLevel: 'warn' } as const;
  const outputs = { app: `${folder}/app`, pages: `${folder}/pages` };
  // Each page alone, since each has one script.
  const buildPage = (input: string, outDir: string) =>
    build({
      ...config,
      build: {
        ...config.build,
        outDir,
        emptyOutDir: false,
        rolldownOptions: { ...config.build?.rolldownOptions, input },
      },
    });
  await buildPage('index.html', outputs.app);
  for (const page of PAGES) await buildPage(page, outputs.pages);
  const serve = (outDir: string, port: number) =>
    preview({ ...config, build: { outDir }, preview: { host: '127.0.0.1', port, strictPort: true } });
  const servers = await Promise.all([
    serve(outputs.app, basePort),
    serve(outputs.pages, basePort + PAGES_OFFSET),
  ]);
  return async () => {
    await Promise.all(servers.map((server) => server.close()));
  };
}
