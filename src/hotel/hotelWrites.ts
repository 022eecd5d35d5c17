/*
 * Sends each write through hotelApi and, once it has succeeded, patches the matching list in the
 * query cache. A rejected request skips the cache step, so the list keeps its old rows and the
 * caller gets the error. The functions at the end serve writes whose answer was lost: they hand
 * confirmedBy a list and a test that tells from its rows whether the change took effect.
 */
import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { queryClient } from '../core/http/queryClient';
import { needsStep } from '../ui/writing/seenStatus';
import { confirmedBy } from '../ui/writing/unconfirmedWrites';
import * as api from './hotelApi';
import type { GuestAgeBandBody, HotelRoom, HotelRoomBody, RoomStatus, RoomTypeBody } from './hotelModel';

/**
 * The writes of the hotel screens on desktop and phone. Each one also updates the cached list, so that the change is
 * visible even if the next read fails. Saving without an id creates a record.
 */

interface Row {
  id: number;
}

/**
 * Replaces the row with the same id, or appends the record if there is none. A list that hasn't
 * been loaded stays undefined, because a list of just the saved record would pass for the complete
 * one.
 */
function putInList<Stored extends Row>({ queryKey }: { queryKey: QueryKey }, saved: Stored): void {
  queryClient.setQueryData<Stored[]>(queryKey, (rows) =>
    rows?.some(({ id }) => id === saved.id)
      ? rows.map((row) => (row.id === saved.id ? saved : row))
      : rows && [...rows, saved],
  );
}

function dropFromList({ queryKey }: { queryKey: QueryKey }, id: number): void {
  queryClient.setQueryData<Row[]>(queryKey, (rows) => rows?.filter((row) => row.id !== id));
}

export async function saveRoom(id: number | undefined, body: HotelRoomBody): Promise<void> {
  putInList(
    api.hotelRoomsQuery,
    await (id === undefined ? api.createHotelRoom(body) : api.updateHotelRoom(id, body)),
  );
}

/** Changes a room's status. Fails if a colleague has changed it in the meantime. */
export async function changeRoomStatus({ id, status: seen }: HotelRoom, status: RoomStatus): Promise<void> {
  const statusIn = (rooms: HotelRoom[]) => rooms.find((room) => room.id === id)?.status;
  // If needsStep answers false, the function ends without a request or a change to the cache.
  if (!(await needsStep(queryClient, api.hotelRoomsQuery, statusIn, { seen, target: status }))) return;
  await api.setHotelRoomStatus(id, status);
  // The answer to the request isn't used. Only the status of the cached row is replaced, and its
  // other fields stay as they were.
  queryClient.setQueryData(api.hotelRoomsQuery.queryKey, (rooms) =>
    rooms?.map((room) => (room.id === id ? { ...room, status } : room)),
  );
}

export async function removeRoom(id: number): Promise<void> {
  await api.deleteHotelRoom(id);
  dropFromList(api.hotelRoomsQuery, id);
}

export async function saveRoomType(id: number | undefined, body: RoomTypeBody): Promise<void> {
  putInList(
    api.roomTypesQuery,
    await (id === undefined ? api.createRoomType(body) : api.updateRoomType(id, body)),
  );
}

/**
 * Patches only the list of room types. Cached rooms keep the deleted type's name until they are
 * read again, for which roomKeys names both lists.
 */
export async function removeRoomType(id: number): Promise<void> {
  await api.deleteRoomType(id);
  dropFromList(api.roomTypesQuery, id);
}

export async function saveBand(id: number | undefined, body: GuestAgeBandBody): Promise<void> {
  putInList(
    api.guestAgeBandsQuery,
    await (id === undefined ? api.createGuestAgeBand(body) : api.updateGuestAgeBand(id, body)),
  );
}

export async function removeBand(id: number): Promise<void> {
  await api.deleteGuestAgeBand(id);
  dropFromList(api.guestAgeBandsQuery, id);
}

export async function orderBands(ids: number[]): Promise<void> {
  await api.reorderGuestAgeBands(ids);
  // Each display order becomes the band's position in ids: with [7, 3], band 7 gets 0 and band 3
  // gets 1. A band missing from ids would get -1 and sort first. The cached array keeps its own
  // order, so readers need sortGuestAgeBands to see the new one.
  queryClient.setQueryData(api.guestAgeBandsQuery.queryKey, (bands) =>
    bands?.map((band) => ({ ...band, displayOrder: ids.indexOf(band.id) })),
  );
}

export async function removeRatePeriod(roomTypeId: number, periodId: number): Promise<void> {
  await api.deleteRatePeriod(roomTypeId, periodId);
  dropFromList(api.ratePeriodsQuery(roomTypeId), periodId);
}

// ── Lost answers ────────────────────────────────────────────────────────────────────────────────────

/** Checks whether a record was deleted. */
const isGoneFrom =
  <Stored extends Row>(list: { queryKey: DataTag<QueryKey, Stored[], Error> }) =>
  (client: QueryClient, id: number) =>
    confirmedBy(list, (rows) => !rows.some((row) => row.id === id))(client);

export const isRoomGone = isGoneFrom(api.hotelRoomsQuery);
export const isRoomTypeGone = isGoneFrom(api.roomTypesQuery);
export const isBandGone = isGoneFrom(api.guestAgeBandsQuery);
/**
 * A function of the room type, because each type has its own list of periods.
 */
export const isRatePeriodGone = (roomTypeId: number) => isGoneFrom(api.ratePeriodsQuery(roomTypeId));

/**
 * A room that is no longer in the list counts as not set, because its status is then undefined.
 */
export const isRoomStatusSet = (client: QueryClient, { id }: HotelRoom, status: RoomStatus) =>
  confirmedBy(
    api.hotelRoomsQuery,
    (rooms) => rooms.find((room) => room.id === id)?.status === status,
  )(client);
