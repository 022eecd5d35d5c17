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
          // Testing Library puts its drawings away after each test when it finds the test functions here.
          globals: true,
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
