/*
 * Turns the rooms and today's board into one tile for each room, and the tiles into a one-line
 * summary. For each room, `tileOf` picks the stay that matters most now, and falls back to the
 * room's own status if there is none. A departing guest who shares the room with another stay is
 * nested in that stay's tile, so neither is lost.
 */
import { pluralize, joinWithDots } from '../../core/text/values';
import { sortRoomsByNumber, type HotelRoom } from '../hotelModel';
import { isCheckedIn, type HotelStay, type HotelStaysBoard } from './staysModel';

/** Today's stays on the phone: one tile for each room. */

/** The most urgent state comes first. */
export const ROOM_TILE_STATES = [
  'partenza in ritardo',
  'parte oggi',
  'arriva oggi',
  'in casa · senza check-in',
  'fuori servizio',
  'in pulizia',
  'libera',
  'in casa',
] as const;

export interface RoomBoardTile {
  room: HotelRoom;
  state: (typeof ROOM_TILE_STATES)[number];
  tone: 'neutral' | 'ready' | 'late' | 'other';
  stay?: HotelStay;
  showCheckin?: boolean;
  showCheckout?: boolean;
  /** The tile of the guest who leaves the room on the day on which `stay` begins. */
  leaving?: RoomBoardTile & { stay: HotelStay };
}

function roomTileWithoutStay(room: HotelRoom): RoomBoardTile {
  if (room.status === 'OUT_OF_ORDER') return { room, state: 'fuori servizio', tone: 'late' };
  return room.status === 'CLEANING'
    ? { room, state: 'in pulizia', tone: 'other' }
    : { room, state: 'libera', tone: 'neutral' };
}

/**
 * Late means strictly past the check-out time: for a check-out at 10:00, the tile still says
 * "parte oggi" at 10:00 sharp and turns late just after.
 */
function departureTile(room: HotelRoom, stay: HotelStay, now: Date) {
  const isLate = new Date(stay.checkoutAt) < now;
  return {
    room,
    stay,
    state: isLate ? 'partenza in ritardo' : 'parte oggi',
    tone: isLate ? 'late' : 'ready',
    showCheckout: true,
  } as const;
}

function tileOf(room: HotelRoom, board: HotelStaysBoard, now: Date): RoomBoardTile {
  const isHere = ({ roomId }: HotelStay) => roomId === room.id;
  // An arrival that still has to check in takes precedence over whoever is in the room.
  const arrival = board.arrivals.findLast((stay) => isHere(stay) && !isCheckedIn(stay));
  const departure = board.departures.find(isHere);
  // The departure comes last, so that a different guest who already occupies the room gets the
  // main tile.
  const stay =
    arrival ?? [...board.inHouse, ...board.arrivals, ...board.reservedInHouse].find(isHere) ?? departure;
  if (!stay) return roomTileWithoutStay(room);

  const leaving = departure && departureTile(room, departure, now);
  // True if the chosen stay is itself the one that departs. It is then not nested as `leaving`,
  // which would show the same guest twice.
  const isLeaving = leaving?.stay.id === stay.id;
  const shown = { room, stay, leaving: isLeaving ? undefined : leaving };
  // Has to precede the departure check: a stay that arrives and leaves today needs its check-in
  // first. If stay 7 leaves and stay 9 arrives, the tile shows 9, with the tile of 7 in `leaving`.
  if (arrival) return { ...shown, state: 'arriva oggi', tone: 'ready', showCheckin: true };
  if (isLeaving) return leaving;
  return isCheckedIn(stay)
    ? { ...shown, state: 'in casa', tone: 'other', showCheckout: true }
    : { ...shown, state: 'in casa · senza check-in', tone: 'other', showCheckin: true };
}

export const buildStaysBoardTiles = (rooms: readonly HotelRoom[], board: HotelStaysBoard, now: Date) =>
  sortRoomsByNumber(rooms).map((room) => tileOf(room, board, now));

export function staysBoardSummary(tiles: readonly RoomBoardTile[], pendingCount: number): string {
  const pending = pendingCount > 0 && `${pendingCount} da confermare`;
  const arrivals = tiles.filter(({ state }) => state === 'arriva oggi').length;
  // The prefix "parte" matches both "parte oggi" and "partenza in ritardo". A room where one guest
  // leaves and another arrives counts once here and once among the arrivals.
  const departures = tiles.filter(({ state, leaving }) => leaving || state.startsWith('parte')).length;
  const moves = joinWithDots(
    arrivals > 0 && pluralize(arrivals, 'arrivo', 'arrivi'),
    departures > 0 && pluralize(departures, 'partenza', 'partenze'),
  );
  // Empty if nobody moves, so that the last line can fall back to the pending bookings or to
  // "Nessun movimento oggi".
  const today = tiles.length === 0 ? 'Nessuna camera configurata' : moves && `${moves} oggi`;
  return joinWithDots(today, pending) || 'Nessun movimento oggi';
}
