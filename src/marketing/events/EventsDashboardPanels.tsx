/*
 * Shows a venue's events in two collapsible lists, those it joined and those it created, with the
 * actions for each row. The writes run through useEventsChange, which sends the request and, if
 * the answer is lost, uses `isDone` to find out whether the change was made. Leaving and deleting
 * go through a confirmation dialog first, while saving a linked menu starts directly. The lists
 * are props, so a row only changes or disappears when new dashboard data is passed in.
 */
import { useState } from 'react';
import { pluralize, joinWithDots } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { MenuOptions, PublicPageLink } from './eventsAdminParts';
import { useEventsChange } from './useEventsNotice';
import {
  deleteEvent,
  eventsDashboardQuery,
  isLeft,
  leaveEvent,
  linkEventMenu,
  confirmedByEnrolments,
} from './venueEventsApi';
import {
  formatAdminEventDate,
  summarizeEvents,
  type CreatedEvent,
  type EventsDashboard,
  type JoinedEvent,
} from './venueEventsModel';

/**
 * An empty list gets no panel at all, so a venue without joined or created events sees nothing
 * from this component.
 */
export function EventsDashboardPanels({ joinedEvents: joined, createdEvents: created }: EventsDashboard) {
  return (
    <>
      {joined.length > 0 && (
        <AdminCollapsiblePanel
          title="Le mie iscrizioni"
          subtitle={summarizeEvents(joined, 'evento attivo', 'eventi attivi')}
          count={joined.length}
          countAriaLabel={`${joined.length} iscrizioni`}
        >
          <ul className="records">
            {joined.map((event) => (
              <Enrolment key={event.id} event={event} />
            ))}
          </ul>
        </AdminCollapsiblePanel>
      )}
      {created.length > 0 && (
        <AdminCollapsiblePanel
          title="Eventi creati da questo locale"
          subtitle={summarizeEvents(created, 'evento organizzato', 'eventi organizzati')}
          count={created.length}
          countAriaLabel={`${created.length} eventi creati`}
          variant="created"
        >
          <ul className="records">
            {created.map((event) => (
              <OwnEvent key={event.id} event={event} />
            ))}
          </ul>
        </AdminCollapsiblePanel>
      )}
    </>
  );
}

/**
 * A component of its own, because each row needs its own hooks and these can't be called inside
 * the `map` callback above.
 */
function Enrolment({ event }: { event: JoinedEvent }) {
  const confirm = useConfirm();
  // `leaving.run` is handed to `confirm` uncalled, so that the click alone sends nothing.
  const leaving = useEventsChange({
    call: () => leaveEvent(event.id),
    isDone: isLeft(event.id),
    done: 'Iscrizione annullata.',
  });
  const details = [event.venueName, formatAdminEventDate(event.startsAt, event.startsAtHasTime)];
  return (
    <li className="record">
      <div className="record__main">
        <h3 className="record__title">{event.title}</h3>
        <p className="record__detail">{joinWithDots(...details)}</p>
        <p className="record__detail">
          La tua posizione <strong>{event.venuePositionLabel}</strong>
        </p>
      </div>
      <div className="record__actions">
        <PublicPageLink slug={event.slug} />
        <button
          type="button"
          className="button button--danger button--plain button--small"
          disabled={leaving.busy}
          onClick={() =>
            confirm({ title: 'Vuoi uscire da questo evento?', confirm: "Esci dall'evento" }, leaving.run)
          }
        >
          Esci dall'evento
        </button>
      </div>
      <EnrolmentMenuPanel key={event.linkedMenuId} event={event} />
    </li>
  );
}

/**
 * Lets the venue choose the menu for an enrolment. The parent passes linkedMenuId as the key, so
 * when new data brings another link, the panel is mounted afresh and `choice` starts from it.
 * Without that key the select would keep its old state, since useState ignores a changed initial
 * value.
 */
