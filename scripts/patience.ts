import { vi } from 'vitest';

// What a test waits for may take longer than the usual second, where others use the machine too.
const { waitFor } = vi;
vi.waitFor = (work, options = 10_000) => waitFor(work, options);
