import { groupBy } from '../core/text/values';
import type { BeachUmbrella, BeachUmbrellaStatus } from './beachModel';
import {
  beachReservationOverdue,
  holdsUmbrella,
  reservationCoversDate,
  type BeachReservation,
} from './reservations/beachReservationsModel';

/** An umbrella's status today, based on its own record and its bookings. */
export type UmbrellaDayState = BeachUmbrellaStatus | 'DA_CONFERMARE' | 'IN_RITARDO';

export interface UmbrellaDay {
  state: UmbrellaDayState;
  /** The booking behind this status. For a free umbrella, the next one. */
  reservation?: BeachReservation;
}

export const UMBRELLA_DAY_LABELS: Record<UmbrellaDayState, string> = {
  LIBERO: 'Libero',
  OCCUPATO: 'Occupato',
  PRENOTATO: 'Prenotato',
  ABBONATO: 'Abbonato',
  DA_CONFERMARE: 'Da confermare',
  IN_RITARDO: 'In ritardo',
};

type KnownUmbrella = Pick<BeachUmbrella, 'id' | 'status' | 'rentedToName'>;

/** Returns today's status. Bookings that wait for an answer take priority. `own` are the umbrella's valid bookings. */
function dayOf(umbrella: KnownUmbrella, own: readonly BeachReservation[], today: string): UmbrellaDay {
  const pending = own.filter(({ status }) => status === 'PENDING');
  const late = pending.find((booking) => beachReservationOverdue(booking, today));
  if (late) return { state: 'IN_RITARDO', reservation: late };
  const waiting = pending.find((booking) => reservationCoversDate(booking, today));
  if (waiting) return { state: 'DA_CONFERMARE', reservation: waiting };
  if (umbrella.status === 'ABBONATO') return { state: 'ABBONATO' };
  if (umbrella.rentedToName || umbrella.status === 'OCCUPATO') return { state: 'OCCUPATO' };
  const booked = own.find(
    (booking) => booking.status === 'CONFIRMED' && reservationCoversDate(booking, today),
  );
  if (booked || umbrella.status === 'PRENOTATO') return { state: 'PRENOTATO', reservation: booked };
  const [next] = own
    .filter(({ reservationDate }) => reservationDate > today)
    .toSorted((left, right) => left.reservationDate.localeCompare(right.reservationDate));
  return { state: 'LIBERO', reservation: next };
}

/** Returns today's status by umbrella ID. Groups the bookings first, because a season has a lot of them. */
export function umbrellaDays(
  umbrellas: readonly KnownUmbrella[],
  reservations: readonly BeachReservation[],
  today: string,
): ReadonlyMap<number, UmbrellaDay> {
  const held = groupBy(reservations.filter(holdsUmbrella), ({ umbrellaId }) => umbrellaId);
  return new Map(
    umbrellas.map((umbrella) => [umbrella.id, dayOf(umbrella, held.get(umbrella.id) ?? [], today)]),
  );
}
