/*
 * Lists the venues taking part in an event, with a text filter and links to each venue's site and
 * booking page. The filter works on the participants that came with the event, so typing needs no
 * request. Once the event is over the list stays, but booking links give way to a closed label.
 */
import { useState } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { pluralize } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import { EVENT_ENDED_MESSAGE, type PublicEvent } from '../../customer/events/eventsModel';
import { VenueLogo } from '../../customer/place/placeMarks';
import { ExternalLink } from '../../ui/ExternalLink';
import '../../styles/customer/events.css';
import { SearchCount } from '../../ui/reading/SearchCount';

export function EventParticipants({
  event: { id, participants },
  over,
}: {
  event: PublicEvent;
  /**
   * Decided by the caller and not worked out again here, so this list cannot disagree with the
   * rest of the page.
   */
  over: boolean;
}) {
  const [filter, setFilter] = useState('');
  // One matching field is enough. The slug is searched too, although the list does not print it,
  // so a venue can be found by the name in its web address.
  const shown = participants.filter(({ restaurantName, venuePositionLabel, restaurantSlug }) =>
    [restaurantName, venuePositionLabel, restaurantSlug].some((text) => matchesSearch(text, filter)),
  );
  // An empty list has two meanings, told apart by the unfiltered participants: either the filter
  // matches nobody, or no venue has joined. In the second case the filter field is hidden as well.
  return (
    <section className="public-event__section">
      <h2>Ristoranti iscritti</h2>
      <p className="small soft">
        {over
          ? "Elenco dei locali che hanno partecipato all'evento."
          : 'Cerca per nome locale o posizione (stand, padiglione…). Prenota sul mini-sito del ristorante.'}
      </p>
      {participants.length > 0 && (
        <div className="public-event__filter">
          <span className="state">{pluralize(participants.length, 'locale', 'locali')}</span>
          <input
            className="input"
            type="search"
            aria-label="Filtra partecipanti"
            placeholder="Filtra per nome o stand…"
            value={filter}
            onChange={({ target }) => setFilter(target.value)}
          />
        </div>
      )}
      <SearchCount found={shown.length} />
      {shown.length === 0 && (
        <p className="blank">
          {participants.length > 0 ? 'Nessun risultato.' : 'Nessun ristorante iscritto al momento.'}
        </p>
      )}
      <ul className="bk-list">
        {shown.map(({ restaurantName, restaurantSlug, logoUrl, venuePositionLabel }) => {
          // Encoding keeps the slug a single path segment: a/b becomes a%2Fb. The booking link
          // builds on this address and adds the event's id as a query parameter.
          const site = platformUrl(`/${encodeURIComponent(restaurantSlug)}`);
          // The slug is the key, so a venue may appear only once per event.
          return (
            <li key={restaurantSlug} className="event-venue">
              <VenueLogo name={restaurantName} logoUrl={logoUrl} />
              <p className="event-venue__name">
                <strong>{restaurantName}</strong>
                <span className="small">
                  <span className="soft">Posizione</span> {venuePositionLabel}
                </span>
              </p>
              <div className="public-events__row">
                <ExternalLink className="button button--quiet" href={site}>
                  Sito del locale
                </ExternalLink>
                {over ? (
                  <span className="state" title={EVENT_ENDED_MESSAGE}>
                    Prenotazioni chiuse
                  </span>
                ) : (
                  <ExternalLink className="button button--line" href={`${site}/prenotazioni?evento=${id}`}>
                    Prenota
                  </ExternalLink>
                )}
              </div>
            </li>
          );
        })}
      </ul>
    </section>
  );
}
