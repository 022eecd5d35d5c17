import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { reservationsQuery } from '../../reservations/records/reservationRecords';
import { useServiceClock } from '../../service/orders/serviceClock';
import { AsyncView } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { useOutbox } from '../outbox/outbox';
import { MobileNewReservationSheet } from './MobileNewReservationSheet';
import { MobileReservationRow } from './MobileReservationRow';
import { daySummary, queuedStatusOf, reservationsOfService } from './todaysReservations';
import '../../styles/mobile/mobile-reservations.css';

/** Who is expected today, in the order in which they come. */
export default function MobileReservationsScreen() {
  const read = useQuery(reservationsQuery);
  const now = useServiceClock();
  const { pending } = useOutbox();
  const [isAdding, setAdding] = useState(false);
  const todays = read.data && reservationsOfService(read.data, now);
  useMobileHeader({ title: 'Prenotazioni', subtitle: todays && daySummary(todays) });

  return (
    <>
      <MobileButton variant="ghost" onClick={() => setAdding(true)}>
        + Nuova prenotazione
      </MobileButton>
      <AsyncView
        query={{ data: todays, error: read.error, refetch: read.refetch }}
        what="le prenotazioni"
        empty="Nessuna prenotazione per oggi."
      >
        {(reservations) =>
          reservations.map((reservation) => {
            const queued = queuedStatusOf(pending, reservation.id);
            return (
              <MobileReservationRow
                key={reservation.id}
                reservation={{ ...reservation, status: queued ?? reservation.status }}
                queued={queued !== undefined}
                now={now}
              />
            );
          })
        }
      </AsyncView>
      {isAdding && <MobileNewReservationSheet onClose={() => setAdding(false)} />}
    </>
  );
}
