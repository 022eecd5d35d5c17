import { useQuery } from '@tanstack/react-query';
import { useToday } from '../../ui/reading/useToday';
import { umbrellasQuery } from '../beachApi';
import { beachReservationOverdue, holdsUmbrella, type BeachReservation } from './beachReservationsModel';

/** An umbrella that was switched off is on no plan: whoever has booked it needs another one. */
export function OffSaleMark({ reservation }: { reservation: BeachReservation }) {
  const umbrella = useQuery(umbrellasQuery).data?.find(({ id }) => id === reservation.umbrellaId);
  const today = useToday();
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
