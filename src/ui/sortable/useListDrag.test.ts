/*
 * Plays a drag by calling the handlers of the hook directly. `hold` must come first, because the
 * start looks for the held item.
 */
import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useListDrag } from './useListDrag';

test('a drag ends cleanly if its item was removed in the meantime', () => {
  document.body.innerHTML = '<ul><li></li><li></li></ul>';
  const list = document.querySelector('ul') as HTMLElement;
  const item = list.children[0] as HTMLElement;
  const { hold, onDragStart, onDragEnd } = renderHook(() => useListDrag(() => undefined)).result.current;
  hold(item);
  onDragStart();
  expect(list.className).toBe('sortable--dragging');
  // From here on, the item has no parent, so the list must be known from the start of the drag.
  item.remove();
  onDragEnd();
  expect(list.className).toBe('');
});
