/*
 * Holds the rules and wording for rooms that the components share: length limits, badges,
 * filtering and summary texts. The functions compute from their arguments and change none of them,
 * so they can be called on each render. For the list, `usableFilter` has to run before
 * `filterRooms`, which applies whatever criteria it is given.
 */
import { pluralize } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import {
  ROOM_STATUSES,
  type HotelRoom,
  type HousekeepingStatus,
  type RoomStatus,
  type RoomType,
} from '../hotelModel';
import { formatRoomPrice } from '../roomPricing';

export const MAX_ROOM_NUMBER_LENGTH = 20;
export const MAX_ROOM_NOTES_LENGTH = 255;

export interface Badge {
  label: string;
  tone: 'success' | 'danger' | 'warning' | 'info' | 'neutral';
}

/**
 * `Record` makes the compiler ask for a badge for each status. CLEANING is a key here and in the
 * housekeeping map, but the two describe separate fields of a room.
 */
export const ROOM_STATUS_BADGES: Record<RoomStatus, Badge> = {
  AVAILABLE: { label: 'Libera', tone: 'success' },
  OCCUPIED: { label: 'Occupata', tone: 'danger' },
  CLEANING: { label: 'In pulizia', tone: 'warning' },
  OUT_OF_ORDER: { label: 'Fuori servizio', tone: 'neutral' },
};

export const HOUSEKEEPING_BADGES: Record<HousekeepingStatus, Badge> = {
  DIRTY: { label: 'Sporca', tone: 'danger' },
  CLEANING: { label: 'In pulizia', tone: 'warning' },
  CLEAN: { label: 'Pulita', tone: 'success' },
  INSPECTED: { label: 'Ispezionata', tone: 'info' },
};

/** Leaves out statuses that no room has. */
export const countByStatus = (rooms: readonly HotelRoom[]) =>
  ROOM_STATUSES.map((status) => ({
    status,
    count: rooms.filter((room) => room.status === status).length,
  })).filter(({ count }) => count > 0);

export interface RoomFilter {
  status?: RoomStatus;
  roomTypeId?: number;
  /**
   * An empty string, not undefined, stands for no search, so it can be the value of the input
   * directly.
   */
  search: string;
}

/**
 * Shared by all callers, so it must be copied with a spread, not modified.
 */
export const NO_FILTER: RoomFilter = { search: '' };

/**
 * The limit is inclusive: 8 rooms show no search bar, 9 do.
 */
const MOST_ROOMS_WITHOUT_SEARCH = 8;

export const needsSearch = (rooms: readonly HotelRoom[]) => rooms.length > MOST_ROOMS_WITHOUT_SEARCH;

/** Drops filters whose controls are no longer shown, because nobody could clear them. */
export function usableFilter(filter: RoomFilter, rooms: readonly HotelRoom[]): RoomFilter {
  if (needsSearch(rooms)) return filter;
  // Search and type are dropped together with their bar, but the status chips stay on short lists.
  // A chip exists just for a status that some room has, so the status is kept only if it is found.
  // With 5 rooms and a filter on CLEANING, the filter ends once the last room in CLEANING changes
  // status.
  return { ...NO_FILTER, status: rooms.find(({ status }) => status === filter.status)?.status };
}

/**
 * A room must meet all the criteria. Undefined means a criterion is off.
 */
export const filterRooms = (rooms: readonly HotelRoom[], { status, roomTypeId, search }: RoomFilter) =>
  rooms.filter(
    (room) =>
      (status === undefined || room.status === status) &&
      (roomTypeId === undefined || room.roomTypeId === roomTypeId) &&
      matchesSearch(room.roomNumber, search),
  );

/** Returns the selected type in a room's form: the first one for a new room, undefined if the type was deleted. */
export const chosenType = (types: readonly RoomType[], roomTypeId: number | undefined) =>
  roomTypeId === undefined ? types[0] : types.find(({ id }) => id === roomTypeId);

export const nightlyRate = (type: RoomType) => `${formatRoomPrice(type.nightlyPriceCents)}/notte`;

export function roomsSummary(rooms: readonly HotelRoom[], typeCount: number): string {
  // Comes first, so having no types wins over any room count: a room cannot be saved without a
  // type.
  if (typeCount === 0) return 'Crea prima una tipologia';
  const all = pluralize(rooms.length, 'camera', 'camere', 'Nessuna camera ancora');
  const outOfOrder = rooms.filter(({ status }) => status === 'OUT_OF_ORDER').length;
  // Rooms out of order are also included in the total: with 12 rooms of which 2 are out of order,
  // the text gives 12 and then adds "2 fuori servizio".
  return outOfOrder > 0 ? `${all} · ${outOfOrder} fuori servizio` : all;
}

export const roomTypesCountLabel = (count: number) =>
  pluralize(count, 'tipologia', 'tipologie', 'Nessuna tipologia ancora');
