/*
 * Shows the customer's events in two lists, those to attend and those liked, both taken from one
 * query. Since they share it, they wait together and fail together, with one notice or one error
 * in place of both. `Events` draws either list and is given the text to use when there is nothing
 * in it.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { Link } from '../../ui/Link';
import { customerEventPath, myEventsQuery } from '../events/eventsApi';
import type { PublicEvent } from '../events/eventsModel';
import { formatEventDateShort } from '../events/eventWording';
import { ErrorNote } from '../portalNotes';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { Nothing } from './PagedRows';

export function MyEventsSections() {
  const { data, isError } = useQuery(myEventsQuery);
  // The error is tested before the data. After a failed first load `data` is undefined as well, so
  // with the tests swapped the waiting notice would stay and the error would never show. A failed
  // refetch also ends up here, even if earlier data is still in the cache.
  if (isError)
    return (
      <section className="bk-stack">
        <h2>I tuoi eventi</h2>
        <ErrorNote>Non riesco a caricare i tuoi eventi. Riprova fra poco.</ErrorNote>
      </section>
    );
  if (!data) return <AwaitedNotice />;
  return (
    <>
      <Events
        title="Ricordati di partecipare a…"
        events={data.attending}
        empty={
          <Nothing title="Nessun evento in programma">
            Premi «Partecipa» su un evento: lo ritrovi qui, in ordine di data.
          </Nothing>
        }
      />
      <Events
        title="Ti sono piaciuti"
        events={data.liked}
        empty={<Nothing title="Nessun Mi piace">Metti Mi piace a un evento: lo ritrovi qui.</Nothing>}
      />
    </>
  );
}

/**
 * Keeps the events in the order in which they arrive, so the date order promised by the first
 * empty text has to come from the data. An event that has ended is not filtered out but marked
 * "Terminato".
 */
const Events = ({ title, events, empty }: { title: string; events: PublicEvent[]; empty: ReactNode }) => (
  <section className="bk-stack">
    <h2>{title}</h2>
    {events.length === 0 ? (
      <div className="blank">{empty}</div>
    ) : (
      <ul className="card loyalty-rows">
        {events.map((event) => (
          <li key={event.id}>
            <Link className="loyalty-row" to={customerEventPath(event.slug)}>
              <span>
                <strong>{event.title}</strong>
                <span className="xs soft">
                  {formatEventDateShort(event)}
                  {event.venueName && ` · ${event.venueName}`}
                  {event.ended && (
                    <>
                      {' '}
                      · <b>Terminato</b>
                    </>
                  )}
                </span>
              </span>
              <span aria-hidden="true">›</span>
            </Link>
          </li>
        ))}
      </ul>
    )}
  </section>
);
