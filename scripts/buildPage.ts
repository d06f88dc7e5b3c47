import { build } from 'vite';
import { viteConfig } from './viteConfig';

/** Builds one page into a folder that may hold others. Each has one script, so that it also starts from a file. */
export async function buildPage(page: string, outDir: string): Promise<void> {
  const { build: options, ...config } = viteConfig('production');
  await build({
    ...config,
    logLevel: 'warn',
    build: {
      ...options,
      outDir,
      emptyOutDir: false,
      rolldownOptions: { ...options?.rolldownOptions, input: page },
    },
  });
}
