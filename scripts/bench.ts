import { readdir } from 'node:fs/promises';

// Each file in `bench/` measures one subject and prints what it found.
for (const file of (await readdir('bench')).filter((name) => name.endsWith('.ts')).sort())
  await import(`../bench/${file}`);
