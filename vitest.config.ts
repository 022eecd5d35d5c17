import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

const unit = {
  // Libraries are read once for each worker, not for each file: that was two thirds of the time.
  isolate: false,
  // On a busy machine a screen's code takes seconds to arrive. Only a test that fails waits that long.
  testTimeout: 20_000,
  hookTimeout: 20_000,
  expect: { poll: { timeout: 10_000 } },
  // Where the venues are.
  env: { TZ: 'Europe/Rome' },
  restoreMocks: true,
  unstubGlobals: true,
};

const isWalk = ({ moduleId }: TestSpecification) => moduleId.includes('/journeys/walk/');

/** Large files go first, as if they took longest. The walks are the smallest and the longest: last, they'd run alone. */
class WalksFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    return [...sorted.filter(isWalk), ...sorted.filter((file) => !isWalk(file))];
  }
}

export default defineConfig({
  test: {
    // What the unit tests have read, the journeys needn't translate again.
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
        // What runs in Node, without a page. The platform keeps nothing in its modules, so that its files share them.
        test: { ...unit, name: 'unit-node', include: ['{platform,build}/**/*.test.ts'] },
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
          // Each drives a browser, which keeps more than one core busy. VITEST_MAX_WORKERS sets another number.
          maxWorkers: '75%',
        },
      },
    ],
  },
});