function EnrolmentMenuPanel({ event: { id, linkedMenuId, linkedMenuName } }: { event: JoinedEvent }) {
  // `== null` covers undefined as well as null. A missing name becomes an empty text, for which
  // MenuOptions has its own wording if the menu isn't in its list.
  const linked = linkedMenuId == null ? undefined : { id: linkedMenuId, name: linkedMenuName?.trim() ?? '' };
  // Select values are strings, so the stored id is kept as text for comparison: 12 becomes "12",
  // and no link becomes "", the value of the option for no menu. While `choice` equals this, there
  // is nothing to save and the button stays disabled.
  const stored = String(linked?.id ?? '');
  const [choice, setChoice] = useState(stored);
  // The empty text has to be tested before converting, because Number('') is 0 and not null. "12"
  // gives 12.
  const chosenId = choice ? Number(choice) : null;
  // Sending null removes the link. When checking a lost answer, `??` turns a missing linkedMenuId
  // into null, so that a removal compares equal to `chosenId`. A choice of 12 is confirmed only if
  // the enrolment now has 12.
  const saving = useEventsChange({
    call: () => linkEventMenu(id, chosenId),
    isDone: confirmedByEnrolments(
      (joined) => (joined.find((event) => event.id === id)?.linkedMenuId ?? null) === chosenId,
    ),
    done: 'Menu collegato aggiornato.',
  });
  return (
    <div className="venue-events__menu">
      <p>
        Menu in prenotazione da pagina evento:{' '}
        <strong>{linked?.name || "nessuno (chi prenota dall'evento vede tutto il catalogo digitale)"}</strong>
      </p>
      <div className="tools">
        <select
          className="input"
          aria-label="Menu collegato all'iscrizione"
          value={choice}
          onChange={({ target }) => setChoice(target.value)}
        >
          <MenuOptions none="Nessun menu dedicato" linked={linked} />
        </select>
        <button
          type="button"
          className="button button--line"
          disabled={choice === stored || saving.busy}
          onClick={() => void saving.run()}
        >
          {saving.busy ? 'Salvataggio…' : 'Salva menu'}
        </button>
      </div>
      <p className="help">
        Se imposti un menu, chi prenota con il link dell'evento e sceglie subito i piatti vedrà solo quel
        menu, non l'intero listino.
      </p>
    </div>
  );
}

const DELETION = {
  title: 'Vuoi eliminare questo evento?',
  text: "L'operazione è irreversibile e rimuoverà anche tutte le iscrizioni. Le prenotazioni dei tavoli invece restano: annulla prima quelle del tuo locale, in «Prenotazioni tavoli» sotto «Da eventi».",
  confirm: 'Elimina',
};

/**
 * Drafts are listed here along with published events, and the state label tells them apart.
 */
function OwnEvent({ event }: { event: CreatedEvent }) {
  const confirm = useConfirm();
  // After a lost answer, the deletion counts as done if the id is no longer among the created
  // events. `every` is true for an empty list, so deleting the last event can be confirmed as
  // well.
  const deleting = useEventsChange({
    call: () => deleteEvent(event.id),
    isDone: confirmedBy(eventsDashboardQuery, ({ createdEvents }) =>
      createdEvents.every(({ id }) => id !== event.id),
    ),
    done: 'Evento eliminato.',
  });
  return (
    <li className="record">
      <div className="record__main">
        <h3 className="record__title">{event.title}</h3>
        <p className="record__detail">
          {pluralize(event.participantCount, 'iscritto', 'iscritti')} ·{' '}
          {formatAdminEventDate(event.startsAt, event.startsAtHasTime)}
        </p>
      </div>
      <span className={event.published ? 'state state--success' : 'state'}>
        {event.published ? 'Pubblicato' : 'Bozza'}
      </span>
      <div className="record__actions">
        <PublicPageLink slug={event.slug} />
        <button
          type="button"
          className="button button--danger button--plain button--small"
          disabled={deleting.busy}
          onClick={() => confirm(DELETION, deleting.run)}
        >
          Elimina
        </button>
      </div>
    </li>
  );
}
