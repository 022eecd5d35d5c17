import { afterAll } from 'vitest';
import { startPlatform, type RunningPlatform } from '../start';

/** Starts the platform with its demo venues for one test file, and stops it after the last test. */
export async function runningDemo(): Promise<RunningPlatform> {
  const running = await startPlatform({ port: 0, pages: 'dist', demoPassword: 'prova' });
  afterAll(() => running.stop());
  return running;
}
