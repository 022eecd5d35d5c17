/*
 * Shows one event, found by the slug in the address. A query supplies it, and the page turns the
 * query's state into a placeholder, a note or the event itself. The loaded event is passed down to
 * the marks, the description and the list of venues, which fetch nothing of it themselves. While
 * the page is open it also watches the connection.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useParams } from 'react-router';
import { watchConnection } from '../../core/cache/connectionWatch';
import { isMissing } from '../../core/http/errors';
import { platformFile } from '../../core/page/platformFile';
import { erroreDiRete } from '../../core/text/loadFailure';
import { Link } from '../../ui/Link';
import { DescrizioneRicca } from '../../ui/rich-text/DescrizioneRicca';
import { VenueLogo } from '../place/placeMarks';
import { PulsantePrenota } from '../place/PulsantePrenota';
import { EmptyState, ErrorNote, RetryNote, SkeletonList } from '../portalNotes';
import { MiPiaceEvento, PartecipaEvento } from './EventMarks';
import { publicEventQuery } from './eventsApi';
import type { PublicEvent } from './eventsModel';
import { eventTown, formatEventDateShort } from './eventWording';
import '../../styles/customer/events.css';

export default function CustomerEventPage() {
  // The default keeps the type a plain string for the query, even where the route gives no slug.
  const { slug = '' } = useParams();
  // An error doesn't rule out data. If a later fetch fails, the query still holds the last event,
  // so the note appears above it and not instead of it. A missing event gets no retry, while other
  // errors do.
  const { data: evento, error, isPending, refetch } = useQuery(publicEventQuery(slug));
  // If the answer to "Partecipa" or "Mi piace" is lost, the mark is read again once the server is back.
  useEffect(watchConnection, []);
  return (
    <article className="bk-stack bk-event">
      <Link className="button button--quiet bk-event__back" to="/cliente/eventi">
        ← Tutti gli eventi
      </Link>
      {isPending && <SkeletonList rows={2} />}
      {isMissing(error) ? (
        <ErrorNote>Questo evento non è più pubblicato.</ErrorNote>
      ) : (
        error && <RetryNote onRetry={() => void refetch()}>{erroreDiRete(error, 'questo evento')}</RetryNote>
      )}
      {evento && <Event key={evento.id} evento={evento} />}
    </article>
  );
}

/**
 * Rendered with the event's id as its key, so moving to another event builds the marks anew and
 * carries over no state. An ended event stays readable: it gets a note and loses the control for
 * attending, but can still be liked.
 */
function Event({ evento }: { evento: PublicEvent }) {
  return (
    <>
      {evento.coverImageUrl && (
        <img className="bk-event__cover" src={platformFile(evento.coverImageUrl)} alt="" />
      )}
      <header>
        <p className="bk-event__date">{formatEventDateShort(evento)}</p>
        <h1>{evento.title}</h1>
        {eventTown(evento) && <p className="soft">{eventTown(evento)}</p>}
      </header>
      {evento.ended && <p className="bk-note">Questo evento è terminato.</p>}
      <PartecipaEvento evento={evento} />
      <MiPiaceEvento evento={evento} />
      <DescrizioneRicca testo={evento.description} />
      <Participants evento={evento} />
    </>
  );
}

/**
 * Venues stay listed after the event has ended, only without their booking buttons. Each button
 * passes the event on in its query, so an id of 12 becomes "?evento=12". The venue's slug is the
 * list key, which means that a venue may appear only once per event.
 */
function Participants({ evento: { id, participants, ended } }: { evento: PublicEvent }) {
  return (
    <section className="bk-stack">
      <h2>Dove partecipare</h2>
      {participants.length === 0 && (
        <EmptyState
          title="Nessun locale aderente"
          text="Per questo evento non ci sono ancora locali che accettano prenotazioni."
        />
      )}
      <ul className="bk-list">
        {participants.map(
          ({ restaurantName: name, restaurantSlug: slug, logoUrl, venuePositionLabel, booking }) => (
            <li key={slug} className="event-venue">
              <VenueLogo name={name} logoUrl={logoUrl} />
              <p className="event-venue__name">
                <strong>{name}</strong>
                {venuePositionLabel && <span className="small soft">{venuePositionLabel}</span>}
              </p>
              {!ended && (
                <PulsantePrenota
                  className="button button--line"
                  booking={booking}
                  slug={slug}
                  nomeLocale={name}
                  query={`?evento=${id}`}
                />
              )}
            </li>
          ),
        )}
      </ul>
    </section>
  );
}
