import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AsyncView } from '../../ui/reading/AsyncView';
import { InPages } from '../../ui/reading/InPages';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { useToday } from '../../ui/reading/useToday';
import { BeachHeader, NothingHere } from '../pageParts';
import { BeachReservationCard } from './BeachReservationCard';
import { polledBeachReservationsQuery } from './beachReservationsApi';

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
  const [tab, setTab] = useState<string>('PENDING');
  const under = (id: string) =>
    reservations.data?.filter(({ status }) => id === 'ALL' || status === id) ?? [];
  const pending = under('PENDING').length;

  return (
    <AdminPageShell>
      <BeachHeader
        title="🗓️ Prenotazioni ombrelloni"
        badge={pending > 0 && `${pending} da confermare`}
        subtitle="Le prenotazioni “paga sul posto” restano in attesa: accettale o rifiutale. Il cliente viene avvisato via email."
      />
      <Tabs
        label="Prenotazioni da mostrare"
        options={TABS.map(([id, label]) => ({
          id,
          label: reservations.data ? `${label} (${under(id).length})` : label,
        }))}
        value={tab}
        onChange={setTab}
      />
      <AsyncView
        query={reservations}
        what="le prenotazioni"
        loading="Caricamento…"
        failed="Impossibile caricare le prenotazioni."
      >
        {() =>
          under(tab).length === 0 ? (
            <NothingHere title="🗓️ Nessuna prenotazione in questo stato">
              Le prenotazioni ombrellone dei clienti compaiono qui.
            </NothingHere>
          ) : (
            <InPages key={tab} items={under(tab)}>
              {(shown) => (
                <div className="beach-cards">
                  {shown.map((reservation) => (
                    <BeachReservationCard key={reservation.id} reservation={reservation} today={today} />
                  ))}
                </div>
              )}
            </InPages>
          )
        }
      </AsyncView>
    </AdminPageShell>
  );
}
