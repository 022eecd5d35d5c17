import { defaultScheduler, notifyManager } from '@tanstack/react-query';
import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// The files of a worker share its libraries and its page. The app's own code begins anew with each file, and
// what a test has drawn is put away before the next.
vi.resetModules();
notifyManager.setScheduler(defaultScheduler);
// As under `npm run dev`. There every screen reads twice: a test that counts requests sets `reactStrictMode: false`.
configure({ asyncUtilTimeout: 10_000, reactStrictMode: true });
afterEach(() => {
  cleanup();
  const { body } = document;
  body.replaceChildren();
  for (const name of body.getAttributeNames()) body.removeAttribute(name);
});

// Of two rows with one key React loses sight of one, which then stays when it should go.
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

// With a page its intervals end.
const { setInterval } = globalThis;
const intervals: NodeJS.Timeout[] = [];
globalThis.setInterval = ((...call: Parameters<typeof setInterval>) => {
  const interval = setInterval(...call);
  intervals.push(interval);
  return interval;
}) as typeof setInterval;

afterAll(async () => {
  // Code that a screen fetches ahead would otherwise arrive after its file's page is gone.
  await vi.dynamicImportSettled();
  intervals.forEach(clearInterval);
  console.error = error;
  globalThis.setInterval = setInterval;
});
