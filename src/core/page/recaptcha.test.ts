/*
 * Replaces the global `grecaptcha` to check how a token request ends: without the script, with an
 * answer, and with silence.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { getRecaptchaToken } from './recaptcha';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('returns the token for an action once the script is loaded', async () => {
  await expect(getRecaptchaToken('register')).rejects.toThrow('reCAPTCHA non caricato');
  const execute = async (_key: string, { action }: { action: string }) => `for ${action}`;
  vi.stubGlobal('grecaptcha', { ready: (go: () => void) => go(), execute });
  expect(await getRecaptchaToken('register')).toBe('for register');
});

test('fails after a while if the captcha is never ready', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('grecaptcha', { ready: () => undefined });
  // The rejection is caught before the timers run, so it is never unhandled.
  const outcome = getRecaptchaToken('register').catch((error: Error) => error.message);
  // Runs the 8-second limit, which alone can settle this request.
  await vi.runAllTimersAsync();
  expect(await outcome).toBe('reCAPTCHA non caricato');
});
