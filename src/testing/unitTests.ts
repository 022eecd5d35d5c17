import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach, vi } from 'vitest';

// The files of a worker share its libraries. The app's own code begins anew with each file, and what a
// test has drawn is put away before the next.
vi.resetModules();
configure({ asyncUtilTimeout: 10_000 });
afterEach(() => {
  cleanup();
  // The platform's tests run without a page.
  globalThis.document?.body.replaceChildren();
});
// Code that a screen fetches ahead would otherwise arrive after its file's page is gone.
afterAll(() => vi.dynamicImportSettled());
