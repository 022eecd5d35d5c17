/*
 * Checks that a section's screen policy reaches the plugins, and that the browser's wake lock is
 * requested, renewed and released. The stubbed plugins write to one shared record, reset before
 * each test. Each test starts from a fresh copy of the module, then waits before it reads the
 * result, because the functions under test start promises that they don't return.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stubPlugins } from '../../core/native/plugins';

/** The state of the phone's screen, as last set by the plugins. */
const screen = { orientation: '', awake: false };
const plugins = {
  'screen-orientation': {
    ScreenOrientation: {
      lock: async ({ orientation }: { orientation: string }) => void (screen.orientation = orientation),
      // Recorded as 'any' to tell a real unlock from the initial empty string.
      unlock: async () => void (screen.orientation = 'any'),
    },
  },
  'keep-awake': {
    KeepAwake: {
      keepAwake: async () => void (screen.awake = true),
      allowSleep: async () => void (screen.awake = false),
    },
  },
};

/**
 * The timer fires after the queued promise callbacks, so the pending chains can finish before the
 * assertions.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/** Simulates a new page for each test, because a page loads its plugins only once. */
async function freshPage(): Promise<typeof import('./screenPolicy')> {
  vi.resetModules();
  // After the reset, this import gives a new copy of the module. The stubs must go into that copy,
  // before screenPolicy is imported and shares it.
  const { stubPlugins: stub } = await import('../../core/native/plugins');
  stub(plugins as never);
  return import('./screenPolicy');
}

beforeEach(() => Object.assign(screen, { orientation: '', awake: false }));
afterEach(() => stubPlugins());

test('in the kitchen, the screen may rotate and stays on, and elsewhere it is portrait and may turn off', async () => {
  const { applySectionScreenPolicy } = await freshPage();
  const leaveKitchen = applySectionScreenPolicy('cucina');
  await settle();
  expect(screen).toEqual({ orientation: 'any', awake: true });

  leaveKitchen();
  // 'sala' has no entry in the table, so it gets the default policy. The screen may sleep because
  // of leaveKitchen, not because of this call.
  applySectionScreenPolicy('sala');
  await settle();
  expect(screen).toEqual({ orientation: 'portrait', awake: false });
});

test('leaving the kitchen before the plugin has loaded does not keep the screen on', async () => {
  const { applySectionScreenPolicy } = await freshPage();
  // Releases in the same tick, so the flag is already set when the plugin's promise resolves and
  // keepAwake is skipped.
  applySectionScreenPolicy('cucina')();
  await settle();
  expect(screen.awake).toBe(false);
});

/** Simulates a browser's wake locks, and returns those that were granted. */
function stubWakeLock(isAllowed = () => true) {
  const locks: { released: boolean; release: () => Promise<void> }[] = [];
  async function request() {
    // Asked at each request, so a test can change the answer midway.
    if (!isAllowed()) throw new DOMException('Permission was denied', 'NotAllowedError');
    const lock = { released: false, release: async () => void (lock.released = true) };
    locks.push(lock);
    return lock;
  }
  vi.stubGlobal('navigator', { wakeLock: { request } });
  return locks;
}

test('a browser requests its wake lock again when needed, and releases one that is granted too late', async () => {
  const { holdBrowserWakeLock } = await freshPage();
  const locks = stubWakeLock();

  const release = holdBrowserWakeLock();
  await settle();
  // Stands for the browser taking the lock back. The next event requests a second lock, and
  // release runs before that one is granted, so it is given back on arrival. The last event finds
  // no listener.
  await locks[0]?.release();
  document.dispatchEvent(new Event('visibilitychange'));
  release();
  document.dispatchEvent(new Event('visibilitychange'));
  await settle();
  expect(locks.map(({ released }) => released)).toEqual([true, true]);
});

test('a browser that requires a tap keeps the screen on from the first tap, with a single lock', async () => {
  const { holdBrowserWakeLock } = await freshPage();
  let isTouched = false;
  const locks = stubWakeLock(() => isTouched);

  const release = holdBrowserWakeLock();
  await settle();
  isTouched = true;
  // Both taps come before a grant, so two locks are granted and the second is given back. The
  // later tap finds the first still held and requests nothing.
  document.body.click();
  document.body.click();
  await settle();
  document.body.click();
  await settle();
  expect(locks.map(({ released }) => released)).toEqual([false, true]);
  release();
  expect(locks[0]?.released).toBe(true);
});
