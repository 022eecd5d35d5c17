import { afterEach, expect, test, vi } from 'vitest';
import { keepWaitingFavorite, takeWaitingFavorite } from './preferitoInAttesa';

afterEach(() => vi.useRealTimers());
const HEART = { slug: 'lido', nome: 'Lido', percorso: '/cliente/cerca' };

test('a heart waits for its own page, and is given once', () => {
  keepWaitingFavorite(HEART);
  expect(takeWaitingFavorite('/cliente/locale/lido')).toBeUndefined();
  expect(takeWaitingFavorite('/cliente/cerca')).toMatchObject(HEART);
  expect(takeWaitingFavorite('/cliente/cerca')).toBeUndefined();
});

test('after a quarter of an hour it is gone', () => {
  vi.useFakeTimers();
  keepWaitingFavorite(HEART);
  vi.advanceTimersByTime(900_001);
  expect(takeWaitingFavorite('/cliente/cerca')).toBeUndefined();
});
