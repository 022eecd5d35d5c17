import { asArray, joinWithDots, pluralize } from '../../core/text/values';
import type { BillingUnit } from '../hotelModel';

/** How many people of a stay fall under one exemption from the tourist tax. */
export interface StayExemption {
  esenzioneId: number;
  persone: number;
}

/** One guest's stay in one room. */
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
  /** The states after check-out, cancellation and no-show are the server's. */
  status: 'RESERVED' | 'PENDING_CONFIRMATION' | 'CHECKED_IN' | (string & {});
  totalAmountCents?: number | null;
  /** Collected online. */
  paidAmountCents?: number | null;
  paidAt?: string | null;
  tassaSoggiornoCents?: number | null;
  tassaSoggiornoIncassataOnlineCents?: number | null;
  /** Null: nobody has declared anything yet. Empty: nobody is exempt. */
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
 * The same guest on the same days. The room doesn't count: who finds it taken by his own unanswered attempt
 * chooses the next one. An answer may write its times with seconds.
 */
export const isSameVisit = (body: NewStay) => (stay: HotelStay) =>
  stay.guestName.trim() === body.guestName.trim() &&
  stay.checkinAt.startsWith(body.checkinAt) &&
  stay.checkoutAt.startsWith(body.checkoutAt);

/** Today, as the server sees it. A stay may stand in several lists. */
export interface HotelStaysBoard {
  arrivals: HotelStay[];
  inHouse: HotelStay[];
  departures: HotelStay[];
  /** Their period covers today, but the guest has not checked in. */
  reservedInHouse: HotelStay[];
  /** Booked without payment: valid only once the hotel has called back. */
  pendingConfirmation: HotelStay[];
}

/** A guest who has deleted his account may be left without a name. */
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

/** The server has its own name for the state after a check-out, so it is told by what it isn't. */
export const hasLeft = (stay: HotelStay, today: string) =>
  !isAwaited(stay) && !isCheckedIn(stay) && !NEVER_CAME.test(stay.status) && hasArrivalDayCome(stay, today);

/** Neither awaited nor in house any more: left, cancelled or never arrived. The server may go on listing it. */
export const isOver = (board: HotelStaysBoard, { id }: HotelStay) =>
  !staysOnBoard(board).some((stay) => stay.id === id && (isAwaited(stay) || isCheckedIn(stay)));

/** Each stay once for every list in which it stands. */
export const staysOnBoard = (board: HotelStaysBoard): HotelStay[] => Object.values(board).flat();

/**
 * A room stays AVAILABLE until its guest checks in, and may be called so while he is in it. The next guest at the door
 * needs another one.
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

/** A guest without check-in stands under "In casa" only when no other column shows him. */
export function boardColumns(board: HotelStaysBoard): Record<BoardColumn, HotelStay[]> {
  const { arrivals, inHouse, departures, reservedInHouse } = board;
  const shown = new Set([...arrivals, ...inHouse, ...departures].map(({ id }) => id));
  return {
    arrivals,
    inHouse: [...inHouse, ...reservedInHouse.filter(({ id }) => !shown.has(id))],
    departures,
  };
}

/** What a card offers follows from its column and from the stay's status. */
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
