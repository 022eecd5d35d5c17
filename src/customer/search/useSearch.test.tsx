/*
 * Checks when useSearch rewrites the address: it completes its own page's address, but leaves
 * another page's alone.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { HashRouter, Route, Routes } from 'react-router';
import { expect, test } from 'vitest';
import { currentRoute } from '../../core/page/address';
import { useSearch } from './useSearch';

/**
 * The fixed location keeps the hook on the search page, even when the real hash already points
 * elsewhere.
 */
const ShowingSearch = ({ children }: PropsWithChildren) => (
  <HashRouter>
    <Routes location="/cliente/cerca">
      <Route path="*" element={children} />
    </Routes>
  </HashRouter>
);

test.each([
  ['completes its own address', '/cliente/cerca', '/cliente/cerca?m=mangiare'],
  [
    'does not change the address once it belongs to another page',
    '/cliente/eventi?id=3',
    '/cliente/eventi?id=3',
  ],
])('the search %s', (_, before, after) => {
  // Must come before the render, because the hook's effect compares this route.
  window.location.hash = `#${before}`;
  renderHook(useSearch, { wrapper: ShowingSearch });
  expect(currentRoute()).toBe(after);
});
