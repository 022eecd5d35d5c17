/*
 * Checks how positions are compared and assigned, and which ID lists result from moving a record.
 */
import { describe, expect, it } from 'vitest';
import { byDisplayOrder, nextDisplayOrder, placeOrderIds, swapOrderIds } from './categoriesModel';

describe('the order of the catalogue', () => {
  it('treats a missing position as 0, and sorts equal positions by ID', () => {
    const list = [
      { id: 3, displayOrder: 1 },
      { id: 9 },
      { id: 2, displayOrder: 1 },
      { id: 4, displayOrder: 0 },
    ];
    // IDs 4 and 9 share position 0, and 2 and 3 share position 1, so the ID decides within each
    // pair.
    expect(list.toSorted(byDisplayOrder).map(({ id }) => id)).toEqual([4, 9, 2, 3]);
  });

  it('puts a new record at the end', () => {
    expect(nextDisplayOrder([])).toBe(0);
    // The positions are 0, 3 and, for the missing one, 0, so the next is 3 + 1.
    expect(nextDisplayOrder([{ id: 1, displayOrder: 0 }, { id: 2, displayOrder: 3 }, { id: 3 }])).toBe(4);
  });

  it.each([
    [2, -1, [2, 1, 3]],
    [2, 1, [1, 3, 2]],
    [1, -1, null],
    [3, 1, null],
    [7, 1, null],
  ] as const)('moves record %i by %i', (id, step, expected) => {
    // Null stands for the first record going up, the last going down, and an unknown ID.
    expect(swapOrderIds([{ id: 1 }, { id: 2 }, { id: 3 }], id, step)).toEqual(expected);
  });

  it.each([
    [1, 3, [2, 3, 1]],
    [3, 1, [3, 1, 2]],
    [2, 7, null],
    [7, 2, null],
  ])('moves record %i to the place of %i', (id, placeOf, expected) => {
    expect(placeOrderIds([{ id: 1 }, { id: 2 }, { id: 3 }], id, placeOf)).toEqual(expected);
  });
});
