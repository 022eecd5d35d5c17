import { formatDayMonthIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import type { AtUmbrella } from '../beachModel';

export type BeachReservationStatus = 'PENDING' | 'PENDING_PAYMENT' | 'CONFIRMED' | 'NO_SHOW' | 'CANCELLED';
export type BeachPaymentMode = 'PAY_AFTER' | 'PAY_BEFORE' | 'DEPOSIT';
/** The statuses that staff can give a booking. */
export type BeachDecision = 'CONFIRMED' | 'CANCELLED' | 'NO_SHOW';

export interface BeachReservation extends AtUmbrella {
  id: number;
  umbrellaId: number;
  reservationDate: string;
  /** Missing if the booking is for a single day. */
  endDate?: string | null;
  guestName: string;
  guestPhone?: string | null;
  guestEmail?: string | null;
  lettiniRequested: number;
  status: BeachReservationStatus;
  paymentMode?: BeachPaymentMode | null;
  depositCents?: number | null;
}

type Period = Pick<BeachReservation, 'reservationDate' | 'endDate'>;

export const beachReservationLastDay = ({ reservationDate, endDate }: Period) => endDate || reservationDate;

export const lastsSeveralDays = (period: Period) =>
  beachReservationLastDay(period) !== period.reservationDate;

export const reservationCoversDate = (period: Period, day: string) =>
  period.reservationDate <= day && day <= beachReservationLastDay(period);

export const beachReservationOverdue = (period: Period, today: string) =>
  beachReservationLastDay(period) < today;

export const holdsUmbrella = ({ status }: Pick<BeachReservation, 'status'>) =>
  status !== 'CANCELLED' && status !== 'NO_SHOW';

const byArrival = (left: BeachReservation, right: BeachReservation) =>
  left.reservationDate.localeCompare(right.reservationDate) || left.id - right.id;

/** Returns the umbrella's current and future bookings, earliest first. */
export const comingReservations = (
  reservations: readonly BeachReservation[],
  umbrellaId: number,
  today: string,
): BeachReservation[] =>
  reservations
    .filter(
      (booking) =>
        booking.umbrellaId === umbrellaId &&
        holdsUmbrella(booking) &&
        !beachReservationOverdue(booking, today),
    )
    .toSorted(byArrival);

export const canMarkNoShow = ({ status, reservationDate }: BeachReservation, today: string) =>
  (status === 'PENDING' || status === 'CONFIRMED') && reservationDate <= today;

/** Says for which days a no-show frees the umbrella. Undefined if the booking is already over. */
export function freeingSentence(period: Period, today: string): string | undefined {
  const lastDay = beachReservationLastDay(period);
  if (lastDay > today)
    return `L’ombrellone torna libero per tutta la prenotazione, anche per le giornate che restano fino al ${formatDayMonthIt(lastDay)}.`;
  return lastDay === today ? 'L’ombrellone torna libero.' : undefined;
}

export const beachReservationsByStatus = (
  reservations: readonly BeachReservation[],
  status: BeachReservationStatus,
) => reservations.filter((reservation) => reservation.status === status).toSorted(byArrival);

/**
 * Puts today's arrivals first, then all other current and future bookings. Past ones come last, latest first: at the
 * end of a season, they are most of the list.
 */
export function currentFirst(reservations: readonly BeachReservation[], today: string): BeachReservation[] {
  const place = (booking: BeachReservation) => {
    if (booking.reservationDate === today) return 0;
    return beachReservationOverdue(booking, today) ? 2 : 1;
  };
  const sorted = reservations.toSorted(byArrival);
  const at = (wanted: number) => sorted.filter((booking) => place(booking) === wanted);
  return [...at(0), ...at(1), ...at(2).toReversed()];
}

/** Returns "05 lug → 07 lug". */
export const beachPeriodLabel = (period: Period) =>
  [...new Set([period.reservationDate, beachReservationLastDay(period)])]
    .map((day) => formatDayMonthIt(day))
    .join(' → ');

export const toConfirmLabel = (count: number) =>
  `${pluralize(count, 'prenotazione', 'prenotazioni', 'Nessuna prenotazione')} da confermare`;

/** The question before a booking is refused. A refusal can't be undone, and guests with an email are told at once. */
export const refusalQuestion = ({ guestName }: BeachReservation) => ({
  title: `Rifiutare la prenotazione di ${guestName}?`,
  text: "Se ha lasciato l'email, riceve subito il rifiuto. La richiesta non si può ripristinare: andrebbe rifatta.",
  confirm: 'Sì, rifiuta',
  back: 'Indietro',
});
