/*
 * Checks the pure functions behind the beach plan: the order of sectors and rows, the conversion
 * of pixels to stored fractions, the moves made by keys, and the choice of positions to save.
 */
import { expect, it } from 'vitest';
import { keyedPosition, positionChanges, toFraction } from './editorModel';
import { planSections } from './planModel';

// Row A2 precedes A10 by natural order, and a listed row C precedes both. With the sea at the
// bottom, sectors and rows are reversed, but umbrellas 1 and 2 keep their order within the row.
it.each([
  [{}, 'Dune: A2 1 2, A10 3, C 4 | (senza settore): — 5'],
  [{ rows: [{ name: 'C' }] }, 'Dune: C 4, A2 1 2, A10 3 | (senza settore): — 5'],
  [{ seaSide: 'BOTTOM' as const }, '(senza settore): — 5 | Dune: C 4, A10 3, A2 1 2'],
])('sorts sectors, rows and umbrellas for the layout %j', (layout, drawn) => {
  const umbrellas = [
    { id: 5, number: 5 },
    ...(
      [
        [3, 'A10'],
        [2, 'A2'],
        [4, 'C'],
        [1, 'A2'],
      ] as const
    ).map(([id, rowLabel]) => ({ id, number: id, rowLabel, sector: 'Dune' })),
  ];
  const sections = planSections(umbrellas, layout).map(
    ({ title, rows }) =>
      `${title}: ${rows.map((row) => [row.label, ...row.umbrellas.map(({ number }) => number)].join(' ')).join(', ')}`,
  );
  expect(sections.join(' | ')).toBe(drawn);
});

it.each([
  [512, true, 0.5],
  [526, true, 0.55],
  [512.34, false, 0.5123],
  [-30, false, 0],
  [1400, true, 1],
])(
  'a position of %d px on a canvas of 1000 px (snap to grid: %s) is saved as %d',
  (distance, snap, stored) => {
    expect(toFraction(distance, 1000, snap)).toBe(stored);
  },
);

// One step is 1/20 = 0.05, so going up from 0.02 would give -0.03, which is clamped to 0.
it.each([
  ['ArrowRight', { x: 0.3, y: 0.5 }, { x: 0.35, y: 0.5 }],
  ['ArrowUp', { x: 0.3, y: 0.02 }, { x: 0.3, y: 0 }],
  ['ArrowDown', null, { x: 0.5, y: 0.5 }],
  ['Delete', { x: 0.3, y: 0.5 }, null],
  ['Enter', null, undefined],
])('the key %s moves an umbrella from %j to %j', (key, at, to) => {
  expect(keyedPosition(key, at)).toEqual(to);
});

// Umbrella 3 lacks posY, so it already counts as unplaced, and umbrella 2 is moved to where it
// was. Only umbrella 1 differs.
it('saves only the positions that have changed, in the order of the list', () => {
  const umbrellas = [1, 2, 3].map((id) => ({ id, number: id, posX: 0.5, posY: id === 3 ? null : 0.5 }));
  const moves = new Map([
    [3, null],
    [2, { x: 0.5, y: 0.5 }],
    [1, null],
  ]);
  expect(positionChanges(umbrellas, moves)).toEqual([{ id: 1, posX: null, posY: null }]);
});
