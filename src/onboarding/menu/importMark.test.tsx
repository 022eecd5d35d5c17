/*
 * Checks that the progress of a menu import is kept separately for each venue.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it } from 'vitest';
import { StaffAuthContext, type StaffAuth } from '../../core/session/staffSession';
import { useImportMark } from './importMark';

/**
 * Renders the hook anew on each call, with a session that holds nothing but the venue's id.
 */
const markOf = (restaurantId: number) =>
  renderHook(useImportMark, {
    wrapper: ({ children }: PropsWithChildren) => (
      <StaffAuthContext value={{ me: { restaurantId } } as StaffAuth}>{children}</StaffAuthContext>
    ),
  }).result.current;

it('an import only counts for its own venue, even if another one is set up in the same window', () => {
  // The mark is read back through a fresh render, so it must come from the stored draft and not
  // from the hook's memory.
  markOf(1).keep({ isImported: true });
  expect([1, 2].map((id) => markOf(id).read())).toEqual([{ isImported: true }, {}]);
});
