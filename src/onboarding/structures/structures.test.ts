import { describe, expect, it } from 'vitest';
import { emptyGuestAgeBandForm } from '../../hotel/guestAgeBandForm';
import { duplicateRoomTypeNames, firstGuestBandProblem, roomsWithoutType } from './hotelRows';
import { highestNumberFirst, toggleInGroup, withRange } from './numberedRowsModel';
import type { StoredRecords } from '../steps/storedRecords';
import { parseTableRows } from './structureRows';
import { structuresStep, type StructuresForm } from './structuresStep';

const tables = (...rows: [number: string, capacity?: string][]) =>
  rows.map(([number, capacity = ''], index) => ({ id: `r${index}`, number, capacity }));
const numbersOf = (rows?: { number: string }[]) => rows?.map(({ number }) => number);
const newTable = (number: string) => ({ id: number, number, capacity: '' });

describe('the numbers of tables, rooms and umbrellas', () => {
  it('must be plain digits, and a repeated number uses its first row', () => {
    const rows = tables(
      ['07'],
      ['12B'],
      ['0'],
      [''],
      ['12', '0'],
      [' 7 ', '4.5'],
      ['7', '9'],
      ['+7'],
      ['7.0'],
    );
    expect(parseTableRows(rows)).toEqual({
      numbers: [7, 12],
      duplicates: [7],
      payload: [
        { tableNumber: 7, capacity: 4 },
        { tableNumber: 12, capacity: null },
      ],
    });
  });

  it.each([
    ['10', '8', ['8', '9', '10']],
    ['1', '502', undefined],
    ['0', '5', undefined],
    ['1', 'x', undefined],
  ])('can be added as a range from %s to %s if it is valid', (from, to, made) => {
    expect(numbersOf(withRange([], [from, to], newTable))).toEqual(made);
  });

  it('keep their rows when a range is added', () => {
    const rows = tables(['3', '8'], ['5', '2']);
    expect(numbersOf(withRange(rows, ['2', '5'], newTable))).toEqual(['3', '5', '2', '4']);
    expect(withRange([], ['1', '501'], newTable)).toHaveLength(501);
  });

  it('are sorted from the highest, below new rows without a number', () => {
    expect(numbersOf(highestNumberFirst(tables(['2'], [''], ['12B'], ['x'], ['10'])))).toEqual([
      '',
      'x',
      '12B',
      '10',
      '2',
    ]);
  });

  it('belong to one group at most', () => {
    const rooms = [
      { id: 'a', tableNumbers: [1, 3] },
      { id: 'b', tableNumbers: [2] },
    ];
    const moved = toggleInGroup(rooms, 'tableNumbers', 'b', 3);
    expect(moved.map(({ tableNumbers }) => tableNumbers)).toEqual([[1], [2, 3]]);
    expect(toggleInGroup(moved, 'tableNumbers', 'b', 3)[1]?.tableNumbers).toEqual([2]);
  });
});

describe('the form for a hotel', () => {
  const band = (rowId: string, label: string, minAge: string, maxAge?: string) => ({
    ...emptyGuestAgeBandForm(),
    rowId,
    label,
    minAge,
    maxAge: maxAge ?? '',
    noMaxAge: maxAge === undefined,
  });

  it.each([
    ['adjacent ages', [band('a', 'Bambini', '3', '11'), band('b', 'Adulti', '12')], undefined],
    ['a repeated name', [band('a', 'Bambini', '3', '11'), band('b', 'bambini ', '12')], ['a', 'label']],
    ['a missing name', [band('a', ' ', 'x', 'y'), band('b', 'Adulti', '0')], undefined],
    ['overlapping ages', [band('a', 'Bambini', '3', '12'), band('b', 'Adulti', '12')], ['a', 'minAge']],
    ['a missing maximum age', [band('b', 'Bambini', '3', ''), band('a', 'Adulti', '12')], ['b', 'maxAge']],
  ])('checks age bands: %s', (_case, bands, wrong) => {
    const problem = firstGuestBandProblem(bands);
    expect(problem && [problem.rowId, problem.field]).toEqual(wrong);
  });

  it('finds repeated room types, and rooms without a type', () => {
    const type = (id: string, name: string) => ({ id, name, capacity: '', price: '', bandLimits: {} });
    const types = [type('a', 'Doppia'), type('b', ' '), type('c', 'doppia ')];
    expect(duplicateRoomTypeNames(types)).toEqual(['doppia']);
    const room = (number: string, typeRowId: string) => ({ id: number, number, typeRowId });
    const rooms = [room('101', 'a'), room('12B', 'b'), room('102', ''), room(' ', '')];
    expect(roomsWithoutType(rooms, types)).toEqual(['12B', '102']);
  });
});

it('a row of umbrellas in several sectors is shown once for each sector', () => {
  const umbrella = (number: number, sector: string | null) => ({ number, rowLabel: 'A', sector });
  const umbrellas = [umbrella(1, 'Nord'), umbrella(2, 'Nord'), umbrella(3, 'Sud'), umbrella(4, null)];
  const nothing = { tables: [], diningRooms: [], hotelRooms: [], roomTypes: [], ageBands: [] };
  const stored = { ...nothing, umbrellas } as unknown as StoredRecords;
  const rows = structuresStep.toForm(stored).umbrellaRows;
  expect(rows.map(({ label, sector, umbrellaNumbers }) => [label, sector, umbrellaNumbers])).toEqual([
    ['A', 'Nord', [1, 2]],
    ['A', 'Sud', [3]],
    ['A', '', [4]],
  ]);
});

it('asks before a stored table is removed or gets another number, but not before one is added', () => {
  const stored = { tables: tables(['1'], ['2']) } as StructuresForm;
  const ask = (...numbers: string[]) =>
    structuresStep.question?.(
      { ...stored, tables: tables(...numbers.map((one): [string] => [one])) },
      stored,
    );
  expect(ask('1', '2', '3')).toBeUndefined();
  expect(ask('1', '12')?.title).toBe('Togliere il tavolo 2?');
});
