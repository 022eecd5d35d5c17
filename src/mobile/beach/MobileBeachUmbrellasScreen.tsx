/*
 * Draws the beach as rows of tiles, one for each active umbrella, and opens a sheet for the tapped
 * one. The open umbrella is kept in the address as the "ombrellone" parameter, not in component
 * state. Its tile is looked up again on each render, so an open sheet follows refreshed data.
 * Closing replaces the history entry, so going back does not reopen the sheet from that entry.
 */
import { useQuery } from '@tanstack/react-query';
import { useSearchParams } from 'react-router';
import { layoutQuery } from '../../beach/beachApi';
import { beachReservationsQuery } from '../../beach/reservations/beachReservationsApi';
import { useUmbrellaDays } from '../../beach/useUmbrellaDays';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useToday } from '../../ui/reading/useToday';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { MobileUmbrellaSheet } from './MobileUmbrellaSheet';
import { buildUmbrellaTiles, groupUmbrellaTilesByRow, umbrellaMapSummary } from './umbrellaTiles';
import '../../styles/beach/beach.css';

export default function MobileBeachUmbrellasScreen() {
  const { read, days, hasReservations, warning } = useUmbrellaDays({ showsOverdue: true });
  // Only the order of the rows comes from this read. It isn't retried, and the map falls back to
  // an empty list of rows, so a failure here doesn't hide the tiles.
  const layout = useQuery({ ...layoutQuery, staleTime: 60_000, retry: false });
  const today = useToday();
  // The dates are compared as year-month-day text, which sorts like the calendar. With today at
  // 2026-07-10, a pending booking for 2026-07-17 counts and one that starts on the 10th does not.
  const forLater = useQuery(beachReservationsQuery).data?.filter(
    ({ status, reservationDate }) => status === 'PENDING' && reservationDate > today,
  );
  const [searchParams, setSearchParams] = useSearchParams();

  const tiles = read.data && buildUmbrellaTiles(read.data, days);
  const asked = searchParams.get('ombrellone') ?? '';
  // Matches the number painted on the tile, not the id. The digit test is needed because
  // Number('') is 0, so a missing parameter could otherwise match an umbrella numbered 0. An
  // unknown number finds nothing and opens no sheet.
  const open = /^\d+$/.test(asked) ? tiles?.find(({ number }) => number === Number(asked)) : undefined;
  // The summary counts day states, which depend on the bookings, so it is left out until those are
  // available.
  useMobileHeader({
    title: 'Spiaggia',
    subtitle: tiles && hasReservations ? umbrellaMapSummary(tiles) : undefined,
  });

  return (
    <>
      {warning}
      {/* The badge in the navigation counts these bookings, too, but the umbrellas only show how they are today. */}
      {!!forLater?.length && (
        <Link className="button button--line" to="/admin/beach/reservations">
          Da confermare per altri giorni ({forLater.length}) →
        </Link>
      )}
      <AsyncView
        query={{ ...read, data: tiles }}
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
                    onClick={() => setSearchParams({ ombrellone: String(number) })}
                  />
                ))}
              </div>
            </section>
          ))
        }
      </AsyncView>
      <p className="help">
        Bordo verde = libero · ambra = prenotazione da confermare · rosso = confermala, è già scaduta · tenue
        = occupato o prenotato · pieno = abbonamento stagionale
      </p>
      {open && (
        <MobileUmbrellaSheet
          key={open.umbrellaId}
          tile={open}
          onClose={() => setSearchParams({}, { replace: true })}
        />
      )}
    </>
  );
}
