import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

const unit = {
  // Load libraries once per worker. Loading them for each file would take two thirds of the time.
  isolate: false,
  // On a busy machine, a screen's code takes seconds to load. Only a failing test waits that long.
  testTimeout: 20_000,
  hookTimeout: 20_000,
  expect: { poll: { timeout: 10_000 } },
  // The time zone of the venues.
  env: { TZ: 'Europe/Rome' },
  restoreMocks: true,
  unstubGlobals: true,
};

const isWalk = ({ moduleId }: TestSpecification) => moduleId.includes('/journeys/walk/');

/** Runs the walks first. They take longest, but would come last by default, because they are the smallest files. */
class WalksFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    return [...sorted.filter(isWalk), ...sorted.filter((file) => !isWalk(file))];
  }
}

export default defineConfig({
  test: {
    // The journeys reuse modules that the unit tests have already transformed.
    experimental: { fsModuleCache: true },
    sequence: { sequencer: WalksFirst },
    projects: [
      {
        extends: true,
        test: {
          ...unit,
          name: 'unit',
          include: ['src/**/*.test.{ts,tsx}'],
          environment: 'happy-dom',
          setupFiles: ['src/testing/unitTests.ts'],
        },
      },
      {
        extends: true,
        // Tests that run in Node, without a page. The platform's modules hold no state, so test files share them.
        test: { ...unit, name: 'unit-node', include: ['{platform,build}/**/*.test.ts'] },
      },
      {
        extends: true,
        test: {
          name: 'journeys',
          include: ['journeys/**/*.test.ts'],
          // Each file starts its own platform, but the code is only loaded once per worker.
          isolate: false,
          testTimeout: 60_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 10_000 } },
          // Each worker drives a browser, which keeps more than one core busy. VITEST_MAX_WORKERS sets another number.
          maxWorkers: '75%',
        },
      },
    ],
  },
});
