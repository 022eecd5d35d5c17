/*
 * Wraps the endpoints for rooms, room types, rate periods and age bands, and defines the query
 * under which each list is cached. The lists pass through functions that fill in defaults, so that
 * screens can rely on fields the server may leave out. The writes leave the cache alone:
 * hotelWrites.ts calls many of them and then patches the lists under the query keys defined here.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, putRecord, readList } from '../core/http/apiClient';
import { withDefaults } from '../core/http/withDefaults';
import { GUEST_AGE_BANDS_QUERY_KEY } from './guestAgeBands';
import {
  tidyRoom,
  tidyRoomType,
  type GuestAgeBand,
  type GuestAgeBandBody,
  type HotelRoom,
  type HotelRoomBody,
  type RatePeriod,
  type RatePeriodBody,
  type RoomStatus,
  type RoomType,
  type RoomTypeBody,
} from './hotelModel';

// ── Rooms ───────────────────────────────────────────────────────────────────────────────────────────

const ROOMS = '/api/hotel/rooms';

export const listHotelRooms = async () => (await readList<HotelRoom>(ROOMS)).map(tidyRoom);

/**
 * A stale time of 0 marks the list as outdated as soon as it arrives. By default, a screen that
 * mounts then shows the cached rows and reads them again in the background.
 */
export const hotelRoomsQuery = queryOptions({
  queryKey: ['hotel-rooms'],
  queryFn: listHotelRooms,
  staleTime: 0,
});

/**
 * Unlike the functions for room types, this one doesn't pass the answer through tidyRoom.
 */
export const createHotelRoom = (body: HotelRoomBody) => postRecord<HotelRoom>(ROOMS, body);

export const updateHotelRoom = (id: number, body: HotelRoomBody) =>
  putRecord<HotelRoom>(`${ROOMS}/${id}`, body);

export const deleteHotelRoom = (id: number) => apiClient.delete(`${ROOMS}/${id}`);

/**
 * Sends the status alone to its own endpoint, so a status change needs no complete HotelRoomBody.
 */
export const setHotelRoomStatus = (id: number, status: RoomStatus) =>
  apiClient.patch(`${ROOMS}/${id}/status`, { status });

// ── Room types ──────────────────────────────────────────────────────────────────────────────────────

const TYPES = '/api/hotel/room-types';

/**
 * tidyRoomType also fills gaps from other values: empty billingUnits become NIGHTLY, and an empty
 * photo list takes the imageUrl if there is one.
 */
export const listRoomTypes = async () => (await readList<RoomType>(TYPES)).map(tidyRoomType);

export const roomTypesQuery = queryOptions({
  queryKey: ['hotel-room-types'],
  queryFn: listRoomTypes,
  staleTime: 0,
});

/** Refreshed together: rooms show their type's name, and whether a type is published may depend on its rooms. */
export const roomKeys = [hotelRoomsQuery.queryKey, roomTypesQuery.queryKey];

/**
 * Tidied like the rows of the list, because hotelWrites puts the result straight into the cached
 * list beside them.
 */
export const createRoomType = async (body: RoomTypeBody) =>
  tidyRoomType(await postRecord<RoomType>(TYPES, body));

export const updateRoomType = async (id: number, body: RoomTypeBody) =>
  tidyRoomType(await putRecord<RoomType>(`${TYPES}/${id}`, body));

export const deleteRoomType = (id: number) => apiClient.delete(`${TYPES}/${id}`);

// ── Rate periods ────────────────────────────────────────────────────────────────────────────────────

const periodsOf = (roomTypeId: number) => `${TYPES}/${roomTypeId}/rate-periods`;

/**
 * Only the name gets a default. Absent daily or hourly prices stay absent, and basePriceCents then
 * uses the nightly price.
 */
export const listRatePeriods = async (roomTypeId: number) =>
  (await readList<RatePeriod>(periodsOf(roomTypeId))).map(withDefaults<RatePeriod>({ name: '' }));

/**
 * The room type's id is part of the key, so each type has its own cached list. The same id is
 * needed to find that list again after a write.
 */
export const ratePeriodsQuery = (roomTypeId: number) =>
  queryOptions({
    queryKey: ['hotel-rate-periods', roomTypeId],
    queryFn: () => listRatePeriods(roomTypeId),
    staleTime: 0,
  });

/**
 * Neither this function nor hotelWrites adds the period to the cached list, so the caller has to
 * refresh or patch ratePeriodsQuery for this room type.
 */
export const createRatePeriod = (roomTypeId: number, body: RatePeriodBody) =>
  apiClient.post(periodsOf(roomTypeId), body);

export const updateRatePeriod = (roomTypeId: number, periodId: number, body: RatePeriodBody) =>
  apiClient.put(`${periodsOf(roomTypeId)}/${periodId}`, body);

export const deleteRatePeriod = (roomTypeId: number, periodId: number) =>
  apiClient.delete(`${periodsOf(roomTypeId)}/${periodId}`);

// ── Age bands ───────────────────────────────────────────────────────────────────────────────────────

const BANDS = '/api/hotel/guest-age-bands';

/**
 * A band without a maxAge is read as the adults' band, which is the meaning of null in that field.
 */
const tidyBand = withDefaults<GuestAgeBand>({ label: '', maxAge: null });

export const listGuestAgeBands = async () => (await readList<GuestAgeBand>(BANDS)).map(tidyBand);

export const guestAgeBandsQuery = queryOptions({
  queryKey: GUEST_AGE_BANDS_QUERY_KEY,
  queryFn: listGuestAgeBands,
  staleTime: 0,
});

/** Refreshed together, because the guest limits of room types refer to the bands. */
export const bandKeys = [guestAgeBandsQuery.queryKey, roomTypesQuery.queryKey];

export const createGuestAgeBand = async (body: GuestAgeBandBody) =>
  tidyBand(await postRecord<GuestAgeBand>(BANDS, body));

export const updateGuestAgeBand = async (id: number, body: GuestAgeBandBody) =>
  tidyBand(await putRecord<GuestAgeBand>(`${BANDS}/${id}`, body));

export const deleteGuestAgeBand = (id: number) => apiClient.delete(`${BANDS}/${id}`);

/** Needs the ids of all bands, in their new order. */
export const reorderGuestAgeBands = (ids: number[]) => apiClient.put(`${BANDS}/reorder`, ids);
