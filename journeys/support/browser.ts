import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { CHROMIUM } from './orvetta';

declare module 'vitest' {
  interface ProvidedContext {
    browserAddress: string;
  }
}

/** One browser for all journeys: each opens windows of its own in it. */
export default async function openBrowser(project: TestProject): Promise<() => Promise<void>> {
  const browser = await chromium.launchServer({ executablePath: CHROMIUM });
  project.provide('browserAddress', browser.wsEndpoint());
  return () => browser.close();
}
