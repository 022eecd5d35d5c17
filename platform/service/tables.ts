/*
 * Keeps a venue's tables and rooms and serves the endpoints for listing, creating, changing,
 * deleting and freeing tables, and for their QR codes. New tables pass through one function that
 * fills in defaults and a fresh token. Replies that describe tables are built by `describeTables`,
 * which adds the room name, event title and current order status, and leaves the token out. Orders
 * are linked to a table by its number, not its ID, so routes that deal with orders look the number
 * up first.
 */
import type { DiningRoom, DiningTable } from '../../src/service/tables/tablesModel';
import { atLeast, flag, integer, json, listOf, orNull, read, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { drawQrCode } from '../kit/png';
import { refuse } from '../kit/refusal';
import { newCodeSecret } from '../kit/secrets';
import { file, type Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { closeOrdersAt, finishedGuests, openOrdersAt, serviceStatuses } from './orders';
import { eventTitle } from '../marketing/eventRecords';
import { staff } from '../venue/staff';
import { closeSplitSession } from '../cassa/splitSessions';
import { readTableWish } from './tableWish';
import { restaurants } from '../venue/venues';

/**
 * The omitted fields are worked out on reading, so a stored table can't disagree with its room,
 * event or orders.
 */
type StoredTable = Omit<DiningTable, 'roomName' | 'menuEventTitle' | 'currentServiceStatus'> & {
  /** Part of the address in the printed QR code. Proves that a guest is at the table. */
  qrToken: string;
};

export const diningTables = venueTable<StoredTable>('diningTables');
export const diningRooms = venueTable<DiningRoom>('diningRooms');

// ── Tables ──────────────────────────────────────────────────────────────────────────────────────────

const byNumber = (left: Stored<StoredTable>, right: Stored<StoredTable>) =>
  left.tableNumber - right.tableNumber;

/**
 * Returns the tables by number, as clients receive them. Statuses and room names are collected
 * once for the whole list, not for each table.
 */
function describeTables(venue: Venue, tables: readonly Stored<StoredTable>[]): DiningTable[] {
  const statuses = serviceStatuses(venue);
  const rooms = new Map(
    diningRooms(venue)
      .all()
      .map(({ id, name }) => [id, name]),
  );
  // Taking `qrToken` out here keeps it from clients that only list tables. A table without a room,
  // or whose room no longer exists, gets null as its room name.
  return tables.toSorted(byNumber).map(({ qrToken: _secret, ...table }) => ({
    ...table,
    roomName: rooms.get(table.roomId ?? 0) ?? null,
    menuEventTitle: eventTitle(venue, table.menuEventId),
    currentServiceStatus: statuses.get(table.tableNumber) ?? null,
  }));
}

const describeTable = (venue: Venue, table: Stored<StoredTable>) => describeTables(venue, [table])[0];

type NewTable = Pick<StoredTable, 'tableNumber' | 'capacity'> & Partial<StoredTable>;

/**
 * The given fields come last and replace the defaults. A field passed as undefined would replace
 * its default too, so leave it out instead.
 */
const keepTable = (venue: Venue, table: NewTable) =>
  diningTables(venue).add({
    active: true,
    reservationsEnabled: true,
    roomId: null,
    menuEventId: null,
    qrToken: newCodeSecret(),
    ...table,
  });

/** Adds a table for each capacity. Their numbers follow the highest existing one. */
export function addTables(
  venue: Venue,
  capacities: readonly (number | null)[],
  roomId: number | null = null,
): Stored<StoredTable>[] {
  const taken = diningTables(venue).all();
  // Gaps aren't filled: after tables 1, 2 and 7 comes 8. The leading 0 makes the first table of an
  // empty venue number 1, as `Math.max` without arguments gives -Infinity.
  const next = Math.max(0, ...taken.map(({ tableNumber }) => tableNumber)) + 1;
  return capacities.map((capacity, index) =>
    keepTable(venue, { tableNumber: next + index, capacity, roomId }),
  );
}

/**
 * Adds one table with a number chosen by staff. The number must be free in this venue, because
 * orders find their table by it.
 */
export function addTable(venue: Venue, body: unknown): Stored<StoredTable> {
  const { tableNumber } = readAll(body, { tableNumber: integer });
  const { capacity = null, menuEventId = null } = read(body, {
    capacity: orNull(integer),
    menuEventId: orNull(integer),
  });
  if (tableNumber < 1) refuse(400, 'Il numero del tavolo parte da 1.');
  if (capacity !== null && capacity < 1) refuse(400, 'Un tavolo ha almeno un posto.');
  if (diningTables(venue).find((table) => table.tableNumber === tableNumber))
    refuse(409, `Il tavolo ${tableNumber} c'è già.`);
  return keepTable(venue, { tableNumber, capacity, menuEventId });
}

/**
 * Refuses while orders are open, since they refer to the table by number and are closed by freeing
 * it. Takeaway orders placed there don't count, as they have no table number.
 */
function removeTable(venue: Venue, id: number): void {
  const { tableNumber } = diningTables(venue).get(id);
  if (openOrdersAt(venue, tableNumber).length > 0)
    refuse(409, `Il tavolo ${tableNumber} ha ordini aperti: liberalo prima di eliminarlo.`);
  diningTables(venue).remove(id);
}

// ── QR codes ────────────────────────────────────────────────────────────────────────────────────────

const orderPathOf = (platform: Platform, venue: Venue, { tableNumber, qrToken }: Stored<StoredTable>) =>
  `/r/${restaurants(platform).get(venue.id).slug}/order?t=${tableNumber}&qr=${qrToken}`;

/**
 * Returns the full address for the QR code, while `orderPathOf` gives only the path.
 */
export const orderAddressOf = (platform: Platform, venue: Venue, table: Stored<StoredTable>) =>
  platform.link(orderPathOf(platform, venue, table));

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const groupOfTables = {
  count: atLeast(1, integer),
  capacity: orNull(atLeast(1, integer)),
};
/**
 * Applies to the sum of all groups in one request. Tables created from a sentence have their own,
 * lower limit in `readTableWish`.
 */
export const MOST_AT_ONCE = 200;

export function tableRoutes(server: Server): void {
  const mayEdit = staff('TABLES');

  server.get('/api/tables', staff(), ({ venue }) => describeTables(venue, diningTables(venue).all()));

  server.get('/api/tables/null-capacity-count', staff(), ({ venue }) => ({
    nullCapacityCount: diningTables(venue).where(({ capacity }) => capacity === null).length,
  }));

  server.post('/api/tables', mayEdit, ({ venue, body }) => describeTable(venue, addTable(venue, body)));

  server.post('/api/tables/bulk', mayEdit, ({ venue, body }) => {
    const groups = readAll(body, { groups: listOf(json) }).groups.map((group) =>
      readAll(group, groupOfTables),
    );
    // The total is checked before the list is built, so a huge count is refused without filling an
    // array of that size.
    const count = groups.reduce((sum, group) => sum + group.count, 0);
    if (count > MOST_AT_ONCE) refuse(400, `Si creano al massimo ${MOST_AT_ONCE} tavoli alla volta.`);
    // Two groups, 2 tables with 4 seats and 1 without a capacity, become [4, 4, null].
    const capacities = groups.flatMap((group) => Array<number | null>(group.count).fill(group.capacity));
    return describeTables(venue, addTables(venue, capacities));
  });

  // If the wish names no usable number, the list is empty: nothing is added, and the message asks
  // how many tables are wanted.
  server.post('/api/tables/ai/generate', mayEdit, ({ venue, body }) => {
    const { capacities, message } = readTableWish(body);
    addTables(venue, capacities);
    return { created: capacities.length, message, assistantMessage: message };
  });

  // An inactive table stays in the list, but staff can't take orders for it.
  server.patch('/api/tables/:id/active', mayEdit, ({ venue, id, body }) => {
    diningTables(venue).change(id, readAll(body, { active: flag }));
  });
  server.patch('/api/tables/:id/reservations-enabled', mayEdit, ({ venue, id, body }) => {
    diningTables(venue).change(id, readAll(body, { reservationsEnabled: flag }));
  });
  server.patch('/api/tables/:id/room', mayEdit, ({ venue, id, body }) => {
    const { roomId } = readAll(body, { roomId: orNull(integer) });
    // The room itself isn't needed. The lookup keeps a table from being assigned to a room that
    // doesn't exist, while null takes it out of its room.
    if (roomId !== null) diningRooms(venue).get(roomId);
    return describeTable(venue, diningTables(venue).change(id, { roomId }));
  });
  server.delete('/api/tables/:id', mayEdit, ({ venue, id }) => removeTable(venue, id));

  server.get('/api/tables/:id/qr', mayEdit, ({ platform, venue, id }) =>
    file(drawQrCode(orderAddressOf(platform, venue, diningTables(venue).get(id))), 'image/png'),
  );
  // The token is part of the printed address, so codes printed earlier no longer carry the table's
  // current token and must be printed again.
  server.post('/api/tables/:id/qr-token/regenerate', mayEdit, ({ platform, venue, id }) => ({
    orderUrl: orderPathOf(platform, venue, diningTables(venue).change(id, { qrToken: newCodeSecret() })),
  }));

  // An entry disappears when its table is freed or a new order is placed there.
  server.get('/api/tables/guest-finished', staff(), ({ venue }) => finishedGuests(venue).all());

  // Frees a table after its guests have left: closes its open orders, ends the seating, forgets
  // that the guests had finished and closes the split session. The table itself stays.
  server.post(
    '/api/tables/:id/clear',
    staff('TABLES', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    ({ platform, venue, id }) => {
      const { tableNumber } = diningTables(venue).get(id);
      closeOrdersAt(platform, venue, tableNumber);
      closeSplitSession(venue, tableNumber);
    },
  );
}
