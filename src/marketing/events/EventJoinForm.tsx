/*
 * Signs the venue up for an event from the catalogue. The user first picks an event in the
 * embedded search, which unlocks the fields for position and menu; submitting then checks the
 * position and sends all three. After success everything is cleared, ready for another event.
 */
import { useState } from 'react';
import type { PublicEvent } from '../../customer/events/eventsModel';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { EventCatalogueChoice } from './EventCatalogueChoice';
import { MenuOptions } from './eventsAdminParts';
import { useEventsChange } from './useEventsNotice';
import { isJoined, joinEvent } from './venueEventsApi';
import { formatAdminEventDate, POSITION_MISSING, type JoinedEvent } from './venueEventsModel';

export function EventJoinForm({ joined }: { joined: readonly JoinedEvent[] }) {
  // Keeps the whole event and not just its id, so its title and date can still be shown after the
  // search has moved to a page that does not list it.
  const [chosen, setChosen] = useState<PublicEvent>();
  const [position, setPosition] = useState('');
  // The dropdown works with text, and an empty text means no menu. It is tested before the
  // conversion because Number of an empty string is 0, which would be sent as a menu id; 7 as text
  // becomes the number 7.
  const [menuId, setMenuId] = useState('');
  // A position made only of spaces counts as missing, in line with the trimmed value that is sent.
  const { errors, check } = useFieldErrors({
    position: !position.trim() && POSITION_MISSING,
  });

  // The event comes in as the argument of run, while position and menu are read from the form's
  // state.
  const joining = useEventsChange({
    call: ({ id }: PublicEvent) =>
      joinEvent(id, {
        venuePositionLabel: position.trim(),
        linkedMenuId: menuId ? Number(menuId) : null,
      }),
    // This isJoined is the imported function that takes an id and then the client, not the prop of
    // the same name passed to the catalogue below.
    isDone: (client, { id }) => isJoined(id)(client),
    done: 'Iscrizione completata.',
    // Clearing the event also disables the fields and the button again, since they depend on it.
    onDone() {
      setChosen(undefined);
      setPosition('');
      setMenuId('');
    },
  });

  // Submitting stops at the first condition that fails: without an event the position is not even
  // checked, and without a position nothing is sent.
  return (
    <AdminCollapsiblePanel
      title="Iscrivi il tuo locale"
      subtitle="Cerca nel catalogo, seleziona l'evento e indica stand o padiglione"
      count={1}
      countAriaLabel="Modulo iscrizione evento"
    >
      <div className="stack">
        <p className="help">
          Cerca un evento nel catalogo, selezionalo dall'elenco e indica dove si troverà il tuo locale sul
          posto (stand, padiglione, ingresso…). Prima di crearne uno nuovo, verifica che non esista già: evita
          duplicati e usa l'evento già pubblicato.
        </p>
        <EventCatalogueChoice
          chosenId={chosen?.id}
          onChoose={setChosen}
          isJoined={(event) => joined.some(({ id }) => id === event.id)}
        />
        <Form className="form-section" noValidate onSubmit={() => chosen && check() && joining.run(chosen)}>
          <h3>Dettagli iscrizione</h3>
          <p className="small">
            {chosen ? (
              <>
                Evento selezionato: <strong>{chosen.title}</strong> ·{' '}
                {formatAdminEventDate(chosen.startsAt, chosen.startsAtHasTime)}
              </>
            ) : (
              "Seleziona un evento dall'elenco sopra per completare l'iscrizione."
            )}
          </p>
          <div className="venue-events__search">
            <TextField
              label="Posizione nell'evento *"
              placeholder="Es. Stand 42 — Padiglione Nord"
              required
              disabled={!chosen}
              error={errors.position}
              value={position}
              onChange={setPosition}
            />
            <DropdownField
              label="Menu mostrato quando si prenota da pagina evento (opzionale)"
              hint={
                <>
                  Se scegli un menu, chi prenota con <code>?evento=…</code> e indica subito i piatti vedrà
                  solo quel menu.
                </>
              }
              disabled={!chosen}
              value={menuId}
              onChange={setMenuId}
            >
              <MenuOptions none="Nessuno — ospiti vedono tutto il catalogo digitale" />
            </DropdownField>
          </div>
          <div className="cluster">
            <button type="submit" className="button button--main" disabled={!chosen || joining.busy}>
              {joining.busy ? 'Invio…' : 'Conferma iscrizione'}
            </button>
          </div>
        </Form>
      </div>
    </AdminCollapsiblePanel>
  );
}
