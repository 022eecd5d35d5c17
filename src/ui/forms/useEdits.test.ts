/*
 * Takes `useEdits` through a save whose answer was not cached and the reload that follows, with a
 * plain `useState` holding the edits.
 */
import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { useEdits, type Edits } from './useEdits';

interface Table {
  id: string;
  seats: number;
}

test('rows that were saved and reloaded are not added again by the next save', () => {
  const typed = { tables: [{ id: 'typed', seats: 4 }] };
  const stored = { tables: [{ id: 'stored-1', seats: 4 }] };
  const none: { tables: Table[] } = { tables: [] };
  const { result, rerender } = renderHook(
    ({ record, readAt }) => useEdits(record, readAt, useState<Edits>()),
    {
      initialProps: { record: none, readAt: 1 },
    },
  );
  act(() => result.current.change(typed));
  act(() => result.current.saved(typed, false));
  // The read must be later than `savedAt`, or the saved edits would still be applied. The new
  // table has another ID on the server, so the form would then show both `typed` and `stored-1`.
  rerender({ record: stored, readAt: Date.now() + 1 });
  expect(result.current.form).toEqual(stored);

  act(() => result.current.saved(result.current.applyTo(stored), false));
  expect(result.current).toMatchObject({ form: stored, dirty: false });
});
