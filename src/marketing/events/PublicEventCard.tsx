/*
 * Renders one event of the public list as a card that is, as a whole, a link to the event's page.
 * The wording of place, time and counters comes from shared helpers, and nothing is loaded or
 * stored here.
 */
import { platformFile } from '../../core/page/platformFile';
import { pluralize } from '../../core/text/values';
import { publicEventPath } from '../../customer/events/eventsApi';
import {
  attendeeCountText,
  isEventOver,
  likeCountText,
  type PublicEvent,
} from '../../customer/events/eventsModel';
import { formatEventPlace, formatEventWhen } from '../../customer/events/eventWording';
import { Link } from '../../ui/Link';

export function PublicEventCard({ event }: { event: PublicEvent }) {
  // Empty texts are dropped, and if none remain the whole row of labels is left out. The texts
  // also serve as React keys, so no two of them may read the same.
  const counts = [
    pluralize(event.participantCount, 'locale aderente', 'locali aderenti', ''),
    attendeeCountText(event.customerAttendeeCount),
    likeCountText(event.customerLikeCount),
  ].filter(Boolean);
  // The picture has an empty `alt` because the title already names the link. Without a cover, an
  // empty span with the same class takes its place.
  return (
    <li>
      <Link className="public-events__card" to={publicEventPath(event.slug)}>
        {event.coverImageUrl ? (
          <img
            className="public-events__picture"
            src={platformFile(event.coverImageUrl)}
            alt=""
            loading="lazy"
          />
        ) : (
          <span className="public-events__picture" />
        )}
        <h2>
          {event.title} {isEventOver(event) && <span className="state">Terminato</span>}
        </h2>
        <p className="small">{formatEventPlace(event.venueName, event.venueAddress, event.venueGeo)}</p>
        <p className="small soft">{formatEventWhen(event.startsAt, event.endsAt, 'short', event)}</p>
        {counts.length > 0 && (
          <p className="public-events__row">
            {counts.map((text) => (
              <span key={text} className="state">
                {text}
              </span>
            ))}
          </p>
        )}
      </Link>
    </li>
  );
}
