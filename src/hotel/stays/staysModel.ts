import { asArray, joinWithDots, pluralize } from '../../core/text/values';
import type { BillingUnit } from '../hotelModel';

/** How many guests of a stay are exempt from the tourist tax for the same reason. */
export interface StayExemption {
  esenzioneId: number;
  persone: number;
}

export interface HotelStay {
  id: number;
  roomId: number;
  roomNumber: string;
  roomTypeName?: string | null;
  guestName: string;
  guestEmail?: string | null;
  guestPhone?: string | null;
  billingUnit: BillingUnit;
  /** Local time, never UTC: 2026-03-05T14:00 */
  checkinAt: string;
  checkoutAt: string;
  adults: number;
  children: number;
  notes?: string | null;
  /** After a check-out, a cancellation or a no-show, the server uses statuses of its own. */
  status: 'RESERVED' | 'PENDING_CONFIRMATION' | 'CHECKED_IN' | (string & {});
  totalAmountCents?: number | null;
  /** The amount paid online. */
  paidAmountCents?: number | null;
  paidAt?: string | null;
  tassaSoggiornoCents?: number | null;
  tassaSoggiornoIncassataOnlineCents?: number | null;
  /** Null if nothing was declared yet, empty if nobody is exempt. */
  tassaSoggiornoEsenti?: StayExemption[] | null;
}

export type NewStay = Pick<
  HotelStay,
  | 'roomId'
  | 'guestName'
  | 'guestEmail'
  | 'guestPhone'
  | 'billingUnit'
  | 'checkinAt'
  | 'checkoutAt'
  | 'adults'
  | 'children'
  | 'notes'
>;

/**
 * True for the same guest at the same times. The room may differ: if the first attempt was stored without an answer,
 * its room is taken, and staff choose another. The server may add seconds to the times.
 */
export const isSameVisit = (body: NewStay) => (stay: HotelStay) =>
  stay.guestName.trim() === body.guestName.trim() &&
  stay.checkinAt.startsWith(body.checkinAt) &&
  stay.checkoutAt.startsWith(body.checkoutAt);

/** Today's stays, as the server groups them. A stay may be in several lists. */
export interface HotelStaysBoard {
  arrivals: HotelStay[];
  inHouse: HotelStay[];
  departures: HotelStay[];
  /** Stays that include today, but whose guest hasn't checked in. */
  reservedInHouse: HotelStay[];
  /** Booked without a payment. They only become valid when the hotel has called the guest back. */
  pendingConfirmation: HotelStay[];
}

/** Fills in missing names, because guests may have deleted their accounts. */
export const tidyStays = (stays: unknown) =>
  asArray<HotelStay>(stays).map((stay) => (stay.guestName ? stay : { ...stay, guestName: 'Senza nome' }));

export const tidyBoard = (board: Partial<HotelStaysBoard>): HotelStaysBoard => ({
  arrivals: tidyStays(board.arrivals),
  inHouse: tidyStays(board.inHouse),
  departures: tidyStays(board.departures),
  reservedInHouse: tidyStays(board.reservedInHouse),
  pendingConfirmation: tidyStays(board.pendingConfirmation),
});

export const isCheckedIn = ({ status }: Pick<HotelStay, 'status'>) => status === 'CHECKED_IN';
export const isPending = ({ status }: HotelStay) => status === 'PENDING_CONFIRMATION';
const isAwaited = (stay: HotelStay) => stay.status === 'RESERVED' || isPending(stay);
export const hasArrivalDayCome = ({ checkinAt }: HotelStay, today: string) => checkinAt.slice(0, 10) <= today;

const NEVER_CAME = /PENDING|PAYMENT|CANCEL|REJECT|EXPIRE|NO_SHOW/;

/** Excludes all other statuses, because the server has its own name for the one after a check-out. */
export const hasLeft = (stay: HotelStay, today: string) =>
  !isAwaited(stay) && !isCheckedIn(stay) && !NEVER_CAME.test(stay.status) && hasArrivalDayCome(stay, today);

