/*
 * Checks the text of a dish line with nothing, a part, or more than the ordered quantity served.
 */
import { expect, it } from 'vitest';
import { itemProgressText } from './courseProgressModel';

it.each([
  [undefined, '3× Pizza'],
  [1, '1/3× Pizza al tavolo'],
  [5, '3× Pizza · servito'],
])('with %s of 3 units served, a line reads %s', (deliveredQuantity, text) => {
  expect(itemProgressText({ quantity: 3, dishName: 'Pizza', deliveredQuantity })).toBe(text);
});
