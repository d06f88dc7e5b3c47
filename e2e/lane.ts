// Each worker has an application and a sandbox of its own: see `scripts/lanes.ts`.
process.env.ZORVA_PORT = process.env.ZORVA_LANES?.split(' ')[Number(process.env.VITEST_POOL_ID) - 1];
