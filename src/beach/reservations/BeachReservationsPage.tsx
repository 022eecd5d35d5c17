/*
 * Shows the umbrella bookings by status, starting with those that wait for a decision. One polled
 * query feeds both the tabs and the count in the header, so the two agree. The page also takes
 * today once and passes it to each card.
 */
import { useQuery } from '@tanstack/react-query';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useToday } from '../../ui/reading/useToday';
import { BeachHeader, ByStatus, NothingHere } from '../pageParts';
import { BeachReservationCard } from './BeachReservationCard';
import { polledBeachReservationsQuery } from './beachReservationsApi';

/**
 * Each pair holds a key and its label. A booking in PENDING_PAYMENT has no tab of its own, and as
 * const keeps the keys as literal types.
 */
const TABS = [
  ['PENDING', 'Da confermare'],
  ['CONFIRMED', 'Confermate'],
  ['NO_SHOW', 'Non presentati'],
  ['CANCELLED', 'Rifiutate'],
  ['ALL', 'Tutte'],
] as const;

export default function BeachReservationsPage() {
  useMarkBadgeSeen('beachReservations');
  const reservations = useQuery(polledBeachReservationsQuery);
  const today = useToday();
  // Counts 0 until the bookings have loaded, and the badge is then false instead of "0 da
  // confermare".
  const pending = reservations.data?.filter(({ status }) => status === 'PENDING').length ?? 0;

  return (
    <AdminPageShell board>
      <BeachHeader
        title="🗓️ Prenotazioni ombrelloni"
        badge={pending > 0 && `${pending} da confermare`}
        subtitle="Le prenotazioni “paga sul posto” restano in attesa: accettale o rifiutale. Il cliente viene avvisato via email."
      />
      <ByStatus
        query={reservations}
        what="le prenotazioni"
        label="Prenotazioni da mostrare"
        tabs={TABS}
        first="PENDING"
        none={
          <NothingHere title="🗓️ Nessuna prenotazione in questo stato">
            Le prenotazioni ombrellone dei clienti compaiono qui.
          </NothingHere>
        }
      >
        {(reservation) => (
          <BeachReservationCard key={reservation.id} reservation={reservation} today={today} />
        )}
      </ByStatus>
    </AdminPageShell>
  );
}
