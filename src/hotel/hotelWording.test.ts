/*
 * Checks the guest texts at their edges: where distances round or vanish, how bed rows merge, and
 * when a sea view amenity contradicts the chosen view.
 */
import { expect, it } from 'vitest';
import { bedsSummary, formatDistance, isSeaViewConflict, landmarkLine } from './hotelWording';

// 1049 m is 10.49 hundreds, which rounds to 10 and gives 1 km. 1050 m is 10.5, which rounds to 11
// and gives 1,1 km.
it.each([
  [999, '999 m'],
  [1049, '1 km'],
  [1050, '1,1 km'],
  [199_999, '200 km'],
  [0, ''],
])('%i metres are shown as "%s"', (meters, text) => expect(formatDistance(meters)).toBe(text));

it('a landmark more than 200 km away is not shown', () =>
  expect(landmarkLine({ kind: 'MARE', label: 'Mare', meters: 200_001 })).toBe(''));

const BED_TYPES = ['a', 'b'].map((code) => ({
  code,
  label: `letto ${code}`,
  plural: `letti ${code}`,
  shortSingular: code,
  shortPlural: code + code,
}));

// 7 and 6 beds of one type are capped at 10. In the last row, five unknown types and a fill the
// six places, so b is dropped, and the unknown types get no text.
it.each([
  ['a1', '1 letto a'],
  ['a7 a6', '10 letti a'],
  ['a1 b2', '3 letti (1 a, 2 bb)'],
  ['a11 z1', null],
  ['p1 q1 r1 s1 t1 a1 b1', '1 letto a'],
])('the beds %s are shown as %s', (rows, line) => {
  const beds = rows.split(' ').map((row) => ({ type: row.charAt(0), count: Number(row.slice(1)) }));
  expect(bedsSummary(beds, BED_TYPES)).toBe(line);
});

it('a sea view among the amenities only conflicts with a different view', () =>
  expect(['LAGO', 'MARE', ''].map((view) => isSeaViewConflict(view, [7, ' Vista Mare ']))).toEqual([
    true,
    false,
    false,
  ]));
