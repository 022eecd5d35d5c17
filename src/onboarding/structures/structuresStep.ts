/*
 * Turns the venue's stored tables, hotel rooms and umbrellas into editable rows, and those rows
 * back into the body of the save call. `toForm` fills the rows for the three areas, while `toBody`
 * and `problem` look only at the chosen categories. The check and the body parse rows with the
 * same functions, so both agree on which numbers are readable and which are repeated. Within the
 * form, rooms point to types and limits point to age bands by row id; the body replaces these ids
 * with names, so the names must be checked for repeats first.
 */
import { byNumber, type BeachUmbrella } from '../../beach/beachModel';
import { groupBy } from '../../core/text/values';
import { guestAgeBandFormToPayload, guestAgeBandToForm } from '../../hotel/guestAgeBandForm';
import { sortRoomTypes } from '../../hotel/hotelModel';
import { leadingInteger, parseWholeNumber } from '../../core/text/wholeNumbers';
import { parseRoomPrice } from '../../hotel/roomPricing';
import { byTableNumber } from '../../service/tables/tablesModel';
import {
  duplicateRoomTypeNames,
  firstGuestBandRowError,
  namedBands,
  namedTypes,
  parseHotelRoomRows,
  roomsWithoutType,
  type HotelBandRow,
  type HotelFloorRow,
  type HotelRoomRow,
  type HotelTypeRow,
} from './hotelRows';
import {
  parseTableRows,
  parseUmbrellaRows,
  type DiningRoomRow,
  type RowOfUmbrellas,
  type TableRow,
  type UmbrellaRow,
} from './structureRows';
import { saveNewNames } from './renamedStructures';
import type { StoredRecords } from '../steps/storedRecords';
import { defineStep, type StepQuestion } from '../steps/wizardStep';
import { centsToPriceText, numberText, storedRowId } from '../steps/wizardValues';

/**
 * The three readers fill separate keys, so their results can be spread together in `toForm`. Links
 * between rows aren't updated when a number is edited or a row is removed: they may go stale here,
 * and the body functions filter them.
 */
export interface StructuresForm {
  tables: TableRow[];
  diningRooms: DiningRoomRow[];
  /**
   * The order counts, because the position in this list is sent instead of an explicit order.
   */
  guestBands: HotelBandRow[];
  roomTypes: HotelTypeRow[];
  hotelRooms: HotelRoomRow[];
  /**
   * Room numbers are text here, unlike the numeric lists in `diningRooms` and `umbrellaRows`.
   */
  floors: HotelFloorRow[];
  umbrellas: UmbrellaRow[];
  umbrellaRows: RowOfUmbrellas[];
}

/** The step for tables, hotel rooms and umbrellas. Categories that aren't chosen are neither checked nor sent. */
export const structuresStep = defineStep({
  reads: ['tables', 'diningRooms', 'hotelRooms', 'roomTypes', 'ageBands', 'umbrellas'],
  // The arrow function is needed: `readDiningRooms` and `readBeach` are constants declared further
  // down, so using them while the module loads would throw.
  toForm: (stored): StructuresForm => ({
    ...readDiningRooms(stored),
    ...readHotel(stored),
    ...readBeach(stored),
  }),
  path: 'complete-structures',
  // Spreading `false` adds nothing, so the keys of a category that isn't chosen are absent rather
  // than empty.
  toBody: (form, _stored, { categories }) => ({
    ...(categories.includes('RISTORAZIONE') && diningRoomsBody(form)),
    ...(categories.includes('HOTEL') && { hotel: hotelBody(form) }),
    ...(categories.includes('BALNEAZIONE') && { beach: beachBody(form) }),
  }),
  beforeCall: saveNewNames,
  // The first message wins, in the order tables, hotel, beach. Both `false` (not chosen) and
  // `undefined` (no problem) fall through, and the last operand turns a leftover `false` into
  // `undefined`.
  problem: (form, { categories }) =>
    (categories.includes('RISTORAZIONE') && findTablesProblem(form)) ||
    (categories.includes('HOTEL') && findHotelProblem(form)) ||
    (categories.includes('BALNEAZIONE') && findBeachProblem(form)) ||
    undefined,
  question: askAboutRemovedTables,
  failed: 'Non è stato possibile salvare le strutture. Controlla i dati e riprova.',
});

