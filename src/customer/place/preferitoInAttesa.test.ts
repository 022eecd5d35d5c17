/*
 * Checks that a waiting heart is handed over once, to its own page, and expires.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { keepWaitingFavorite, takeWaitingFavorite } from './preferitoInAttesa';

afterEach(() => vi.useRealTimers());
const HEART = { slug: 'lido', nome: 'Lido', percorso: '/cliente/cerca' };

test('a heart waits for the page on which it was tapped, and is returned once', () => {
  keepWaitingFavorite(HEART);
  expect(takeWaitingFavorite('/cliente/locale/lido')).toBeUndefined();
  expect(takeWaitingFavorite('/cliente/cerca')).toMatchObject(HEART);
  expect(takeWaitingFavorite('/cliente/cerca')).toBeUndefined();
});

test('a heart is dropped after a quarter of an hour', () => {
  vi.useFakeTimers();
  keepWaitingFavorite(HEART);
  // One millisecond past the limit, because a heart aged exactly 900,000 ms would still be
  // returned.
  vi.advanceTimersByTime(900_001);
  expect(takeWaitingFavorite('/cliente/cerca')).toBeUndefined();
});
