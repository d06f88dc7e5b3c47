import { resolve } from 'node:path';
import react from '@vitejs/plugin-react';
import type { InlineConfig, Plugin } from 'vite';
import { publicKeys } from '../sandbox/signatures';

const here = (path: string): string => resolve(import.meta.dirname, '..', path);

/** How the application is served and built; there is no configuration file beside it. */
export const viteConfig = (mode: 'development' | 'production'): InlineConfig => ({
  configFile: false,
  mode,
  root: here('.'),
  base: './',
  plugins: [react(), classicPage(), deviceAround()],
  resolve: { alias: { '~': here('src') } },
  define: buildSettings(mode),
  build: {
    // Phones keep their web view for years.
    target: ['chrome93', 'safari15.4'],
    modulePreload: false,
    chunkSizeWarningLimit: 4096,
    license: { fileName: 'licenses/packages.md' },
    rolldownOptions: { output: { format: 'iife' } },
  },
});

/** What the build fixes. The application reads these as if they were variables of the process. */
function buildSettings(mode: string): Record<string, string> {
  return {
    'process.env.NODE_ENV': JSON.stringify(mode),
    'process.env.ZORVA_ENVIRONMENT': JSON.stringify(process.env.ZORVA_ENVIRONMENT ?? 'sandbox'),
    'process.env.ZORVA_PORT': JSON.stringify(process.env.ZORVA_PORT ?? '4200'),
    'process.env.ZORVA_SIGNATURE_KEYS': JSON.stringify(publicKeys()),
  };
}

/**
 * A phone loads the page from a file, where scripts of the module kind are refused: the built page has one classic
 * script, with relative paths. It also carries the content policy, which would keep the development server out.
 */
function classicPage(): Plugin {
  return {
    name: 'classic-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(html) {
        const { contentPolicy } = await import('../src/environment/policy');
        const { environment } = await import('../src/environment');
        const policy = `<meta http-equiv="Content-Security-Policy" content="${contentPolicy(environment)}" />`;
        return html
          .replace('<meta charset="utf-8" />', `$&\n    ${policy}`)
          .replace(/<script type="module" crossorigin/g, '<script defer')
          .replace(/ crossorigin(?=[ >])/g, '');
      },
    },
  };
}

/** With `?device=phone` or `?device=desktop` the page of the development server runs inside one: see `sandbox/devices`. */
function deviceAround(): Plugin {
  return {
    name: 'device-around',
    apply: 'serve',
    transformIndexHtml: (_html, { originalUrl = '' }) =>
      /[?&]device=/.test(originalUrl)
        ? [{ tag: 'script', attrs: { type: 'module', src: '/sandbox/devices/inPage.ts' } }]
        : [],
  };
}
