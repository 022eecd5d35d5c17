import { groupBy } from '../../core/text/values';
import {
  findAgeBandProblem,
  guestAgeBandFormToPayload,
  type BandProblem,
  type GuestAgeBandForm,
} from '../../hotel/guestAgeBandForm';
import { readNumbers, type NumberedRow } from './numberedRowsModel';

/** A hotel in the form: age bands, room types, rooms and floors. */

/** `id` is the stored band's ID, so the row needs one of its own. */
export interface HotelBandRow extends GuestAgeBandForm {
  rowId: string;
}

export interface HotelTypeRow {
  id: string;
  name: string;
  capacity: string;
  price: string;
  /** The maximum number of guests in each band, by its `rowId`. Missing or empty means no limit of its own. */
  bandLimits: Record<string, string>;
}

export interface HotelRoomRow extends NumberedRow {
  /** Empty until a type is chosen. */
  typeRowId: string;
}

export interface HotelFloorRow {
  id: string;
  floor: string;
  roomNumbers: string[];
}

/** `detailByNumber` contains the first row of each number. */
export function parseHotelRoomRows(rows: readonly HotelRoomRow[]) {
  const { numbers, duplicates, firstRows } = readNumbers(rows);
  return { numbers, duplicates, detailByNumber: firstRows };
}

export const namedTypes = (types: readonly HotelTypeRow[]) => types.filter(({ name }) => name.trim() !== '');

/** Bands without a name are neither checked nor saved. */
export const namedBands = (bands: readonly HotelBandRow[]) =>
  bands.filter(({ label }) => label.trim() !== '');

/** Returns the first band that can't be saved, with the field that is wrong. */
export function firstGuestBandProblem(
  rows: readonly HotelBandRow[],
): (BandProblem & { rowId: string }) | undefined {
  // New rows have no stored ID yet, so their position identifies them.
  const forms = namedBands(rows).map((row, index) => ({ ...row, id: index + 1 }));
  const bands = forms.map((form, index) => ({ id: form.id, ...guestAgeBandFormToPayload(form, index) }));
  for (const form of forms) {
    const problem = findAgeBandProblem(form, bands);
    if (problem) return { ...problem, rowId: form.rowId };
  }
  return undefined;
}

export const firstGuestBandRowError = (rows: readonly HotelBandRow[]) =>
  firstGuestBandProblem(rows)?.message ?? null;

/** Returns the names that appear more than once. Upper and lower case make no difference. */
export function duplicateRoomTypeNames(types: readonly HotelTypeRow[]): string[] {
  const byName = groupBy(
    namedTypes(types).map(({ name }) => name.trim()),
    (name) => name.toLowerCase(),
  );
  return [...byName.values()].flatMap((names) => (names.length > 1 ? names.slice(-1) : []));
}

export function roomsWithoutType(rooms: readonly HotelRoomRow[], types: readonly HotelTypeRow[]): string[] {
  const typeIds = new Set(namedTypes(types).map(({ id }) => id));
  return rooms
    .filter(({ number, typeRowId }) => number.trim() !== '' && !typeIds.has(typeRowId))
    .map(({ number }) => number.trim());
}
