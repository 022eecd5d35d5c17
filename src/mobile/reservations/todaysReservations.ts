import { formatTimeIt, todayInRome } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { shortTime } from '../../reservations/booking/bookingDays';
import {
  RESERVATIONS_PATH,
  reservationsQuery,
  type Reservation,
  type ReservationStatus,
} from '../../reservations/records/reservationRecords';
import { reservationStatusPath } from '../../reservations/reservationsApi';
import {
  awaitedSinceEvening,
  byTime,
  countPending,
  isAwaited,
  lastEvening,
  timeToMinutes,
} from '../../reservations/reservationsModel';
import { queueOfflineAction } from '../outbox/outbox';
import { queuedStatus, type OutboxAction } from '../outbox/outboxModel';

const RESERVATION_LATE_MINUTES = 15;
const DAY_MINUTES = 24 * 60;

const RESERVATION_STATUS_WORDS: Record<string, string> = {
  PENDING: 'in attesa',
  CONFIRMED: 'confermata',
  ARRIVED: 'al tavolo',
  CANCELLED: 'annullata',
  NO_SHOW: 'non presentata',
};

export const statusWord = (status: string) => RESERVATION_STATUS_WORDS[status] ?? status.toLowerCase();

export const coversLabel = (count: number) => pluralize(count, 'coperto', 'coperti');

/** Until five in the morning, guests of the evening before who are still expected come first. */
export const reservationsOfService = (reservations: readonly Reservation[], now: number): Reservation[] => [
  ...awaitedSinceEvening(reservations, now),
  ...reservations
    .filter(({ reservationDate }) => reservationDate === todayInRome(new Date(now)))
    .toSorted(byTime),
];

export const isForLater = ({ reservationDate }: Reservation, now: number) =>
  reservationDate > todayInRome(new Date(now));

/** Guests who want to come on another day are waiting for an answer now, and the navigation badge counts them. */
export const requestsForLater = (reservations: readonly Reservation[], now: number): Reservation[] =>
  reservations
    .filter((row) => row.status === 'PENDING' && isForLater(row, now))
    .toSorted(
      (left, right) => left.reservationDate.localeCompare(right.reservationDate) || byTime(left, right),
    );

export const isOfLastEvening = ({ reservationDate }: Reservation, now: number) =>
  reservationDate === lastEvening(now);

export function isLate(reservation: Reservation, now: number): boolean {
  const time = timeToMinutes(formatTimeIt(new Date(now).toISOString()));
  const sinceMidnight = time + (isOfLastEvening(reservation, now) ? DAY_MINUTES : 0);
  return (
    isAwaited(reservation) &&
    !isForLater(reservation, now) &&
    sinceMidnight - timeToMinutes(reservation.reservationTime) >= RESERVATION_LATE_MINUTES
  );
}

export function daySummary(reservations: readonly Reservation[]): string {
  const pending = countPending(reservations);
  if (reservations.length === 0) return 'Nessuna prenotazione oggi';
  return `${reservations.length} oggi${pending > 0 ? ` · ${pending} da confermare` : ''}`;
}

// ── Offline changes ─────────────────────────────────────────────────────────────────────────────────

const reservationStatusOutboxKey = (id: number) => `reservation-status:${id}`;

const ACTION_WORDS: Partial<Record<ReservationStatus, string>> = {
  CONFIRMED: 'Conferma',
  ARRIVED: 'Arrivato',
};

/** Saves the change for later. It is only sent if the reservation still has the status that is shown now. */
export const queueStatus = (
  { id, status: seen, guestName, reservationTime }: Reservation,
  status: ReservationStatus,
) =>
  queueOfflineAction({
    method: 'PUT',
    url: reservationStatusPath(id),
    body: { status },
    label: `${ACTION_WORDS[status] ?? 'Cancella'} — ${guestName} ${shortTime(reservationTime)}`,
    key: reservationStatusOutboxKey(id),
    seen: {
      list: RESERVATIONS_PATH,
      id,
      statuses: [seen],
      target: status,
      // If a colleague has confirmed a booking that was refused here, somebody still has to tell the guest.
      settled: status === 'CONFIRMED' ? ['CONFIRMED', 'ARRIVED'] : [status],
      queryKey: reservationsQuery.queryKey,
    },
  });

export const queuedStatusOf = (pending: readonly OutboxAction[], id: number) =>
  queuedStatus<ReservationStatus>(pending, reservationStatusOutboxKey(id));
