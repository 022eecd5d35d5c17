import { groupBy } from '../../core/text/values';
import {
  findAgeBandProblem,
  guestAgeBandFormToPayload,
  type BandProblem,
  type GuestAgeBandForm,
} from '../../hotel/guestAgeBandForm';
import { readNumbers, type NumberedRow } from './numberedRowsModel';

/** A hotel while it is being typed: bands of age, types of room, the rooms themselves and their floors. */

/** `id` is that of the stored band, so the row has a name of its own. */
export interface HotelBandRow extends GuestAgeBandForm {
  rowId: string;
}

export interface HotelTypeRow {
  id: string;
  name: string;
  capacity: string;
  price: string;
  /** The most guests of a band, by the band's `rowId`. None or an empty text: no limit of its own. */
  bandLimits: Record<string, string>;
}

export interface HotelRoomRow extends NumberedRow {
  /** Empty while no type is chosen. */
  typeRowId: string;
}

export interface HotelFloorRow {
  id: string;
  floor: string;
  roomNumbers: string[];
}

/** `detailByNumber` holds the first row of each number. */
export function parseHotelRoomRows(rows: readonly HotelRoomRow[]) {
  const { numbers, duplicates, firstRows } = readNumbers(rows);
  return { numbers, duplicates, detailByNumber: firstRows };
}

export const namedTypes = (types: readonly HotelTypeRow[]) => types.filter(({ name }) => name.trim() !== '');

/** Bands without a name are neither checked nor saved. */
export const namedBands = (bands: readonly HotelBandRow[]) =>
  bands.filter(({ label }) => label.trim() !== '');

/** The first band that the hotel could not keep, with the field that is wrong. */
export function firstGuestBandProblem(
  rows: readonly HotelBandRow[],
): (BandProblem & { rowId: string }) | undefined {
  // None of the rows is stored yet, so each is told from the others by its place.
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

/** Names that differ by their case alone are one name. */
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
