/*
 * Serves the gallery from its sources, a hundred ports above the base port, and prints the address
 * that the server really got, since Vite moves on when a port is taken.
 */
import { createServer } from 'vite';
import { viteConfig } from './viteConfig';

const server = await createServer({
  ...viteConfig('development'),
  server: { host: '127.0.0.1', port: Number(process.env.ZORVA_PORT ?? 4200) + 100 },
});
await server.listen();
console.log(`\n  Gallery: ${server.resolvedUrls?.local[0]}gallery.html\n`);