const filled = (text: string) => text.trim() !== '';

// ── Tables ──────────────────────────────────────────────────────────────────────────────────────────

const readDiningRooms = ({ tables, diningRooms }: Pick<StoredRecords, 'tables' | 'diningRooms'>) => ({
  tables: tables.toSorted(byTableNumber).map(({ id, tableNumber, capacity }) => ({
    id: storedRowId(id),
    number: numberText(tableNumber),
    capacity: numberText(capacity),
  })),
  diningRooms: diningRooms.map(({ id, name }) => ({
    id: storedRowId(id),
    name: name ?? '',
    tableNumbers: tables.filter(({ roomId }) => roomId === id).map(({ tableNumber }) => tableNumber),
  })),
});

/**
 * A dining room without a name is left out, but its tables are still sent in `tables`.
 */
function diningRoomsBody({ tables, diningRooms }: StructuresForm) {
  const { numbers, payload } = parseTableRows(tables);
  const rooms = diningRooms.filter(({ name }) => filled(name));
  // A dining room may still list 5 after that table was removed or became 6. Only numbers that are
  // still in the form are sent, so 5 drops out.
  return {
    tables: payload,
    rooms: rooms.map(({ name, tableNumbers }) => ({
      name: name.trim(),
      tableNumbers: tableNumbers.filter((number) => numbers.includes(number)),
    })),
  };
}

/**
 * Only repeats stop the step. Rows such as '' or '12B' have no readable number, so they are
 * neither reported here nor sent. ' 7 ' and '7' do count as a repeat.
 */
function findTablesProblem({ tables }: StructuresForm): string | undefined {
  const { duplicates } = parseTableRows(tables);
  if (duplicates.length === 0) return undefined;
  return `Numeri tavolo ripetuti: ${duplicates.join(', ')}. Ogni tavolo deve avere un numero unico.`;
}

/** The call identifies tables by their number, so changing a number also removes a table. */
function askAboutRemovedTables(form: StructuresForm, stored: StructuresForm): StepQuestion | undefined {
  const { numbers } = parseTableRows(form.tables);
  // With tables 1 and 2 stored, a form with 1 and 12 gives [2], and one with 1, 2 and 3 gives [].
  // A stored number that is changed to unreadable text also counts as removed.
  const removed = parseTableRows(stored.tables).numbers.filter((number) => !numbers.includes(number));
  if (removed.length === 0) return undefined;
  return {
    title: `Togliere ${removed.length === 1 ? 'il tavolo' : 'i tavoli'} ${removed.join(', ')}?`,
    text: 'I QR stampati con questi numeri non funzionano più, e chi ha prenotato lì resta senza tavolo: controlla prima le prenotazioni. Vale anche se hai solo cambiato il numero.',
    confirm: 'Togli e continua',
    back: 'Torna ai tavoli',
    harmless: false,
  };
}

// ── Hotel ───────────────────────────────────────────────────────────────────────────────────────────

