/*
 * Checks which theme the hook puts on the document while the venue's record is loading, once it
 * has arrived, and after the frame is gone. The server's answer is a promise that the test settles
 * by hand, so the loading phase lasts until the test ends it.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { saveAdminThemeChoice } from '../../core/theme/adminTheme';
import { useAdminPanelTheme } from './useAdminPanelTheme';

const VENUE_KEY = 'brisko_adminThemeLocale';
const mark = () => document.documentElement.getAttribute('data-ovt-theme');

it("uses the venue's last known theme until its record is loaded", async () => {
  window.location.hash = '#/admin';
  localStorage.setItem(VENUE_KEY, 'dark');
  // The promise runs its callback at once, so this placeholder is replaced before anything calls
  // it.
  let tell = (_theme: string): void => undefined;
  const record = new Promise<{ data: object }>((resolve) => {
    tell = (theme) => resolve({ data: { theme } });
  });
  mockServer(() => record);

  const client = new QueryClient();
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { unmount } = renderHook(() => useAdminPanelTheme(), { wrapper });
  expect([mark(), localStorage.getItem(VENUE_KEY)]).toEqual(['dark', 'dark']);

  tell('LIGHT');
  await waitFor(() => expect(localStorage.getItem(VENUE_KEY)).toBe('light'));
  // The light theme shows as a missing attribute, although the stored choice is the word "light".
  expect(mark()).toBeNull();

  // The next staff screen may have no frame, like the login, and must keep the theme.
  saveAdminThemeChoice('dark');
  window.location.hash = '#/admin/login';
  // The address has to change first, so that the clean-up runs with the login already as the
  // current page.
  unmount();
  expect(mark()).toBe('dark');
  localStorage.clear();
});
