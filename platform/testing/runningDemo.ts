import { afterAll } from 'vitest';
import { startPlatform, type RunningPlatform } from '../start';

/** The platform with its demo venues, for one test file. It stops after the file's last test. */
export async function runningDemo(): Promise<RunningPlatform> {
  const running = await startPlatform({ port: 0, pages: 'dist', demoPassword: 'prova' });
  afterAll(() => running.stop());
  return running;
}