/** True if the guest has left, cancelled or never arrived. The server may still list the stay. */
export const isOver = (board: HotelStaysBoard, { id }: HotelStay) =>
  !staysOnBoard(board).some((stay) => stay.id === id && (isAwaited(stay) || isCheckedIn(stay)));

/** Returns the stays of all lists. A stay that is in several lists is repeated. */
export const staysOnBoard = (board: HotelStaysBoard): HotelStay[] => Object.values(board).flat();

/**
 * Returns the rooms that aren't free tonight. The room's status isn't enough: it stays AVAILABLE until the guest checks
 * in, and sometimes even after that.
 */
export const roomsHeldTonight = (board: HotelStaysBoard, today: string) =>
  new Set(
    staysOnBoard(board)
      .filter(
        (stay) =>
          isCheckedIn(stay) ||
          (isAwaited(stay) && hasArrivalDayCome(stay, today) && today < stay.checkoutAt.slice(0, 10)),
      )
      .map(({ roomId }) => roomId),
  );

export type BoardColumn = 'arrivals' | 'inHouse' | 'departures';

/** A guest without a check-in is only listed under "In casa" if no other column shows them. */
export function boardColumns(board: HotelStaysBoard): Record<BoardColumn, HotelStay[]> {
  const { arrivals, inHouse, departures, reservedInHouse } = board;
  const shown = new Set([...arrivals, ...inHouse, ...departures].map(({ id }) => id));
  return {
    arrivals,
    inHouse: [...inHouse, ...reservedInHouse.filter(({ id }) => !shown.has(id))],
    departures,
  };
}

/** Decides what a card offers, depending on its column and the stay's status. */
export function stayOffers(stay: HotelStay, column: BoardColumn, today: string) {
  return {
    checkIn: column !== 'departures' && !isCheckedIn(stay),
    checkOut: column !== 'arrivals',
    noShow: column === 'departures' && isAwaited(stay) && hasArrivalDayCome(stay, today),
    withoutCheckIn: column === 'inHouse' && !isCheckedIn(stay),
  };
}

export function boardAfterCheckIn(board: HotelStaysBoard, stay: HotelStay): HotelStaysBoard {
  const entered = { ...stay, status: 'CHECKED_IN' };
  const others = boardWithout(board, stay);
  const updated = (stays: HotelStay[]) => stays.map((one) => (one.id === stay.id ? entered : one));
  return {
    ...others,
    arrivals: updated(board.arrivals),
    departures: updated(board.departures),
    inHouse: [...others.inHouse, entered],
  };
}

export const boardWithout = (board: HotelStaysBoard, stay: HotelStay) =>
  mapLists(board, (stays) => stays.filter(({ id }) => id !== stay.id));

export const boardWith = (board: HotelStaysBoard, id: number, fields: Partial<HotelStay>) =>
  mapLists(board, (stays) => stays.map((stay) => (stay.id === id ? { ...stay, ...fields } : stay)));

const mapLists = (board: HotelStaysBoard, change: (stays: HotelStay[]) => HotelStay[]) =>
  tidyBoard(Object.fromEntries(Object.entries(board).map(([list, stays]) => [list, change(stays)])));

export const exemptCount = (exemptions: readonly StayExemption[]) =>
  exemptions.reduce((sum, { persone }) => sum + (persone ?? 0), 0);

/** "2 adulti, 1 bambino" */
export const partyText = ({ adults, children }: HotelStay) =>
  pluralize(adults, 'adulto', 'adulti') +
  (children > 0 ? `, ${pluralize(children, 'bambino', 'bambini')}` : '');

/** "Camera 304 · Doppia · 2 adulti" */
export const bookedRoomText = (stay: HotelStay) =>
  joinWithDots(`Camera ${stay.roomNumber}`, stay.roomTypeName, partyText(stay));
