/*
 * Simulates leaving a page and returning to it from the back/forward cache, with the session mark
 * in localStorage unchanged and then removed.
 */
import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import * as address from '../page/address';
import { sessionMarkKey } from './sessionMark';
import { useReloadWhenSessionChangesElsewhere } from './useReloadWhenSessionChangesElsewhere';

/**
 * The hook ignores a `pageshow` whose `persisted` isn't true.
 */
const changePage = (type: string) =>
  window.dispatchEvent(Object.assign(new Event(type), { persisted: true }));

it('hides and reloads a cached page if its session has ended in the meantime', () => {
  const reloadApp = vi.spyOn(address, 'reloadApp').mockReturnValue();
  renderHook(() => useReloadWhenSessionChangesElsewhere('staff'));
  // This is the page's own sign-in.
  localStorage.setItem(sessionMarkKey('staff'), 'mine');
  // Leaving records the mark `mine`. Without this event, the sign-in after rendering would look
  // like a change.
  changePage('pagehide');
  changePage('pageshow');
  expect(reloadApp).not.toHaveBeenCalled();

  changePage('pagehide');
  localStorage.removeItem(sessionMarkKey('staff'));
  changePage('pageshow');
  expect(reloadApp).toHaveBeenCalledOnce();
  expect(document.body.hidden).toBe(true);
});
