import { defaultScheduler, notifyManager } from '@tanstack/react-query';
import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// The test files of a worker share its libraries and its page. So each file reloads the app's own modules, and each
// test removes what it has rendered.
vi.resetModules();
notifyManager.setScheduler(defaultScheduler);
// As in `npm run dev`, Strict Mode makes screens load twice. Tests that count requests set `reactStrictMode: false`.
configure({ asyncUtilTimeout: 10_000, reactStrictMode: true });
afterEach(() => {
  cleanup();
  const { body } = document;
  body.replaceChildren();
  for (const name of body.getAttributeNames()) body.removeAttribute(name);
});

// Fail if two rows have the same key: React loses track of one, which then stays when it should be removed.
const { error } = console;
const doubledKeys: string[] = [];
console.error = (...words: unknown[]) => {
  if (/two children with the same key/.test(String(words[0]))) doubledKeys.push(String(words[1]));
  error(...words);
};
afterEach(() => {
  const [key] = doubledKeys.splice(0);
  if (key !== undefined) throw new Error(`two rows have the key "${key}": see keysOf`);
});

// A file's intervals must end with its page.
const { setInterval } = globalThis;
const intervals: NodeJS.Timeout[] = [];
globalThis.setInterval = ((...call: Parameters<typeof setInterval>) => {
  const interval = setInterval(...call);
  intervals.push(interval);
  return interval;
}) as typeof setInterval;

afterAll(async () => {
  // Wait for preloaded code, which would otherwise arrive after the file's page is gone.
  await vi.dynamicImportSettled();
  intervals.forEach(clearInterval);
  console.error = error;
  globalThis.setInterval = setInterval;
});
