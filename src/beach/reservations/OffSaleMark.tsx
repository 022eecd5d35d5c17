/*
 * Finds the booking's umbrella among the loaded umbrellas and decides whether the warning applies.
 */
import { useQuery } from '@tanstack/react-query';
import { useToday } from '../../ui/reading/useToday';
import { umbrellasQuery } from '../beachApi';
import { beachReservationOverdue, holdsUmbrella, type BeachReservation } from './beachReservationsModel';

/** Marks bookings of an umbrella that was switched off: the guest needs another one. */
export function OffSaleMark({ reservation }: { reservation: BeachReservation }) {
  // Undefined while loading or if no umbrella has this id. The strict comparison with false then
  // shows no mark.
  const umbrella = useQuery(umbrellasQuery).data?.find(({ id }) => id === reservation.umbrellaId);
  const today = useToday();
  // A booking whose last day is today still counts.
  const isComing = holdsUmbrella(reservation) && !beachReservationOverdue(reservation, today);
  return (
    isComing &&
    umbrella?.active === false && (
      <p>
        <span className="state state--warning">ombrellone disattivato</span>
      </p>
    )
  );
}
