/*
 * Lets the user search the public events catalogue and pick one event with a radio button. The
 * fields being edited and the filter last asked for are separate states, so typing alone does not
 * change the query. Submitting the form or turning a page copies the fields into the asked filter,
 * and the query follows from that. The chosen event is held by the caller, which receives the
 * whole event through a callback and also decides which events count as joined.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { eventsPageQuery, type PublicEventFilter } from '../../customer/events/eventsApi';
import type { PublicEvent, PublicEventPage } from '../../customer/events/eventsModel';
import { pluralize } from '../../core/text/values';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { withSigla } from '../../ui/geography/geographyApi';
import { PublicPageLink } from './eventsAdminParts';
import { useEventFilterFields } from './useEventFilterFields';
import { formatAdminEventDate } from './venueEventsModel';

const ADMIN_CATALOG_PAGE_SIZE = 10;

interface ChoiceProps {
  /**
   * While this is undefined no radio is checked, because no event id equals it.
   */
  chosenId: number | undefined;
  onChoose: (event: PublicEvent) => void;
  /**
   * Joined events stay in the list, but their radio is disabled and a badge takes the place of the
   * page link.
   */
  isJoined: (event: PublicEvent) => boolean;
}

/** Searches the public catalogue for an event that the venue can join. */
export function EventCatalogueChoice(choice: ChoiceProps) {
  const { fields, change, areaPicker } = useEventFilterFields();
  // Starts with no filter, so the first page of the whole catalogue is asked for before the user
  // searches.
  const [asked, setAsked] = useState<PublicEventFilter>({ page: 0 });
  // The page size is added here and kept out of the asked filter, so the comparison in search only
  // has to deal with fields and page.
  const catalogue = useQuery(eventsPageQuery({ ...asked, size: ADMIN_CATALOG_PAGE_SIZE }));

  // Serves both the form, which starts again at page 0, and the paging buttons, which pass the
  // page next to the current one.
  function search(page: number): void {
    const next = { ...fields, page };
    // An equal filter gives the same query key, so setting it would fetch nothing; refetching
    // makes a repeated search ask the server again. JSON.stringify drops undefined fields, so
    // fields without values and page 0 equal the initial filter.
    if (JSON.stringify(next) === JSON.stringify(asked)) void catalogue.refetch();
    else setAsked(next);
  }

  // Paging depends on the total and not on the rows found. If a page past the end comes back empty
  // while the total is above zero, the button to go back is still there.
  return (
    <>
      <Form className="form-section" onSubmit={() => search(0)}>
        <h3>Cerca evento</h3>
        <div className="venue-events__search">
          <TextField label="Testo" value={fields.text ?? ''} onChange={(text) => change({ text })} />
          {areaPicker}
        </div>
        <div className="cluster">
          <button type="submit" className="button button--line" disabled={catalogue.isFetching}>
            {catalogue.isFetching ? 'Ricerca…' : 'Cerca'}
          </button>
        </div>
      </Form>
      <section className="form-section">
        <h3>Scegli evento</h3>
        <AsyncView query={catalogue} what="gli eventi">
          {(found) => (
            <>
              {found.items.length > 0 ? (
                <EventTable events={found.items} {...choice} />
              ) : (
                <EmptyNote>
                  Nessun evento trovato. Prova altri filtri o crea un evento nella scheda «Crea evento».
                </EmptyNote>
              )}
              {found.totalElements > 0 && <Paging {...found} onTurn={search} />}
            </>
          )}
        </AsyncView>
      </section>
    </>
  );
}

/**
 * Joins only the parts that exist: a name and a town without an address give two parts with one
 * dash between them, and an event with no place at all gives a lone dash.
 */
const venueText = ({ venueName, venueAddress, venueGeo: town }: PublicEvent) =>
  [venueName, venueAddress, town && withSigla(town.denominazione, town.provinciaSigla)]
    .filter(Boolean)
    .join(' — ') || '—';

/**
 * The radios share one name, so they form a single group, and their checked state comes from
 * chosenId alone. A chosen event that is not on the current page simply has no marked row.
 */
function EventTable({ events, chosenId, onChoose, isJoined }: ChoiceProps & { events: PublicEvent[] }) {
  // Each title is a label tied to its radio by id, so a click on the title picks the event too.
  // The ids must therefore stay unique on the page.
  return (
    <div className="data-table venue-events__table">
      <table>
        <thead>
          <tr>
            <th>
              <span className="visually-hidden">Seleziona</span>
            </th>
            <th>Titolo</th>
            <th>Luogo</th>
            <th>Inizio</th>
            <th className="amount">Iscritti</th>
            <th>
              <span className="visually-hidden">Scheda</span>
            </th>
          </tr>
        </thead>
        <tbody>
          {events.map((event) => (
            <tr key={event.id} className={event.id === chosenId ? 'venue-events__chosen' : undefined}>
              <td>
                <input
                  id={`event-${event.id}`}
                  type="radio"
                  name="event"
                  aria-label={event.title}
                  title={isJoined(event) ? 'Già iscritto' : 'Seleziona'}
                  disabled={isJoined(event)}
                  checked={event.id === chosenId}
                  onChange={() => onChoose(event)}
                />
              </td>
              <td>
                <label htmlFor={`event-${event.id}`}>{event.title}</label>
              </td>
              <td>{venueText(event)}</td>
              <td>{formatAdminEventDate(event.startsAt, event.startsAtHasTime)}</td>
              <td className="amount">{event.participantCount}</td>
              <td>
                {isJoined(event) ? (
                  <span className="state state--success">Iscritto</span>
                ) : (
                  <PublicPageLink slug={event.slug} text="Scheda" />
                )}
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * Pages count from 0 but are shown from 1. With 3 pages, page 0 reads as 1 of 3 and disables the
 * back button, while page 2 disables the forward one because 2 + 1 >= 3. A single page shows just
 * the number of events.
 */
function Paging({
  page,
  totalPages,
  totalElements,
  onTurn,
}: PublicEventPage & { onTurn: (page: number) => void }) {
  return (
    <div className="tools">
      <p className="help">
        {pluralize(totalElements, 'evento', 'eventi')}
        {totalPages > 1 && ` · pagina ${page + 1} di ${totalPages}`}
      </p>
      {totalPages > 1 && (
        <>
          <button
            type="button"
            className="button button--small tools__end"
            disabled={page === 0}
            onClick={() => onTurn(page - 1)}
          >
            ← Precedente
          </button>
          <button
            type="button"
            className="button button--small"
            disabled={page + 1 >= totalPages}
            onClick={() => onTurn(page + 1)}
          >
            Successiva →
          </button>
        </>
      )}
    </div>
  );
}
