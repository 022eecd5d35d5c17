/*
 * Shows a collapsible form for creating an event, split into sections for texts, place, dates and
 * pictures. One hook call holds the draft, the errors, the uploads and the create action, and its
 * whole result is spread into each section. The sections keep no state of their own: they read
 * from the draft and report edits through its change function as small patches. Submitting the
 * form runs the hook's create function.
 */
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { FileButton } from '../../ui/fields/FileButton';
import { Form } from '../../ui/fields/Form';
import { ItalyMunicipalityPicker } from '../../ui/geography/ItalyMunicipalityPicker';
import { EventVenueMapPicker } from '../../ui/map/EventVenueMapPicker';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useEventCreation } from './useEventCreation';
import type { EventDraft } from './venueEventsModel';

/**
 * Derived from the hook, so the sections' props follow its return value without a second
 * definition to maintain.
 */
type Creation = ReturnType<typeof useEventCreation>;
/**
 * The names of the draft's plain text fields. Fields of another type map to never and drop out of
 * the union, so binding the gallery list to a text field does not compile.
 */
type TextName = {
  [Name in keyof EventDraft]: EventDraft[Name] extends string ? Name : never;
}[keyof EventDraft];

/**
 * Gives a text field its value and its change handler in one spread, so both are sure to use the
 * same draft field.
 */
const bind = ({ draft, change }: Creation, name: TextName) => ({
  value: draft[name],
  // The patch holds just the edited field: typing Sagra in the title calls change with title set
  // to Sagra.
  onChange: (text: string) => change({ [name]: text }),
});

export function EventCreateForm() {
  // Called outside the part that is rendered only when open, so what the hook holds outlives the
  // form when the panel is closed and opened again.
  const creation = useEventCreation();
  // A running upload disables the submit button as well, since the event would otherwise be sent
  // before the picture's address is in the draft.
  const { isCreating, cover, gallery } = creation;
  const [open, setOpen] = useState(false);
  // The form is keyed by the created value: when that changes, React mounts a new form, which
  // drops whatever the fields and pickers remember themselves. Browser validation is off, so the
  // required marks do not block submitting and messages come from the hook's errors.
  return (
    <AdminCollapsiblePanel
      title="Crea nuovo evento"
      subtitle="Titolo, date, luogo e immagini · slug URL opzionale"
      count={1}
      countAriaLabel="Modulo creazione evento"
      variant="created"
      open={open}
      onOpenChange={setOpen}
    >
      {/* Only rendered when the panel is open, because the map loads tiles from an external server. */}
      {open && (
        <Form key={creation.created} className="stack" noValidate onSubmit={creation.create}>
          <p className="help">
            Se non trovi l'evento nella scheda «Trova e iscriviti», creane uno qui. Slug URL opzionale (solo
            lettere minuscole, numeri e trattini); se vuoto viene generato dal titolo.
          </p>
          <Texts {...creation} />
          <Place {...creation} />
          <Dates {...creation} />
          <Pictures {...creation} />
          <div className="save-bar">
            <p role="status">{isCreating && 'Creazione evento in corso…'}</p>
            <button
              type="submit"
              className="button button--main"
              disabled={isCreating || cover.busy || gallery.busy}
            >
              {isCreating ? 'Salvataggio…' : 'Crea evento'}
            </button>
          </div>
        </Form>
      )}
    </AdminCollapsiblePanel>
  );
}

/**
 * Automatic capitals are turned off for the slug, which may hold only lower-case letters, digits
 * and hyphens. Of the three fields here, only the title shows an error.
 */
const Texts = (creation: Creation) => (
  <section className="form-section">
    <div className="venue-events__search">
      <TextField
        label="Slug URL (opzionale)"
        placeholder="mio-salon-gusto"
        autoCapitalize="none"
        {...bind(creation, 'slug')}
      />
      <TextField label="Titolo *" required error={creation.errors.title} {...bind(creation, 'title')} />
    </div>
    <TextAreaField label="Descrizione" rows={5} {...bind(creation, 'description')} />
  </section>
);

