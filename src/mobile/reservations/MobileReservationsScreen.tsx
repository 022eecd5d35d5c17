/*
 * Combines the reservations read from the server with the status changes still waiting in the
 * outbox, and splits them into the current service and requests for other days. Both groups are
 * drawn by the same `draw` function, with one shared clock value, so a row looks and behaves the
 * same in either.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { reservationsQuery, type Reservation } from '../../reservations/records/reservationRecords';
import { useServiceClock } from '../../service/orders/serviceClock';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { AsyncView } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { useOutbox } from '../outbox/outbox';
import { MobileNewReservationSheet } from './MobileNewReservationSheet';
import { MobileReservationRow } from './MobileReservationRow';
import { daySummary, queuedStatusOf, requestsForLater, reservationsOfService } from './todaysReservations';
import '../../styles/mobile/mobile-reservations.css';

/** Lists today's reservations by time. */
export default function MobileReservationsScreen() {
  const read = useQuery(reservationsQuery);
  const now = useServiceClock();
  const { pending } = useOutbox();
  const [isAdding, setAdding] = useState(false);
  // Stays undefined until the read has data, which leaves the subtitle out and lets `AsyncView`
  // tell loading from an empty day.
  const todays = read.data && reservationsOfService(read.data, now);
  // Falls back to an empty list, so the folding card is hidden while loading.
  const forLater = requestsForLater(read.data ?? [], now);
  useMobileHeader({ title: 'Prenotazioni', subtitle: todays && daySummary(todays) });

  const draw = (reservation: Reservation) => {
    // A waiting status wins over the one that was read. If the server says CONFIRMED and the
    // outbox holds ARRIVED, the row gets ARRIVED with `queued` true, and no longer offers 'Segna
    // arrivato'.
    const queued = queuedStatusOf(pending, reservation.id);
    return (
      <MobileReservationRow
        key={reservation.id}
        reservation={{ ...reservation, status: queued ?? reservation.status }}
        queued={queued !== undefined}
        now={now}
      />
    );
  };

  // The query is rebuilt around `todays`, so the empty note depends on this service and not on all
  // reservations. Requests for other days stand outside it and show even when today has none.
  return (
    <>
      <MobileButton variant="ghost" onClick={() => setAdding(true)}>
        + Nuova prenotazione
      </MobileButton>
      {forLater.length > 0 && (
        <FoldingCard title={`Da confermare per altri giorni (${forLater.length})`} needed={false}>
          <div className="stack">{forLater.map(draw)}</div>
        </FoldingCard>
      )}
      <AsyncView
        query={{ data: todays, error: read.error, refetch: read.refetch }}
        what="le prenotazioni"
        empty="Nessuna prenotazione per oggi."
      >
        {(reservations) => reservations.map(draw)}
      </AsyncView>
      {isAdding && <MobileNewReservationSheet onClose={() => setAdding(false)} />}
    </>
  );
}
