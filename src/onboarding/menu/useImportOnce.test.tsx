/*
 * Runs the import hook while each request to the server fails with status 500, so the price list
 * can never confirm an import. The cases differ in whether the browser is online and whether the
 * import call succeeds. The import flow and the wizard are replaced by mocks, whose calls show
 * what the hook decided.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it, vi } from 'vitest';
import { StaffAuthContext, type StaffAuth } from '../../core/session/staffSession';
import { IMPORT_NOT_KNOWN, type MenuImport } from '../../menu/import/useMenuImport';
import { mockServer } from '../../testing/mockServer';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import { useImportOnce } from './useImportOnce';

// Each case has a venue of its own, because its progress outlives the test.
it.each([
  ['an import without an answer is not repeated', 1, true, false],
  ['an import that was never sent is repeated', 2, false, false],
  ['the step is not completed, because dishes may lack a price', 3, true, true],
])("while the price list can't be read, %s", async (_case, restaurantId, isOnline, isAnswered) => {
  // `importMenu` notes the dishes from before the import only if the browser isn't offline. That
  // note is what makes the next attempt look at the price list first.
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  mockServer(() => ({ status: 500 }));
  const run = vi.fn(async () => isAnswered);
  const flow = { importing: { run }, refuse: vi.fn(), reset: vi.fn() };
  const completeMenuAfterImport = vi.fn();
  const wrapper = ({ children }: PropsWithChildren) => (
    <StaffAuthContext value={{ me: { restaurantId } } as StaffAuth}>
      <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
    </StaffAuthContext>
  );
  const { result } = renderHook(
    () =>
      useImportOnce(
        flow as unknown as MenuImport,
        { completeMenuAfterImport } as unknown as OnboardingWizard,
      ),
    { wrapper },
  );
  await act(() => result.current.importMenu('piatto,Novità,,Ribollita'));
  // Online, this attempt finds the note, can't read the price list and gives up. Offline there is
  // no note, so it sends the import again.
  if (!isAnswered) await act(() => result.current.importMenu('piatto,Novità,,Ribollita'));

  expect(run).toHaveBeenCalledTimes(isOnline ? 1 : 2);
  expect(flow.refuse.mock.lastCall).toEqual(isOnline && !isAnswered ? [IMPORT_NOT_KNOWN] : undefined);
  expect(result.current.isImported).toBe(isAnswered);
  // Even after a successful import, the hook has to see the prices before it completes the step by
  // itself.
  expect(completeMenuAfterImport).not.toHaveBeenCalled();
});
