import { afterEach, expect, test, vi } from 'vitest';
import { getRecaptchaToken } from './recaptcha';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('a loaded provider gives the token of the action', async () => {
  await expect(getRecaptchaToken('register')).rejects.toThrow('reCAPTCHA non caricato');
  const execute = async (_key: string, { action }: { action: string }) => `for ${action}`;
  vi.stubGlobal('grecaptcha', { ready: (go: () => void) => go(), execute });
  expect(await getRecaptchaToken('register')).toBe('for register');
});

test('a provider that never gets ready leaves no form waiting', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('grecaptcha', { ready: () => undefined });
  const outcome = getRecaptchaToken('register').catch((error: Error) => error.message);
  await vi.runAllTimersAsync();
  expect(await outcome).toBe('reCAPTCHA non caricato');
});
