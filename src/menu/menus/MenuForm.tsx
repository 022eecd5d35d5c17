/*
 * Edits the fields of a menu, either an existing one passed as `menu` or a new one when that is
 * undefined. useRowForm supplies the values, and each field reports its change to it as an object
 * with just that field. Submitting first runs the name check and calls save only if it passes. The
 * switch for being active is withheld until the menu no longer waits for dishes.
 */
import { useState } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { useRowForm } from '../../ui/forms/useRowForm';
import { menusQuery, createMenu, menuKeys, updateMenu } from './menusApi';
import { EMPTY_MENU_FORM, EMPTY_MENU_NOTE, menuToForm, waitsForDishes, type Menu } from './menusModel';

/** Moves the focus to the form, because it opens above a list that may be scrolled far down. */
const startAtFirstField = (form: HTMLFormElement | null) => form?.querySelector('input')?.focus();

/**
 * MenusPage gives this a key made from the edited id or "new", so one instance serves one menu for
 * its whole life and values typed for one don't end up in another.
 */
export function MenuForm({ menu, onClose }: { menu?: Menu; onClose: () => void }) {
  // Both `create` and `update` are handed over, and `row` tells which case it is. onClose runs as
  // onDone, so a failed save leaves the form open with its error line.
  const { form, change, save, busy, error } = useRowForm({
    list: menusQuery,
    row: menu,
    // Called without a stored menu for a new one, which then starts from the empty form.
    toForm: (stored) => (stored ? menuToForm(stored) : EMPTY_MENU_FORM),
    create: createMenu,
    update: updateMenu,
    created: 'il menù è stato creato',
    failed: 'Errore nel salvataggio del menù',
    refresh: menuKeys,
    inPlace: true,
    onDone: onClose,
  });
  // The check looks at the trimmed name: three spaces are refused, "Cena " is accepted. It doesn't
  // change the value itself.
  const { errors, check } = useFieldErrors({ name: !form.name.trim() && 'Il nome non può essere vuoto.' });
  // Used as the heading and as the form's accessible name, so the two agree.
  const title = menu ? 'Modifica Menù' : 'Nuovo Menù';

  // startAtFirstField is defined outside the component, so the ref stays the same function between
  // renders. An inline one would be called again after each render and pull the focus back to the
  // first input while typing. An emptied order field becomes 0, and a typed 0 is kept, since `??`
  // replaces only null and undefined. For a new menu, or one that waits for dishes, a note takes
  // the place of the active switch, so `active` can't be changed from here.
  return (
    <Form
      ref={startAtFirstField}
      className="card form-section"
      aria-label={title}
      onSubmit={() => check() && save()}
    >
      <h2>{title}</h2>
      <div className="form-grid">
        <TextField
          label="Nome *"
          value={form.name}
          error={errors.name}
          onChange={(name) => change({ name })}
        />
        <TextAreaField
          label="Descrizione"
          rows={3}
          value={form.description}
          onChange={(description) => change({ description })}
        />
        <ImageUploadField
          label="Immagine"
          uploadLabel="📁 Carica Immagine"
          libraryLabel="🖼️ Scegli da Database"
          previewAlt="Anteprima"
          cropSpec={IMAGE_CROP_SPECS.dishSquare}
          value={form.imageUrl}
          onChange={(imageUrl) => change({ imageUrl })}
        />
        <NumberField
          label="Ordine di visualizzazione"
          value={form.displayOrder}
          onChange={(order) => change({ displayOrder: order ?? 0 })}
        />
        {!menu || waitsForDishes(menu) ? (
          <p className="help">{EMPTY_MENU_NOTE}</p>
        ) : (
          <div>
            <CheckField
              label={form.active ? '✓ Menù Attivo' : '✗ Menù Inattivo'}
              hint={
                form.active
                  ? 'Il menù sarà visibile ai clienti (in base alle schedulazioni)'
                  : 'Il menù non sarà visibile ai clienti'
              }
              checked={form.active}
              onChange={(active) => change({ active })}
            />
          </div>
        )}
        <div>
          <CheckField
            label="🖥️ Disponibile nel kiosk"
            hint="Se attivo, tutti i piatti di questo menù sono ordinabili dal kiosk (oltre ai piatti già segnati singolarmente come disponibili nel kiosk)."
            checked={form.kioskAvailable}
            onChange={(kioskAvailable) => change({ kioskAvailable })}
          />
        </div>
      </div>
      <ScheduleInfo />
      <FailureLine sign>{error}</FailureLine>
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={busy}>
          {menu ? 'Aggiorna' : 'Crea'}
        </button>
        <button type="button" className="button" onClick={onClose}>
          Annulla
        </button>
      </div>
    </Form>
  );
}

/**
 * Explains schedules without setting any: they need a stored menu, so they are configured on the
 * menu's own page.
 */
function ScheduleInfo() {
  // Local to this block, so the options are folded away again each time the form is opened.
  const [isOpen, setOpen] = useState(false);
  // The full list and the short sentence replace each other, and aria-expanded follows the same
  // flag.
  return (
    <section className="menus-help small soft">
      <div className="cluster">
        <h3>⏰ Schedulazioni Orarie</h3>
        <button
          type="button"
          className="button button--plain button--small"
          aria-expanded={isOpen}
          onClick={() => setOpen(!isOpen)}
        >
          {isOpen ? '▼ Nascondi' : '▶︎ Mostra opzioni'}
        </button>
      </div>
      {isOpen ? (
        <>
          <p>Gli orari si configurano dopo aver creato il menù: salva e clicca su «Gestisci».</p>
          <ul>
            <li>Giornaliera Ricorrente: ogni giorno, 12:00-15:00</li>
            <li>Settimanale: sabato e domenica, 10:00-15:00</li>
            <li>Periodo Stagionale: dal 1/6 al 30/9 (estate)</li>
            <li>Manuale: attiva/disattiva quando vuoi</li>
          </ul>
        </>
      ) : (
        <p>Configura orari e giorni di attivazione automatica dopo aver creato il menù</p>
      )}
    </section>
  );
}
