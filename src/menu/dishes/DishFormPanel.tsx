/*
 * Shows the whole dish form, for a new dish or an existing one, and asks before unsaved changes
 * are dropped. The editor passed in owns the form's values, saving and leaving; this component
 * checks the fields, then hands over to it. Each section reports changes through the same
 * function, so they all work on one form. The focus is managed here too: it goes to the form on
 * opening and to the save button after a failed save.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useId, useRef } from 'react';
import '../../styles/menu/dishes.css';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { CheckField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { dishFormProblems, type DishForm } from './dishForm';
import { DishFactFields } from './DishFactFields';
import { DishImageUploadField } from './DishImageUploadField';
import { dishListBackground } from './dishListModel';
import { DishTextFields } from './DishTextFields';
import { DishTranslationFields } from './DishTranslationFields';
import type { DishCatalogue } from './useDishCatalogue';
import type { DishEditor } from './useDishEditor';

interface DishFormPanelProps {
  editor: DishEditor;
  catalogue: DishCatalogue;
}

/** The complete form for a dish. Use the dish's ID as its key. */
export default function DishFormPanel({ editor, catalogue }: DishFormPanelProps) {
  const { edited, form, change, problem, busy } = editor;
  // Being edited isn't enough to tell: a new dish also has an edited object, for example one with
  // only a category, but no ID yet.
  const isNew = edited?.id === undefined;
  // The problems are worked out from the current form on each render. Submitting calls check
  // first, and the editor saves only if it returns true.
  const { errors, check } = useFieldErrors(dishFormProblems(form, isNew));
  const titleId = useId();
  const panel = useRef<HTMLFormElement>(null);
  // Gets the focus after a failed save, so that a retry is one key press away.
  const saveButton = useRef<HTMLButtonElement>(null);
  // The colour behind the public dish list, passed to the text fields. It is undefined until the
  // site pages have loaded, and the form works without it.
  const { data: background } = useQuery({ ...sitePagesQuery, select: dishListBackground });
  // Runs once per mounted panel. Because of the key, switching to another dish mounts a new panel,
  // which scrolls into view again. The form's tabIndex of -1 is what lets it take the focus.
  useRunOnce(() => panel.current && scrollAndFocus(panel.current));
  // The form is inert while it is being saved, so it loses the focus.
  useEffect(() => {
    // Waits for busy to end, because a button inside an inert form can't be focused. Since busy is
    // a dependency, a second failure with the same message moves the focus again.
    if (problem && !busy) saveButton.current?.focus();
  }, [problem, busy]);

  // The dialog sits beside the form, not in it, so its buttons can't submit the form and inert
  // doesn't reach them. Both the close button and Annulla call goTo without a target; if the
  // editor then reports that it is leaving, the dialog lets staff discard the changes or stay.
  return (
    <>
      <Form
        ref={panel}
        className="dish-form"
        aria-labelledby={titleId}
        aria-busy={busy}
        inert={busy}
        tabIndex={-1}
        onSubmit={() => check() && editor.save()}
      >
        <header className="dish-form__head">
          <h2 id={titleId}>{isNew ? '➕ Nuova voce' : '✏️ Modifica voce'}</h2>
          <button
            type="button"
            className="button button--quiet button--icon"
            aria-label="Chiudi"
            onClick={() => editor.goTo()}
          >
            ✕
          </button>
        </header>

        <section className="form-section">
          <h3>Prezzo e categoria</h3>
          <DishFactFields form={form} change={change} errors={errors} {...catalogue} />
        </section>
        <section className="form-section">
          <h3>Descrizione e allergeni</h3>
          <DishTextFields form={form} change={change} backgroundColor={background} />
          <DishTranslationFields form={form} typed={editor.typed} change={change} />
        </section>
        <section className="form-section">
          <h3>Foto e visibilità</h3>
          <div className="dish-form__shown">
            <DishImageUploadField value={form.imageUrl} onChange={(imageUrl) => change({ imageUrl })} />
            <div className="dish-form__switches">
              {SWITCHES.map(([name, label]) => (
                <div key={name}>
                  <CheckField
                    label={label}
                    hint={
                      name === 'showAllergensOnMenu' &&
                      !form[name] &&
                      'Senza la spunta, chi ordina li trova solo con il filtro allergeni.'
                    }
                    checked={form[name]}
                    onChange={(checked) => change({ [name]: checked })}
                  />
                </div>
              ))}
            </div>
          </div>
        </section>
        <footer className="save-bar">
          <FieldError>{problem}</FieldError>
          <button type="button" className="button" onClick={() => editor.goTo()}>
            Annulla
          </button>
          <button ref={saveButton} type="submit" className="button button--main">
            {isNew ? 'Aggiungi voce' : 'Aggiorna'}
          </button>
        </footer>
      </Form>
      {editor.isLeaving && (
        <ConfirmDialog
          title="Scartare le modifiche?"
          confirm="Scarta le modifiche"
          onConfirm={editor.leave}
          onClose={editor.stay}
        >
          {isNew ? 'La nuova voce non è ancora nel listino.' : `«${form.name}» ha modifiche non salvate.`}
        </ConfirmDialog>
      )}
    </>
  );
}

/**
 * The names of the form's boolean fields. Each boolean field maps to its own name and the others
 * to never, which drops out of the union: available stays, name goes. The -? keeps undefined out
 * of the result if a field is optional.
 */
type SwitchName = {
  [Name in keyof DishForm]-?: DishForm[Name] extends boolean ? Name : never;
}[keyof DishForm];

/**
 * Rendered as checkboxes in this order. A new boolean field of the form needs only a line here to
 * get one, and a field of another type is rejected by the type check. The hint for
 * showAllergensOnMenu is tied to that name in the form above and appears only while it is off.
 */
const SWITCHES: [name: SwitchName, label: string][] = [
  ['available', 'Disponibile'],
  ['featured', 'In evidenza'],
  ['showPriceOnMenu', 'Visualizza prezzo sul menu'],
  ['showRawMaterialsOnMenu', 'Mostra materie prime sul menu'],
  ['showAllergensOnMenu', 'Mostra allergeni sul menu (oltre che nei dettagli)'],
  ['kioskAvailable', 'Disponibile al kiosk (ordini senza tavolo)'],
  ['takeawayAvailable', 'Di solito si porta via (repertorio asporto — la lista di oggi si fa in «Asporto»)'],
];
