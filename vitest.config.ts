import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,platform,build}/**/*.test.{ts,tsx}'],
          environment: 'happy-dom',
          // Libraries are read once for each worker, not for each file: that was two thirds of the time.
          isolate: false,
          setupFiles: ['build/unitTests.ts'],
          restoreMocks: true,
          unstubGlobals: true,
        },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          // Each file starts a platform of its own; their code is read once for each worker.
          isolate: false,
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 10_000 } },
          maxWorkers: 6,
        },
      },
    ],
  },
});
