/*
 * Passes members to the hook through the real context and checks when the browser's subscription
 * is cancelled. Each row lists who is signed in after a first render with nobody, and a stubbed
 * service worker counts the cancellations.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';
import { StaffAuthContext, type StaffAuth } from '../session/staffSession';
import { noteWebPushSubscriber, useWebPushSubscriber } from './webPushSubscriber';

let signedIn: string | undefined;
const wrapper = ({ children }: PropsWithChildren) => (
  <StaffAuthContext value={{ me: signedIn && { email: signedIn } } as StaffAuth}>{children}</StaffAuthContext>
);

test.each([
  ['is cancelled when she signs out', ['anna', undefined], true],
  ['is cancelled when a colleague signs in after her session has expired', ['bruno'], true],
  ['stays when she is back after a reload or an expired session', ['anna'], false],
  ['stays until somebody signs in again', [], false],
])("Anna's push subscription %s", async (_, members, isCancelled) => {
  const unsubscribe = vi.fn();
  const registration = { pushManager: { getSubscription: async () => ({ unsubscribe }) } };
  vi.stubGlobal('navigator', { serviceWorker: { getRegistration: async () => registration } });
  // She subscribed as a consultant in venue 2, and keeps that subscription wherever she works next.
  noteWebPushSubscriber('anna 2');
  // Starts like a reload: nobody is known yet. This must not cancel, because the member hasn't
  // changed since the hook's first render.
  signedIn = undefined;
  const { rerender } = renderHook(useWebPushSubscriber, { wrapper });
  // For "anna" then undefined, the first step matches the stored "anna 2" up to the space, and the
  // second is a change away from her, so it cancels.
  for (signedIn of members) await act(async () => rerender());
  expect(unsubscribe).toHaveBeenCalledTimes(Number(isCancelled));
});
