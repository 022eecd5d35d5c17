import { localIsoDate } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { shortTime } from '../../reservations/booking/bookingDays';
import {
  RESERVATIONS_PATH,
  type Reservation,
  type ReservationStatus,
} from '../../reservations/records/reservationRecords';
import { reservationStatusPath } from '../../reservations/reservationsApi';
import { byTime, countPending, isAwaited, timeToMinutes } from '../../reservations/reservationsModel';
import { queueOfflineAction } from '../outbox/outbox';
import type { OutboxAction } from '../outbox/outboxModel';

const RESERVATION_LATE_MINUTES = 15;

const RESERVATION_STATUS_WORDS: Record<string, string> = {
  PENDING: 'in attesa',
  CONFIRMED: 'confermata',
  ARRIVED: 'al tavolo',
  CANCELLED: 'annullata',
  NO_SHOW: 'non presentata',
};

export const statusWord = (status: string) => RESERVATION_STATUS_WORDS[status] ?? status.toLowerCase();

export const coversLabel = (count: number) => pluralize(count, 'coperto', 'coperti');

const NIGHT_ENDS_AT = 5;

/** An evening that goes on over midnight keeps its list on the phones that had it open, until the night is over. */
export function dayOfService(now: Date, openedAt: Date): string {
  const midnight = new Date(now);
  midnight.setHours(0, 0, 0, 0);
  const isStillEvening = now.getHours() < NIGHT_ENDS_AT && openedAt < midnight;
  return localIsoDate(isStillEvening ? new Date(midnight.getTime() - 1) : now);
}

export const reservationsOfDay = (reservations: readonly Reservation[], day: string) =>
  reservations.filter(({ reservationDate }) => reservationDate === day).toSorted(byTime);

export const isLate = (reservation: Reservation, now: Date) =>
  isAwaited(reservation) &&
  now.getHours() * 60 + now.getMinutes() - timeToMinutes(reservation.reservationTime) >=
    RESERVATION_LATE_MINUTES;

export function daySummary(reservations: readonly Reservation[]): string {
  const pending = countPending(reservations);
  if (reservations.length === 0) return 'Nessuna prenotazione oggi';
  return `${reservations.length} oggi${pending > 0 ? ` · ${pending} da confermare` : ''}`;
}

// ── Changes that wait for the network ───────────────────────────────────────────────────────────────

const reservationStatusOutboxKey = (id: number) => `reservation-status:${id}`;

const ACTION_WORDS: Partial<Record<ReservationStatus, string>> = {
  CONFIRMED: 'Conferma',
  ARRIVED: 'Arrivato',
};

/** It is sent only if the reservation then still stands as it is seen now. */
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
    seen: { list: RESERVATIONS_PATH, id, statuses: [seen], target: status },
  });

export const queuedStatusOf = (pending: readonly OutboxAction[], id: number) =>
  (
    pending.find(({ key }) => key === reservationStatusOutboxKey(id))?.body as
      | Pick<Reservation, 'status'>
      | undefined
  )?.status;