function readHotel(stored: Pick<StoredRecords, 'hotelRooms' | 'roomTypes' | 'ageBands'>) {
  const { hotelRooms, roomTypes, ageBands } = stored;
  // A room whose type isn't among the loaded ones gets an empty `typeRowId`, so it points to no
  // row.
  const typeIds = roomTypes.map(({ id }) => id);
  const bandIds = ageBands.map(({ id }) => id);
  // Room numbers are text, and sorting them as text would put '1002' before '101'. Those without a
  // leading integer count as 0.
  const firstNumber = ({ roomNumber }: { roomNumber: string }) => leadingInteger(roomNumber) ?? 0;
  // Rooms without a floor are skipped. The `typeof` test keeps floor 0, which a truthiness test
  // would lose.
  const onFloors = hotelRooms.flatMap(({ floor, roomNumber }) =>
    typeof floor === 'number' ? [{ floor, roomNumber }] : [],
  );
  // Floors are derived from the rooms: 201 on floor 2 and 101 on floor 1 give the rows 1 and 2, in
  // that order. A floor without rooms therefore has no row when the form is loaded.
  return {
    guestBands: ageBands.map((band) => ({
      ...guestAgeBandToForm(band),
      rowId: storedRowId(band.id),
    })),
    roomTypes: sortRoomTypes(roomTypes).map((type) => ({
      id: storedRowId(type.id),
      name: type.name ?? '',
      capacity: numberText(type.capacity),
      price: centsToPriceText(type.nightlyPriceCents),
      bandLimits: Object.fromEntries(
        type.guestLimits
          .filter(({ bandId }) => bandIds.includes(bandId))
          .map(({ bandId, maxCount }) => [storedRowId(bandId), numberText(maxCount)]),
      ),
    })),
    hotelRooms: hotelRooms
      .toSorted((left, right) => firstNumber(left) - firstNumber(right))
      .map(({ id, roomNumber, roomTypeId }) => ({
        id: storedRowId(id),
        number: roomNumber,
        typeRowId: typeIds.includes(roomTypeId) ? storedRowId(roomTypeId) : '',
      })),
    floors: [...groupBy(onFloors, ({ floor }) => floor)]
      .toSorted(([left], [right]) => left - right)
      .map(([floor, rooms]) => ({
        id: storedRowId(floor),
        floor: numberText(floor),
        roomNumbers: rooms.map(({ roomNumber }) => roomNumber),
      })),
  };
}

/**
 * Floors are left out when their number can't be read or when none of their rooms remain in the
 * form.
 */
function hotelBody(form: StructuresForm) {
  const bands = namedBands(form.guestBands);
  const types = namedTypes(form.roomTypes);
  const { numbers, detailByNumber } = parseHotelRoomRows(form.hotelRooms);
  // Rooms hold the row id of their type, but the body names the type. An id that isn't in this
  // map, such as '', gives `null`.
  const typeNames = new Map(types.map(({ id, name }) => [id, name.trim()]));
  // Converted to text because the floors store room numbers as strings, and `includes` wouldn't
  // match 101 with '101'.
  const roomNumbers = numbers.map(String);
  return {
    guestBands: bands.map((band, index) => {
      // `displayOrder` isn't sent: the server uses the order of the list.
      const { displayOrder: _placed, ...body } = guestAgeBandFormToPayload(band, index);
      return body;
    }),
    roomTypes: types.map(({ name, capacity, price, bandLimits }) => ({
      name: name.trim(),
      capacity: leadingInteger(capacity) ?? null,
      nightlyPriceCents: parseRoomPrice(price),
      guestLimits: bands.flatMap(({ rowId, label }) => {
        const maxCount = parseWholeNumber(bandLimits[rowId] ?? '');
        // Only `null` leaves a limit out, so a count of 0 isn't mistaken for an empty field.
        return maxCount === null ? [] : [{ bandLabel: label.trim(), maxCount }];
      }),
    })),
    rooms: numbers.map((number) => ({
      number,
      roomTypeName: typeNames.get(detailByNumber.get(number)?.typeRowId ?? '') ?? null,
    })),
    floors: form.floors
      .map((row) => ({
        floor: leadingInteger(row.floor),
        roomNumbers: row.roomNumbers.filter((number) => roomNumbers.includes(number)),
      }))
      .filter((row) => row.floor !== undefined && row.roomNumbers.length > 0),
  };
}

/**
 * Returns one message at a time: repeated room numbers, then age bands, then type names, then
 * rooms without a type.
 */
