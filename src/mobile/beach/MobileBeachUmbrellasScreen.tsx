import { useQuery } from '@tanstack/react-query';
import { useSearchParams } from 'react-router';
import { layoutQuery, umbrellasQuery } from '../../beach/beachApi';
import { beachReservationsQuery } from '../../beach/reservations/beachReservationsApi';
import { AsyncView, StaleNotice } from '../../ui/AsyncView';
import { useToday } from '../../ui/useToday';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { MobileUmbrellaSheet } from './MobileUmbrellaSheet';
import { buildUmbrellaTiles, groupUmbrellaTilesByRow, umbrellaMapSummary } from './umbrellaTiles';
import '../../styles/beach/beach.css';

export default function MobileBeachUmbrellasScreen() {
  const umbrellas = useQuery(umbrellasQuery);
  const reservations = useQuery({ ...beachReservationsQuery, retry: false });
  const layout = useQuery({ ...layoutQuery, staleTime: 60_000, retry: false });
  const today = useToday();
  const [query, setQuery] = useSearchParams();

  // Before the bookings have answered, a booked umbrella would look free.
  const tiles =
    umbrellas.data && !reservations.isPending
      ? buildUmbrellaTiles(umbrellas.data, reservations.data ?? [], today)
      : undefined;
  const asked = query.get('ombrellone') ?? '';
  const open = /^\d+$/.test(asked) ? tiles?.find(({ number }) => number === Number(asked)) : undefined;
  useMobileHeader({ title: 'Spiaggia', subtitle: tiles && reservations.data && umbrellaMapSummary(tiles) });

  return (
    <>
      {tiles && reservations.isError && (
        <StaleNotice
          what="le prenotazioni"
          message="Non riesco a leggere le prenotazioni: un ombrellone «libero» potrebbe essere prenotato."
          onRetry={() => void reservations.refetch()}
        />
      )}
      <AsyncView
        query={{ data: tiles, error: umbrellas.error, refetch: umbrellas.refetch }}
        what="gli ombrelloni"
        empty="Nessun ombrellone configurato. Si aggiungono dal gestionale, in «Ombrelloni»."
      >
        {(all) =>
          groupUmbrellaTilesByRow(all, layout.data?.rows ?? []).map(([label, row]) => (
            <section key={label} className="stack">
              <h2 className="record__title">Fila {label}</h2>
              <div className="m-grid beach-tiles">
                {row.map(({ umbrellaId, number, value, state, tone }) => (
                  <MobileTile
                    key={umbrellaId}
                    title={number}
                    value={value}
                    state={state}
                    tone={tone}
                    ariaLabel={`Ombrellone ${number}, ${state}`}
                    onClick={() => setQuery({ ombrellone: String(number) })}
                  />
                ))}
              </div>
            </section>
          ))
        }
      </AsyncView>
      <p className="help">
        Bordo grigio = libero · ambra = prenotazione da confermare · rosso = confermala, è già scaduta · tenue
        = occupato o prenotato · pieno = abbonamento stagionale
      </p>
      {open && (
        <MobileUmbrellaSheet
          key={open.umbrellaId}
          tile={open}
          onClose={() => setQuery({}, { replace: true })}
        />
      )}
    </>
  );
}
