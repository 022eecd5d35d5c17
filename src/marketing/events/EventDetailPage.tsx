/*
 * Shows the public page of one event, looked up by the slug in the route. A single query feeds the
 * page's metadata, the notice for a missing event and the content itself. Whether the event is
 * over is worked out once and passed down, so that the banner, the header and the list of venues
 * agree.
 */
import { useQuery } from '@tanstack/react-query';
import { useParams } from 'react-router';
import { platformFile } from '../../core/page/platformFile';
import { errorStatus } from '../../core/http/errors';
import { usePageMeta } from '../../core/page/pageMeta';
import { stripHtml } from '../../core/text/withoutMarkup';
import { customerEventPath, publicEventQuery } from '../../customer/events/eventsApi';
import {
  attendeeCountText,
  EVENT_ENDED_MESSAGE,
  isEventOver,
  likeCountText,
  type PublicEvent,
} from '../../customer/events/eventsModel';
import { formatEventWhen } from '../../customer/events/eventWording';
import { OvtMarketingShell } from '../../public-site/frame/OvtMarketingShell';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FormattedText } from '../../ui/rich-text/FormattedText';
import { EventGallery } from './EventGallery';
import { EventParticipants } from './EventParticipants';
import { EventPlaceMap } from './EventPlaceMap';
import { eventPlace, publicEventMeta } from './publicEventMeta';
import '../../styles/marketing/events-public.css';

export default function EventDetailPage() {
  const query = useQuery(publicEventQuery(useParams().slug ?? ''));
  // A 404 is told apart from other failures: it gets its own message, while the rest is left to
  // AsyncView.
  const isGone = errorStatus(query.error) === 404;
  // A query can keep its earlier data when a later fetch fails. Without this check, an event that
  // has since been removed would still supply the metadata above a not-found message.
  usePageMeta(publicEventMeta(isGone ? undefined : query.data));
  // The key gives each event a fresh component. Without it, going from one event to another could
  // carry over the gallery position and the text typed in the venue filter.
  return (
    <OvtMarketingShell pageClassName="public-events">
      <p>
        <Link className="button button--quiet public-event__back" to="/eventi">
          ← Tutti gli eventi
        </Link>
      </p>
      {isGone ? (
        <p className="blank">Evento non trovato o non più pubblicato.</p>
      ) : (
        <AsyncView query={query} what="questo evento">
          {(event) => <Event key={event.id} event={event} />}
        </AsyncView>
      )}
    </OvtMarketingShell>
  );
}

/**
 * The description is tested without its markup, because an empty paragraph tag is a non-empty
 * string and would leave a heading with nothing under it. The gallery needs at least one picture,
 * since it computes its index modulo their number.
 */
function Event({ event }: { event: PublicEvent }) {
  // Worked out on render, so a page left open does not switch by itself at the moment the event
  // ends.
  const over = isEventOver(event);
  return (
    <>
      {over && (
        <p className="blank" role="status">
          <strong>Evento terminato</strong> {EVENT_ENDED_MESSAGE}
        </p>
      )}
      <Header event={event} over={over} />
      {stripHtml(event.description) && (
        <section className="public-event__section">
          <h2>Informazioni</h2>
          <FormattedText className="public-event__text" text={event.description} />
        </section>
      )}
      {event.galleryUrls.length > 0 && (
        <section className="public-event__section">
          <h2>Galleria</h2>
          <p className="small soft">Scorri le foto o tocca un'immagine per aprirla a schermo intero.</p>
          <EventGallery urls={event.galleryUrls} eventTitle={event.title} />
        </section>
      )}
      <EventParticipants event={event} over={over} />
    </>
  );
}

function Header({ event, over }: { event: PublicEvent; over: boolean }) {
  // Empty texts are dropped before joining, so the separator appears only between two counts, and
  // the line is left out when neither has a text.
  const counts = [
    attendeeCountText(event.customerAttendeeCount),
    likeCountText(event.customerLikeCount),
  ].filter(Boolean);
  // The cover has an empty alternative text because the title follows right after it. The button
  // leads to the same address before and after the event; just its wording changes.
  return (
    <header className={over ? 'public-event__header public-event__header--over' : 'public-event__header'}>
      {event.coverImageUrl && (
        <img className="public-event__cover" src={platformFile(event.coverImageUrl)} alt="" />
      )}
      <div className="public-event__section">
        <h1>{event.title}</h1>
        <dl className="public-event__facts">
          <dt>Luogo</dt>
          <dd>
            {eventPlace(event)}
            <EventPlaceMap event={event} />
          </dd>
          <dt>Date</dt>
          <dd>{formatEventWhen(event.startsAt, event.endsAt, 'long', event)}</dd>
        </dl>
        {counts.length > 0 && <p className="small soft">{counts.join(' · ')}</p>}
        <p>
          <Link className="button button--main" to={customerEventPath(event.slug)}>
            {over ? 'Metti Mi piace nell’area cliente' : 'Partecipa o metti Mi piace nell’area cliente'}
          </Link>
        </p>
      </div>
    </header>
  );
}