function findHotelProblem({
  hotelRooms: rooms,
  guestBands: bands,
  roomTypes: types,
}: StructuresForm): string | undefined {
  const { duplicates } = parseHotelRoomRows(rooms);
  if (duplicates.length > 0)
    return `Numeri camera ripetuti: ${duplicates.join(', ')}. Ogni camera deve avere un numero unico.`;
  const bandError = firstGuestBandRowError(bands);
  if (bandError) return bandError;
  // The body refers to types by name, so two types with the same name couldn't be told apart. Case
  // and outer spaces are ignored: 'Doppia' and 'doppia ' clash.
  const names = duplicateRoomTypeNames(types);
  if (names.length > 0)
    return `Tipologie di camera con lo stesso nome: ${names.join(', ')}. Dai a ognuna un nome diverso.`;
  // A room also counts as lacking a type when its type has no name. Rows with a blank room number
  // are skipped.
  const without = roomsWithoutType(rooms, types);
  return without.length > 0
    ? `Scegli la tipologia per le camere ${without.join(', ')}: ogni camera appartiene a una tipologia (è lì che stanno capienza e prezzo). Se non c'è ancora, creala nel blocco «Tipologie di camera».`
    : undefined;
}

// ── Beach ───────────────────────────────────────────────────────────────────────────────────────────

/** The label for umbrellas without a row. */
const DEFAULT_ROW_LABEL = 'A';

/**
 * Everything in a group shares the same trimmed label and sector, so the first umbrella can supply
 * both for the row. Row A with umbrellas in Nord, in Sud and without a sector gives three rows.
 */
const readBeach = ({ umbrellas }: Pick<StoredRecords, 'umbrellas'>) => ({
  umbrellas: umbrellas.toSorted(byNumber).map(({ id, number, lettiniCount, priceCents }) => ({
    id: storedRowId(id),
    number: numberText(number),
    lettini: numberText(lettiniCount),
    price: centsToPriceText(priceCents),
  })),
  // Also grouped by sector: otherwise, a row with several sectors would move all its umbrellas to the first one.
  umbrellaRows: [...groupBy(umbrellas, rowNameOf)].map(([name, row]) => ({
    id: storedRowId(name),
    label: row[0]?.rowLabel.trim() || DEFAULT_ROW_LABEL,
    sector: row[0]?.sector?.trim() ?? '',
    umbrellaNumbers: row.map(({ number }) => number),
  })),
});

/**
 * Gives 'A / Nord', or just 'A' without a sector. A blank label becomes the default before
 * grouping, so those umbrellas join the ones already labelled 'A'.
 */
const rowNameOf = ({ rowLabel, sector }: BeachUmbrella) =>
  [rowLabel.trim() || DEFAULT_ROW_LABEL, sector?.trim()].filter(Boolean).join(' / ');

/**
 * A row with a blank label is left out, though its umbrellas are still sent in `umbrellas`.
 * Numbers that are no longer in the form are removed from the rows, and a blank sector becomes
 * `null`.
 */
function beachBody({ umbrellas, umbrellaRows }: StructuresForm) {
  const { numbers, detailByNumber } = parseUmbrellaRows(umbrellas);
  return {
    umbrellas: numbers.map((number) => ({
      number,
      lettiniCount: leadingInteger(detailByNumber.get(number)?.lettini ?? '') ?? null,
      priceCents: parseRoomPrice(detailByNumber.get(number)?.price),
    })),
    rows: umbrellaRows
      .filter(({ label }) => filled(label))
      .map(({ label, sector, umbrellaNumbers }) => ({
        label: label.trim(),
        sector: sector.trim() || null,
        umbrellaNumbers: umbrellaNumbers.filter((number) => numbers.includes(number)),
      })),
  };
}

/**
 * Without this check, the second of two rows with number 5 would be lost silently, because
 * `detailByNumber` keeps the first.
 */
function findBeachProblem({ umbrellas }: StructuresForm): string | undefined {
  const { duplicates } = parseUmbrellaRows(umbrellas);
  if (duplicates.length === 0) return undefined;
  return `Numeri ombrellone ripetuti: ${duplicates.join(', ')}. Ogni ombrellone deve avere un numero unico.`;
}
