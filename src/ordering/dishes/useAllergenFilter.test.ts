/*
 * Checks what the hook writes to the browser's storage and what it makes of the values it finds
 * there. Storage is cleared before each test, because all of them use the same default key.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { ALLERGEN_FILTER_STORAGE_KEY } from '../deviceKeys';
import { useAllergenFilter } from './useAllergenFilter';

const stored = () => localStorage.getItem(ALLERGEN_FILTER_STORAGE_KEY);
/**
 * Mounts a new hook, as a page load would, and returns its codes after it has read the storage.
 */
const codesAtStart = (options?: { persist: boolean }) =>
  renderHook(() => useAllergenFilter(options)).result.current.codes;

beforeEach(() => localStorage.clear());

test('stores the allergens in the order of the official list, and nothing once they are cleared', () => {
  const { result } = renderHook(() => useAllergenFilter());
  act(() => result.current.toggle('SEDANO'));
  act(() => result.current.toggle('GLUTINE'));
  expect(stored()).toBe('["GLUTINE","SEDANO"]');
  expect(codesAtStart()).toEqual(['GLUTINE', 'SEDANO']);
  expect(codesAtStart({ persist: false })).toEqual([]);
  act(() => result.current.clear());
  expect(stored()).toBeNull();
});

// Unknown codes and duplicates are dropped and case is ignored. Text that isn't a JSON list gives
// an empty selection.
test.each([
  ['["latte","SABBIA","GLUTINE","LATTE"]', ['GLUTINE', 'LATTE']],
  ['GLUTINE', []],
  ['{"codes":["LATTE"]}', []],
])('reads the stored value %s', (text, codes) => {
  localStorage.setItem(ALLERGEN_FILTER_STORAGE_KEY, text);
  expect(codesAtStart()).toEqual(codes);
});
