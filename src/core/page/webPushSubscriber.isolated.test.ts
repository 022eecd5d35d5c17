/*
 * Runs the hook with a mocked `useAuth`, so no provider is needed, and checks which changes of
 * member cancel the browser's subscription.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { noteWebPushSubscriber, useWebPushSubscriber } from './webPushSubscriber';

let signedIn: string | undefined;
// The mock is hoisted above the imports, but reads `signedIn` only on each render, so later
// assignments take effect.
vi.mock('../session/staffSession', () => ({ useAuth: () => ({ me: signedIn && { email: signedIn } }) }));
afterEach(() => vi.unstubAllGlobals());

test.each([
  ['signs out', ['anna', undefined], true],
  ['is followed by a colleague after her session expired', ['bruno'], true],
  ['comes back after a reload or an expired session', ['anna'], false],
  ['has not signed in again yet', [], false],
])('Anna subscribed and %s', async (_, members, isCancelled) => {
  const unsubscribe = vi.fn();
  const registration = { pushManager: { getSubscription: async () => ({ unsubscribe }) } };
  vi.stubGlobal('navigator', { serviceWorker: { getRegistration: async () => registration } });
  noteWebPushSubscriber('anna');
  signedIn = undefined;
  const { rerender } = renderHook(useWebPushSubscriber);
  // The loop assigns the outer variable itself, and the async `act` lets the cancellation finish
  // before the next member.
  for (signedIn of members) await act(async () => rerender());
  expect(unsubscribe).toHaveBeenCalledTimes(Number(isCancelled));
});
