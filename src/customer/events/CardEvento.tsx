/*
 * Draws one event as a list item that is a single link to the event's page. The cover is hidden
 * from screen readers, because the title next to it already names the event, and a star takes its
 * place when there is no image.
 */
import { platformFile } from '../../core/page/platformFile';
import { pluralize, joinWithDots } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { customerEventPath } from './eventsApi';
import { attendeeCountText, likeCountText, type PublicEvent } from './eventsModel';
import { eventTown, formatEventDateShort } from './eventWording';

export function CardEvento({ evento }: { evento: PublicEvent }) {
  // Each count is worded separately, so one venue can read "locale aderisce" next to a plural
  // number of attendees.
  const counts = [
    pluralize(evento.participantCount, 'locale aderisce', 'locali aderiscono', ''),
    attendeeCountText(evento.customerAttendeeCount),
    likeCountText(evento.customerLikeCount),
  ];
  return (
    <li>
      <Link className="bk-event-card" to={customerEventPath(evento.slug)}>
        <span className="bk-event-card__cover" aria-hidden="true">
          {evento.coverImageUrl ? (
            <img src={platformFile(evento.coverImageUrl)} alt="" loading="lazy" />
          ) : (
            '✦'
          )}
        </span>
        <div>
          <p className="bk-event__date">{formatEventDateShort(evento)}</p>
          <h2>{evento.title}</h2>
          <p className="small">{eventTown(evento)}</p>
          <p className="xs soft">{joinWithDots(...counts)}</p>
        </div>
      </Link>
    </li>
  );
}
