/*
 * Runs the banner with its real query and its real record of closed notices, replacing only the
 * phone plugins and the HTTP client's `get`. One test closes a notice and opens the app again, the
 * other checks that a browser asks for nothing.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { stubPlugins } from '../../core/native/plugins';
import { AppUpdateBanner } from './AppUpdateBanner';

/**
 * Newer than the installed build 41 and also moving to the store, so both notices apply at once.
 */
const release = {
  available: true,
  versionCode: 42,
  versionName: '2.4.0',
  storeUrl: 'https://store.example/app',
  directDownloadUntil: '2026-09-30',
  directDownloadOpen: true,
};

/**
 * A new `QueryClient` on each call drops the cached answer, so a second call acts like a restart:
 * only what was stored outside React is carried over.
 */
function openApp(): void {
  render(
    <QueryClientProvider client={new QueryClient()}>
      <AppUpdateBanner />
    </QueryClientProvider>,
  );
}

afterEach(() => {
  cleanup();
  stubPlugins();
  localStorage.clear();
});

test('the notice about the store comes before the one about an update, and stays closed', async () => {
  stubPlugins({ app: { App: { getInfo: async () => ({ build: '41' }) } } } as never);
  vi.spyOn(apiClient, 'get').mockResolvedValue({ data: release });
  openApp();
  await screen.findByText(/resta attivo fino al 30 settembre 2026\./);
  fireEvent.click(screen.getByLabelText('Non mostrare più questo avviso'));
  expect(screen.getByRole('region').textContent).toContain("una versione più recente dell'app (2.4.0).");

  cleanup();
  openApp();
  await screen.findByLabelText("Aggiornamento dell'app disponibile");
});

test('a browser sends no request, because it has no app to update', async () => {
  const get = vi.spyOn(apiClient, 'get').mockResolvedValue({ data: release });
  openApp();
  // A request that never starts can't be awaited, so the query gets 20 ms in which it would have
  // started.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(get).not.toHaveBeenCalled();
});
