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
  ['signs out', ['anna', undefined], true],
  ['is followed by a colleague after her session expired', ['bruno'], true],
  ['comes back after a reload or an expired session', ['anna'], false],
  ['has not signed in again yet', [], false],
])('Anna subscribed and %s', async (_, members, isCancelled) => {
  const unsubscribe = vi.fn();
  const registration = { pushManager: { getSubscription: async () => ({ unsubscribe }) } };
  vi.stubGlobal('navigator', { serviceWorker: { getRegistration: async () => registration } });
  // She subscribed as a consultant in venue 2, and keeps that subscription wherever she works next.
  noteWebPushSubscriber('anna 2');
  signedIn = undefined;
  const { rerender } = renderHook(useWebPushSubscriber, { wrapper });
  for (signedIn of members) await act(async () => rerender());
  expect(unsubscribe).toHaveBeenCalledTimes(Number(isCancelled));
});
