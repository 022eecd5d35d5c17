import { formatTimeIt, todayInRome } from '../core/text/dates';
import { addDays } from '../core/text/period';
import type { Reservation, ReservationStatus } from './records/reservationRecords';
import { rimborsabile, scontrinoEmesso } from '../cassa/desk/rimborsoScontrino';

/** Table bookings as the staff see them. */

export const RESERVATION_STATUS_LABELS: Record<ReservationStatus, string> = {
  PENDING: 'In attesa',
  CONFIRMED: 'Confermata',
  ARRIVED: 'Al tavolo',
  NO_SHOW: 'Non presentato',
  CANCELLED: 'Annullata',
};

export const RESERVATION_STATUS_CLASSES: Record<ReservationStatus, string> = {
  PENDING: 'state state--warning',
  CONFIRMED: 'state state--info',
  ARRIVED: 'state state--success',
  NO_SHOW: 'state',
  CANCELLED: 'state state--danger',
};

export const MENU_CHOICE_TIMING_LABELS: Record<string, string> = {
  AT_RESTAURANT: 'Menu al ristorante',
  PRE_ORDER: 'Menu indicato online',
};

type WithStatus = Pick<Reservation, 'status'>;

export const isClosed = ({ status }: WithStatus) => status === 'CANCELLED' || status === 'NO_SHOW';

export const isAwaited = ({ status }: WithStatus) => status === 'PENDING' || status === 'CONFIRMED';

export const countPending = (reservations: readonly Reservation[]) =>
  reservations.filter(({ status }) => status === 'PENDING').length;

/** Returns 0 for text that isn't a time. */
export function timeToMinutes(time: string): number {
  const [hours = NaN, minutes = NaN] = time.split(':').map(Number);
  return hours * 60 + minutes || 0;
}

export const byTime = (left: Reservation, right: Reservation) =>
  timeToMinutes(left.reservationTime) - timeToMinutes(right.reservationTime) || left.id - right.id;

const NIGHT_ENDS_AT = '05:00';

/** Returns yesterday's date until the night is over, because guests from that evening may still come. */
export function lastEvening(now: number): string | undefined {
  const moment = new Date(now);
  return formatTimeIt(moment.toISOString()) < NIGHT_ENDS_AT ? addDays(todayInRome(moment), -1) : undefined;
}

/** Returns the bookings from the evening before whose guests may still come. */
export function awaitedSinceEvening(reservations: readonly Reservation[], now: number): Reservation[] {
  const evening = lastEvening(now);
  return reservations.filter((row) => row.reservationDate === evening && isAwaited(row)).toSorted(byTime);
}

/** Groups reservations by day: `firstDay` (usually today), then the days after it, then past days, latest first. */
export function reservationDays(
  reservations: readonly Reservation[],
  firstDay: string,
): [string, Reservation[]][] {
  const days = new Map<string, Reservation[]>();
  for (const row of reservations.toSorted(byTime))
    days.set(row.reservationDate, [...(days.get(row.reservationDate) ?? []), row]);
  const all = [...days].toSorted(([left], [right]) => left.localeCompare(right));
  const past = all.filter(([day]) => day < firstDay);
  return [...all.slice(past.length), ...past.toReversed()];
}

/** Leaves out guests who have cancelled or didn't come. */
export const countCovers = (reservations: readonly Reservation[]) =>
  reservations.filter((row) => !isClosed(row)).reduce((covers, { guestsCount }) => covers + guestsCount, 0);

/** True if the day is over, so that a booking for it can't be promised a table any more. */
export const isDayOver = ({ reservationDate }: Pick<Reservation, 'reservationDate'>, now: number) =>
  reservationDate < (lastEvening(now) ?? todayInRome(new Date(now)));

export const canMarkNoShow = (reservation: Reservation, today: string) =>
  isAwaited(reservation) && reservation.reservationDate <= today;

export const canRefundReservation = ({ paymentRequestId, paymentStatus, paymentMethod }: Reservation) =>
  paymentRequestId != null && rimborsabile({ status: paymentStatus, paymentMethod });

export const canCorrectReservationReceipt = (reservation: Reservation) =>
  reservation.paymentRequestId != null && scontrinoEmesso(reservation);

export const REFUND_LABEL = '↩️ Rimborsa cliente';
export const CORRECTION_LABEL = '🧾 Rimborsa e annulla';

function howToGiveBack(reservation: Reservation): string {
  const { paymentMethod } = reservation;
  const actions = [
    canRefundReservation(reservation) && `«${REFUND_LABEL}»`,
    canCorrectReservationReceipt(reservation) && `«${CORRECTION_LABEL}»`,
  ].filter(Boolean);
  if (actions.length > 0) return `Su questa stessa riga trovi ${actions.join(' e ')}.`;
  return paymentMethod && paymentMethod !== 'STRIPE'
    ? `L’incasso risulta registrato come ${paymentMethod}: da qui non si può restituire, va fatto di persona.`
    : 'Su questo incasso non c’è nulla da rimborsare né da annullare da qui.';
}

/** The text before a reservation is deleted. Without the reservation, the cash desk can't tell who has paid. */
export const testoConfermaEliminazione = (reservation: Reservation) =>
  reservation.paymentStatus === 'PAID'
    ? [
        `${reservation.guestName || 'Il cliente'} ha già pagato. Eliminando la prenotazione il denaro non gli torna, e in Cassa resta senza nome.`,
        howToGiveBack(reservation),
      ].join('\n\n')
    : reservation.guestName;

/** The question before a paid reservation is cancelled. */
export const testoConfermaAnnullamento = (reservation: Reservation) =>
  [
    'Questa prenotazione è pagata. Annullarla non restituisce il denaro al cliente e non tocca lo scontrino fiscale: sono operazioni separate.',
    howToGiveBack(reservation),
    'Annullare la prenotazione?',
  ].join('\n\n');
