/*
 * Shows a venue the events it has joined and a searchable catalogue of others, and opens the
 * sheets for leaving and joining. The header, the list of enrolments and the catalogue all read
 * the same cached query, so a refresh of it updates the count, the list and the «Iscritto» marks
 * together. Only the chosen tab is mounted; what has to survive a change of tab is kept in the
 * screen itself. Creating an event isn't possible here, and its button only explains where to do
 * it.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { pluralize, joinWithDots } from '../../core/text/values';
import { eventsPageQuery } from '../../customer/events/eventsApi';
import type { PublicEvent } from '../../customer/events/eventsModel';
import { formatEventDate } from '../../customer/events/eventWording';
import { eventsDashboardQuery } from '../../marketing/events/venueEventsApi';
import type { EventsDashboard, JoinedEvent } from '../../marketing/events/venueEventsModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useDebounced } from '../../ui/reading/useDebounced';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTabs } from '../MobileTabs';
import { JoinEventSheet, LeaveEventSheet } from './eventSheets';
import { SearchCount } from '../../ui/reading/SearchCount';

/**
 * The ids are the values of the tab state; the screen shows the catalogue for each value other
 * than 'joined'.
 */
const TABS = [
  { id: 'joined', label: 'Le mie iscrizioni' },
  { id: 'trova', label: 'Trova un evento' },
] as const;

/**
 * The catalogue asks for a single page of this size and has no way to load more, so finding other
 * events takes a more precise search.
 */
const CATALOGUE_SIZE = 15;

/**
 * Spreading the dashboard query keeps its key, so all the users of this one share a cache entry
 * with the dashboard and differ only in what they select from it.
 */
const joinedEventsQuery = {
  ...eventsDashboardQuery,
  // As part of a constant, this function keeps its identity, so React Query can reuse the selected
  // list until the data changes.
  select: ({ joinedEvents }: EventsDashboard) => joinedEvents,
};

/**
 * Accepts both kinds of event because they have these three fields in common. startsAtHasTime goes
 * along with the date so that the formatter knows whether a time was given.
 */
const whenAndWhere = ({ startsAt, startsAtHasTime, venueName }: JoinedEvent | PublicEvent) =>
  joinWithDots(formatEventDate(startsAt, startsAtHasTime), venueName);

export default function MobileEventsScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('joined');
  // Kept here and not in the catalogue, which is unmounted with its tab: the search text is still
  // there when the member comes back.
  const [text, setText] = useState('');
  const [explains, setExplains] = useState(false);
  const joined = useQuery(joinedEventsQuery);
  // Undefined means not loaded yet and leaves the subtitle out, whereas 0 is a real answer and
  // reads «Nessuna iscrizione attiva».
  const count = joined.data?.length;
  useMobileHeader({
    title: 'Eventi',
    subtitle:
      count === undefined
        ? undefined
        : pluralize(count, 'iscrizione attiva', 'iscrizioni attive', 'Nessuna iscrizione attiva'),
  });

  return (
    <>
      <MobileTabs label="Sezione eventi" options={TABS} value={tab} onChange={setTab} />
      {tab === 'joined' ? (
        <Enrolments />
      ) : (
        <>
          <input
            className="input"
            type="search"
            aria-label="Cerca evento"
            placeholder="Cerca per titolo…"
            value={text}
            onChange={({ target }) => setText(target.value)}
          />
          <Catalogue text={text} />
        </>
      )}
      <MobileButton variant="ghost" block onClick={() => setExplains(true)}>
        + Crea evento
      </MobileButton>
      <MobileSheet open={explains} title="Creare un evento" onClose={() => setExplains(false)}>
        <p>
          Creare un evento richiede una copertina, l'indirizzo e, facoltativa, una galleria di foto: si fa più
          comodamente dal gestionale, in «Eventi» → «Crea evento», dove tastiera e schermo grande rendono il
          caricamento delle immagini più semplice.
        </p>
      </MobileSheet>
    </>
  );
}

/** Like the catalogue, refreshed each time its tab is opened, because colleagues join and leave events, too. */
function Enrolments() {
  const joined = useQuery(joinedEventsQuery);
  // Holds the event itself, not its id, so the sheet keeps its content even if a refresh takes the
  // event off the list.
  const [leaving, setLeaving] = useState<JoinedEvent>();
  return (
    <>
      <AsyncView query={joined} what="le iscrizioni" empty="Non sei iscritto a nessun evento.">
        {(events) => (
          <ul className="records">
            {events.map((event) => (
              <li key={event.id} className="record">
                <div className="record__main">
                  <h2 className="record__title">{event.title}</h2>
                  <p className="record__detail">{whenAndWhere(event)}</p>
                  <p className="record__detail">Posizione: {event.venuePositionLabel}</p>
                </div>
                <MobileButton variant="danger" onClick={() => setLeaving(event)}>
                  Esci
                </MobileButton>
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
      {leaving && <LeaveEventSheet event={leaving} onClose={() => setLeaving(undefined)} />}
    </>
  );
}

function Catalogue({ text }: { text: string }) {
  // Until the enrolments have loaded this is an empty list, so no event is marked as joined yet.
  const { data: joined = [] } = useQuery(joinedEventsQuery);
  const [joining, setJoining] = useState<PublicEvent>();
  // The text is trimmed before it is debounced, so a trailing space doesn't count as a new search,
  // and typing doesn't send a request for each letter.
  const catalogue = useQuery({
    ...eventsPageQuery({ text: useDebounced(text.trim()), size: CATALOGUE_SIZE }),
    // Takes the events out of the page, so that AsyncView gets a plain list and can recognise an
    // empty one.
    select: ({ items }) => items,
  });
  return (
    <>
      {catalogue.data && <SearchCount found={catalogue.data.length} />}
      <AsyncView query={catalogue} what="gli eventi" empty="Nessun evento trovato.">
        {(events) => (
          <ul className="records">
            {events.map((event) => (
              <li key={event.id} className="record">
                <div className="record__main">
                  <h2 className="record__title">{event.title}</h2>
                  <p className="record__detail">
                    {whenAndWhere(event)} · {pluralize(event.participantCount, 'iscritto', 'iscritti')}
                  </p>
                </div>
                {joined.some(({ id }) => id === event.id) ? (
                  <span className="state state--success">Iscritto</span>
                ) : (
                  <MobileButton variant="secondary" onClick={() => setJoining(event)}>
                    Iscriviti
                  </MobileButton>
                )}
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
      {joining && <JoinEventSheet event={joining} onClose={() => setJoining(undefined)} />}
    </>
  );
}
