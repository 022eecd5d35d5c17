/*
 * Checks the server's order and both price orders on one small list.
 */
import { expect, test } from 'vitest';
import { sortByPrice } from './sortByPrice';

test.each([
  ['', 'abcde'],
  ['price_asc', 'ecadb'],
  ['price_desc', 'adceb'],
])('sorting by "%s" returns %s, where b has no price', (sort, order) => {
  // Items a and d tie and keep their order; e costs 0, which counts as a price.
  const prices: Record<string, number | null> = { a: 5000, b: null, c: 3000, d: 5000, e: 0 };
  expect(sortByPrice(Object.keys(prices), sort, (name) => prices[name]).join('')).toBe(order);
});
