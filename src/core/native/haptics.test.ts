/*
 * Checks which feedback a phone gives: the plugin's own, the vibration that replaces it, or none.
 * Each test opens a fresh copy of the modules through `openOnPhone`, with the plugins it needs.
 * Feedback runs in the background, so the tests wait for its effect.
 */
import { beforeEach, expect, test, vi } from 'vitest';

const vibrate = vi.fn(() => true);
const Haptics = { impact: vi.fn(async () => undefined), notification: vi.fn(async () => undefined) };
const haptics = { Haptics, ImpactStyle: { Light: 'LIGHT' }, NotificationType: { Error: 'ERROR' } } as never;

/** Simulates a fresh page in a phone app that has these plugins. */
async function openOnPhone(plugins: { haptics?: never }) {
  // `loadNativePlugin` keeps its loads in a module-level map, so without the reset a test would
  // get the plugin of an earlier one.
  vi.resetModules();
  // The stub goes into the new copy of `plugins`, the same one that `haptics` imports next.
  (await import('./plugins')).stubPlugins(plugins);
  return (await import('./haptics')).hapticFeedback;
}

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'warn').mockReturnValue();
  // `configurable` allows the property to be defined again before the next test.
  Object.defineProperty(navigator, 'vibrate', { value: vibrate, configurable: true });
});

test('the phone gives its own feedback for each kind, and vibrates if that fails', async () => {
  const feedback = await openOnPhone({ haptics });
  expect(feedback()).toBe(true);
  await vi.waitFor(() => expect(Haptics.impact).toHaveBeenCalledWith({ style: 'LIGHT' }));

  Haptics.notification.mockRejectedValueOnce(new Error('broken'));
  feedback('error');
  await vi.waitFor(() => expect(vibrate).toHaveBeenCalledWith([60, 50, 60, 50, 60]));
  expect(Haptics.notification).toHaveBeenCalledWith({ type: 'ERROR' });
});

test('without the plugin, which is loaded only once, the device vibrates', async () => {
  const feedback = await openOnPhone({});
  feedback('success');
  feedback('success');
  await vi.waitFor(() => expect(vibrate).toHaveBeenCalledTimes(2));
  // The second call reuses the finished load, which gave undefined, so nothing is logged again.
  expect(console.warn).toHaveBeenCalledOnce();
});

test('there is no feedback for users who prefer reduced motion', async () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  const feedback = await openOnPhone({ haptics });
  expect(feedback()).toBe(false);
  await Promise.resolve();
  expect(Haptics.impact).not.toHaveBeenCalled();
});
