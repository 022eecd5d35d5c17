/*
 * Checks the list calculations against two made-up layouts, a wrapping grid and a single column,
 * without rendering anything.
 */
import { expect, it } from 'vitest';
import { makeWay, moveItem, positionUnder, type Place } from './sorting';

/** Three columns of 100 × 50 with gaps of 10. */
const grid: Place[] = Array.from({ length: 7 }, (_, index) => ({
  left: (index % 3) * 110,
  top: Math.floor(index / 3) * 60,
  width: 100,
  height: 50,
}));

/** Items of different heights, one below the other. */
const column: Place[] = [40, 100, 60].map((height, index) => ({
  left: 0,
  top: [0, 50, 160][index]!,
  width: 300,
  height,
}));

it('moves an item, and the others close the gap', () => {
  expect(moveItem(['a', 'b', 'c', 'd'], 0, 2)).toEqual(['b', 'c', 'a', 'd']);
  expect(moveItem(['a', 'b', 'c', 'd'], 3, 1)).toEqual(['a', 'd', 'b', 'c']);
  // A target outside the list leaves the order as it was.
  expect(moveItem(['a', 'b'], 0, -1)).toEqual(['a', 'b']);
});

it('finds the position under a dragged item, and none outside the list', () => {
  // The centre of item 0 moves from (50, 25) to (150, 80), and the nearest centre is that of item
  // 4, at (160, 85).
  expect(positionUnder(grid, 0, { x: 100, y: 55 })).toBe(4);
  expect(positionUnder(grid, 0, { x: 4, y: 4 })).toBe(0);
  // The tolerance reaches up to 350, but the last row ends at 170.
  expect(positionUnder(grid, 0, { x: 0, y: 400 })).toBeUndefined();
});

it('in a grid, items make way along the rows', () => {
  // Item 3 takes the place of item 2, from (0, 60) to (220, 0).
  expect(makeWay(grid, 0, 4, 3)).toEqual({ x: 220, y: -60 });
  expect(makeWay(grid, 4, 0, 2)).toEqual({ x: -220, y: 60 });
  expect(makeWay(grid, 0, 4, 5)).toEqual({ x: 0, y: 0 });
});

it('in a column, items make way by the height of the dragged one', () => {
  // The dragged item's height of 40 plus the gap of 10.
  expect(makeWay(column, 0, 2, 2)).toEqual({ x: 0, y: -50 });
  // Here it is 60 plus 10, downwards.
  expect(makeWay(column, 2, 0, 0)).toEqual({ x: 0, y: 70 });
});
