import { BAND_PRICING_MODES, type GuestAgeBandBody } from '../../src/hotel/hotelModel';
import { nextDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { addName } from '../beach/layout';
import { beachRows, beachSectors, beachUmbrellas } from '../beach/beach';
import { addBlock, isUsed, umbrellaNumbered } from '../beach/umbrellas';
import { guestAgeBands, hotelRooms, roomTypes } from '../hotel/house';
import { hotelStays } from '../hotel/stayRecords';
import {
  atLeast,
  filledText,
  flag,
  integer,
  json,
  listOf,
  oneOf,
  orNull,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Table, Venue } from '../kit/store';
import { openOrdersAt } from '../service/orders';
import { addTable, diningRooms, diningTables } from '../service/tables';

/**
 * Saves the tables, rooms and umbrellas listed in the guided set-up. It adds or changes those in the list, and deletes
 * the others, unless guests have used them. A room such as "12B", which the list can't contain, stays as it is.
 */

const number = atLeast(1, integer);
const amount = orNull(atLeast(0, integer));
const sameName = (left: string, right: string) => left.trim().toLowerCase() === right.trim().toLowerCase();

/** Returns the ID of the row with this name. Adds it if there is none. */
function named<Row extends { id: number; name: string }>(
  table: Table<Row>,
  name: string,
  create: () => NoInfer<Omit<Row, 'id'>>,
): number {
  return (table.find((row) => sameName(row.name, name)) ?? table.add(create())).id;
}

// ── Tables ──────────────────────────────────────────────────────────────────────────────────────────

function saveTables(venue: Venue, body: unknown): void {
  const { tables, rooms } = readAll(body, {
    tables: listOf((row) => readAll(row, { tableNumber: number, capacity: orNull(number) })),
    rooms: listOf((row) => readAll(row, { name: filledText, tableNumbers: listOf(number) })),
  });
  for (const { tableNumber, capacity } of tables) {
    const known = diningTables(venue).find((table) => table.tableNumber === tableNumber);
    if (known) diningTables(venue).change(known.id, { capacity });
    else addTable(venue, { tableNumber, capacity });
  }
  diningTables(venue).removeWhere(
    (table) =>
      !tables.some(({ tableNumber }) => tableNumber === table.tableNumber) &&
      openOrdersAt(venue, table.tableNumber).length === 0,
  );
  diningRooms(venue).removeWhere((room) => !rooms.some(({ name }) => sameName(name, room.name)));
  const roomIds = rooms.map(({ name }) =>
    named(diningRooms(venue), name, () => ({
      name,
      displayOrder: nextDisplayOrder(diningRooms(venue).all()),
      active: true,
    })),
  );
  for (const { id, tableNumber } of diningTables(venue).all()) {
    const place = rooms.findIndex(({ tableNumbers }) => tableNumbers.includes(tableNumber));
    diningTables(venue).change(id, { roomId: roomIds[place] ?? null });
  }
}

// ── Hotel ───────────────────────────────────────────────────────────────────────────────────────────

const band = (row: unknown): Omit<GuestAgeBandBody, 'displayOrder'> =>
  readAll(row, {
    label: filledText,
    minAge: integer,
    maxAge: orNull(integer),
    pricingMode: oneOf(...BAND_PRICING_MODES),
    priceValue: atLeast(0, integer),
    freeQuantity: atLeast(0, integer),
    countsTowardCapacity: flag,
  });

const roomType = (row: unknown) =>
  readAll(row, {
    name: filledText,
    capacity: orNull(number),
    nightlyPriceCents: amount,
    guestLimits: listOf((limit) => readAll(limit, { bandLabel: filledText, maxCount: atLeast(0, integer) })),
  });

function saveHotel(venue: Venue, body: unknown): void {
  const sent = readAll(body, {
    guestBands: listOf(band),
    roomTypes: listOf(roomType),
    rooms: listOf((row) => readAll(row, { number, roomTypeName: orNull(text) })),
    floors: listOf((row) => readAll(row, { floor: integer, roomNumbers: listOf(filledText) })),
  });

  const bands = guestAgeBands(venue);
  bands.removeWhere(({ label }) => !sent.guestBands.some((one) => sameName(one.label, label)));
  const bandIds = sent.guestBands.map((fields, displayOrder) => {
    const known = bands.find(({ label }) => sameName(label, fields.label));
    return (
      known ? bands.change(known.id, { ...fields, displayOrder }) : bands.add({ ...fields, displayOrder })
    ).id;
  });

  const types = roomTypes(venue);
  for (const { name, capacity, nightlyPriceCents, guestLimits } of sent.roomTypes) {
    const id = named(types, name, () => ({
      name,
      capacity: 2,
      nightlyPriceCents: 0,
      billingUnits: ['NIGHTLY' as const],
      amenities: [],
      photos: [],
      beds: [],
      view: '',
      displayOrder: nextDisplayOrder(types.all()),
      guestLimits: [],
    }));
    types.change(id, {
      capacity: capacity ?? undefined,
      nightlyPriceCents: nightlyPriceCents ?? undefined,
      guestLimits: guestLimits.map(({ bandLabel, maxCount }) => ({
        bandId:
          bandIds[sent.guestBands.findIndex(({ label }) => sameName(label, bandLabel))] ??
          refuse(400, `La fascia «${bandLabel}» non c'è.`),
        maxCount,
      })),
    });
  }

  saveRooms(venue, sent);
  types.removeWhere(
    ({ id, name }) =>
      !sent.roomTypes.some((one) => sameName(one.name, name)) &&
      !hotelRooms(venue).find(({ roomTypeId }) => roomTypeId === id),
  );
}

interface SentRooms {
  rooms: { number: number; roomTypeName: string | null }[];
  floors: { floor: number; roomNumbers: string[] }[];
}

function saveRooms(venue: Venue, { rooms, floors }: SentRooms): void {
  const table = hotelRooms(venue);
  const isListed = (roomNumber: string) => rooms.some((room) => String(room.number) === roomNumber);
  table.removeWhere(
    ({ id, roomNumber }) =>
      /^[1-9]\d*$/.test(roomNumber) &&
      !isListed(roomNumber) &&
      !hotelStays(venue).find(({ roomId }) => roomId === id),
  );
  for (const { number: wanted, roomTypeName } of rooms) {
    const roomNumber = String(wanted);
    const type = roomTypes(venue).find(({ name }) => sameName(name, roomTypeName ?? ''));
    if (!type) return refuse(400, `Scegli la tipologia della camera ${roomNumber}.`);
    const floor = floors.find(({ roomNumbers }) => roomNumbers.includes(roomNumber))?.floor ?? null;
    const known = table.find((room) => room.roomNumber === roomNumber);
    if (known) table.change(known.id, { roomTypeId: type.id, floor });
    else
      table.add({
        roomNumber,
        roomTypeId: type.id,
        floor,
        notes: null,
        status: 'AVAILABLE',
        housekeepingStatus: 'CLEAN',
      });
  }
}

// ── Beach ───────────────────────────────────────────────────────────────────────────────────────────

/** The row for umbrellas that aren't in any other. */
const FIRST_ROW = 'A';

function saveBeach(venue: Venue, body: unknown): void {
  const { umbrellas, rows } = readAll(body, {
    umbrellas: listOf((row) => readAll(row, { number, lettiniCount: amount, priceCents: amount })),
    rows: listOf((row) =>
      readAll(row, { label: filledText, sector: orNull(text), umbrellaNumbers: listOf(number) }),
    ),
  });
  const table = beachUmbrellas(venue);
  table.removeWhere(
    (umbrella) => !umbrellas.some((one) => one.number === umbrella.number) && !isUsed(venue, umbrella.id),
  );
  for (const { number: wanted, ...fields } of umbrellas) {
    const row = rows.find(({ umbrellaNumbers }) => umbrellaNumbers.includes(wanted));
    const place = { rowLabel: row?.label ?? FIRST_ROW, sector: row?.sector ?? null, ...fields };
    const known = umbrellaNumbered(venue, wanted);
    if (known) table.change(known.id, place);
    else addBlock(venue, { fromNumber: wanted, toNumber: wanted, ...place });
  }
  const used = table.all();
  const note = (names: ReturnType<typeof beachRows>, name: string | null | undefined) => {
    if (name && !names.find((one) => sameName(one.name, name))) addName(names, name);
  };
  for (const { rowLabel, sector } of used) {
    note(beachRows(venue), rowLabel);
    note(beachSectors(venue), sector);
  }
}

export function saveStructures(venue: Venue, body: unknown): void {
  const sent = json(body, 'richiesta');
  if (sent.tables !== undefined) saveTables(venue, body);
  if (sent.hotel !== undefined) saveHotel(venue, sent.hotel);
  if (sent.beach !== undefined) saveBeach(venue, sent.beach);
}
