/*
 * Checks that the phone's push token is posted after a staff member signs in and deleted after
 * they sign out, even if the connection returns only later. The `Staff` component runs the hook,
 * and a test signs in or out by rendering it with another `isAuthenticated`. Requests about push
 * end up in `sent`, which the tests then compare.
 */
import { render } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { leaveStaffSession } from '../session/sessionLifecycle';
import { StaffAuthContext, type StaffAuth } from '../session/staffSession';
import { saveStaffTokens } from '../session/tokens';
import { stubPlugins } from './plugins';
import { useStaffPushRegistration } from './push';

/** Simulates the phone's push plugin, which sends a token when the app registers. */
const listeners = new Map<string, (event: { value: string }) => void>();
/**
 * `loadPushPlugin` loads the plugin only once, so the tests share this object and its `listeners`.
 */
const PushNotifications = {
  checkPermissions: vi.fn(async () => ({ receive: 'prompt' })),
  requestPermissions: vi.fn(async () => ({ receive: 'granted' })),
  register: vi.fn(async () => listeners.get('registration')?.({ value: 'telefono-1' })),
  addListener: vi.fn(async (name: string, listener: (event: { value: string }) => void) => {
    // A later registration replaces the listener of the same name, so a token reaches only the
    // newest one.
    listeners.set(name, listener);
  }),
};

const sent: string[] = [];
const stored = new Map<string, string>();
const Preferences = {
  get: async ({ key }: { key: string }) => ({ value: stored.get(key) ?? null }),
  set: async ({ key, value }: { key: string; value: string }) => void stored.set(key, value),
  remove: async ({ key }: { key: string }) => void stored.delete(key),
};
let authorization: unknown;
let isOffline = false;

beforeEach(() => {
  sent.length = 0;
  stubPlugins({
    push: { PushNotifications: PushNotifications as never },
    preferences: { Preferences: Preferences as never },
  });
  mockServer(({ method, path, headers, body }) => {
    // Noted before the answer is chosen, so an attempt made offline counts too.
    if (path.includes('/push/')) sent.push(`${method} ${(body as { token: string }).token}`);
    authorization = headers.Authorization;
    return isOffline ? NO_NETWORK : {};
  });
});
afterEach(() => stubPlugins());

function Staff() {
  useStaffPushRegistration();
  return null;
}
const staff = (isAuthenticated: boolean) => (
  <StaffAuthContext value={{ isAuthenticated } as StaffAuth}>
    <Staff />
  </StaffAuthContext>
);

test('the phone is registered when a member signs in, and unregistered once when they sign out', async () => {
  await saveStaffTokens({ accessToken: 'suo', refreshToken: 'r1' });
  const { rerender } = render(staff(false));
  rerender(staff(true));
  await vi.waitFor(() => expect(sent).toEqual(['POST telefono-1']));

  await leaveStaffSession();
  rerender(staff(false));
  await vi.waitFor(() => expect(sent).toEqual(['POST telefono-1', 'DELETE telefono-1']));
  // `takePartingToken` still provides the access token of the member who left, although the
  // session has ended by now.
  expect(authorization).toBe('Bearer suo');

  // Without permission the hook stops before `register`. The earlier sign-out also cleared the
  // remembered token, so the next one has nothing to delete.
  PushNotifications.requestPermissions.mockResolvedValueOnce({ receive: 'denied' });
  rerender(staff(true));
  await vi.waitFor(() => expect(PushNotifications.requestPermissions).toHaveBeenCalledTimes(2));
  rerender(staff(false));
  // A request that must not happen can't be waited for, so a stray one gets 20 ms to show up.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toHaveLength(2);
  expect(PushNotifications.register).toHaveBeenCalledOnce();
});

test('after an offline sign-out, the phone is unregistered later, unless somebody has signed in by then', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const signOut = async (view: ReturnType<typeof render>) => {
    view.rerender(staff(true));
    await vi.waitFor(() => expect(sent.at(-1)).toBe('POST telefono-1'));
    isOffline = true;
    await leaveStaffSession();
    view.rerender(staff(false));
    await vi.waitFor(() => expect(sent.at(-1)).toBe('DELETE telefono-1'));
    // The attempt is noted before it fails. The pause lets the failure reach the hook, which only
    // then starts to listen for `online`.
    await new Promise((resolve) => setTimeout(resolve, 20));
    isOffline = false;
    sent.length = 0;
  };
  const view = render(staff(false));
  await signOut(view);
  // Nobody has signed in since, so the retry is still waiting and sends the same token again.
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(sent).toEqual(['DELETE telefono-1']));

  await signOut(view);
  // Signing in cleans up the signed-out effect and aborts its signal, which removes the waiting
  // retry. Otherwise the `online` event below would unregister the phone that has just been
  // registered.
  view.rerender(staff(true));
  await vi.waitFor(() => expect(sent).toEqual(['POST telefono-1']));
  window.dispatchEvent(new Event('online'));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toHaveLength(1);
});

test('a token that arrives after the sign-out is not registered', async () => {
  // `register` delivers no token this time, so the test can send one by hand after the sign-out.
  PushNotifications.register.mockResolvedValueOnce(undefined);
  const { rerender } = render(staff(true));
  await vi.waitFor(() => expect(listeners.has('registration')).toBe(true));
  rerender(staff(false));
  // The cleanup of the signed-in effect sets `cancelled`, which makes its listener drop a late
  // token before remembering or posting it.
  listeners.get('registration')?.({ value: 'telefono-2' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(sent).toEqual([]);
});