/**
 * Municipality and map pin do not go through bind, because their pickers hand over values of their
 * own; each sends its own patch to the draft.
 */
function Place(creation: Creation) {
  const { draft, change, geocodeHint, isCreating } = creation;
  // The map is not a single input that a label could point to, so a group with an accessible name
  // stands in for the label. The map is also the one control in this section that is disabled
  // while the event is being created.
  return (
    <section className="form-section">
      <div>
        <h3>Luogo</h3>
        <p className="help">
          Scrivilo anche se è il tuo locale: se è vuoto, gli ospiti leggono «Luogo da definire». Per ricevere
          prenotazioni dalla pagina dell'evento, iscrivi poi il locale in «Trova e iscriviti».
        </p>
      </div>
      <div className="venue-events__search">
        <TextField label="Nome luogo" {...bind(creation, 'venueName')} />
        <TextField label="Indirizzo" {...bind(creation, 'venueAddress')} />
      </div>
      <ItalyMunicipalityPicker
        valueId={draft.municipalityId}
        onChange={(municipalityId) => change({ municipalityId })}
      />
      <div className="field" role="group" aria-label="Posizione precisa sulla mappa">
        <p className="field__label">Posizione precisa sulla mappa</p>
        <EventVenueMapPicker
          value={draft.pin}
          onChange={(pin) => change({ pin })}
          geocodeHint={geocodeHint}
          disabled={isCreating}
        />
      </div>
    </section>
  );
}

/**
 * Date and time are separate text fields, so a day can be given without an hour. Only the two
 * dates have a place for errors. The hint under the checkbox appears just while it is unticked, to
 * warn before a draft is saved.
 */
const Dates = (creation: Creation) => (
  <section className="form-section">
    <h3>Date</h3>
    <div className="form-grid">
      <TextField
        type="date"
        label="Data inizio *"
        required
        error={creation.errors.startDate}
        {...bind(creation, 'startDate')}
      />
      <TextField type="time" label="Ora inizio (opzionale)" {...bind(creation, 'startTime')} />
      <TextField
        type="date"
        label="Data fine (opzionale)"
        error={creation.errors.endDate}
        {...bind(creation, 'endDate')}
      />
      <TextField type="time" label="Ora fine (opzionale)" {...bind(creation, 'endTime')} />
    </div>
    <CheckField
      label="Pubblica sul sito"
      hint={
        !creation.draft.published &&
        'Da qui una bozza non si può pubblicare in seguito: per farla uscire andrà creata di nuovo.'
      }
      checked={creation.draft.published}
      onChange={(published) => creation.change({ published })}
    />
  </section>
);

/**
 * Files go to the upload functions as soon as they are picked, not on submit. The previews read
 * the draft, so a picture appears once its address is stored there. The cover's address is shown
 * as stored, while the image resolves it through platformFile. Gallery entries are keyed by
 * position, which stays unique even if the same address occurs twice.
 */
const Pictures = ({ draft, cover, gallery }: Creation) => (
  <section className="form-section">
    <h3>Immagini</h3>
    <div className="venue-events__search">
      <div className="stack">
        <div className="cluster">
          <FileButton accept="image/*" onPick={cover.run}>
            Immagine di copertina
          </FileButton>
          {cover.busy && 'Caricamento…'}
        </div>
        {draft.cover && (
          <>
            <input className="input" readOnly aria-label="Indirizzo della copertina" value={draft.cover} />
            <img
              className="venue-events__cover"
              src={platformFile(draft.cover)}
              alt="Anteprima della copertina"
            />
          </>
        )}
      </div>
      <div className="stack">
        <div className="cluster">
          <FileButton accept="image/*" multiple onPick={gallery.run}>
            Galleria (più immagini)
          </FileButton>
          {gallery.busy && 'Caricamento…'}
        </div>
        <ul className="help">
          {draft.gallery.map((url, index) => (
            <li key={index}>{url}</li>
          ))}
        </ul>
      </div>
    </div>
  </section>
);
