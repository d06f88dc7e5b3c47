import { rm } from 'node:fs/promises';
import { buildPage } from './buildPage';

// The application for one of the maker's environments.
process.env.ZORVA_ENVIRONMENT = process.argv[3];
await rm('dist', { recursive: true, force: true });
await buildPage('index.html', 'dist');
console.log(`The application for "${process.argv[3]}" lies in dist/.`);
