/*
 * Holds the two dialogs for templates: one for presets, one for the venue's own messages. Both
 * follow the same path: useRowForm gets its text fields from toForm, change takes what is typed,
 * and saving goes through create or update, which trim the short texts. Saving runs only if the
 * check from useFieldErrors agrees, so the required fields are looked at before any request. The
 * dialog is closed through onDone.
 */
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useRowForm } from '../../ui/forms/useRowForm';
import { createTemplate, crmTemplatesQuery, personalisePreset, updateTemplate } from './crmApi';
import {
  carriesGift,
  CRM_TEMPLATE_TYPES,
  EMPTY_TEMPLATE_FORM,
  templateTypeLabel,
  type CrmTemplate,
} from './crmModel';

const NO_SUBJECT = "Inserisci l'oggetto dell'email.";

/** Edits the subject and the gift of a ready-made message. Its text belongs to the platform. */
export function PresetDialog({ preset, onClose }: { preset: CrmTemplate; onClose: () => void }) {
  const { form, change, ...saving } = useRowForm({
    list: crmTemplatesQuery,
    row: preset,
    // Text fields need strings, so a missing gift becomes an empty one here, and update turns a
    // blank one back into null.
    toForm: (row) => ({
      subject: row?.subject ?? '',
      giftText: row?.giftText ?? '',
      giftTerms: row?.giftTerms ?? '',
    }),
    // A gift of only spaces is trimmed to nothing and sent as null. For types that carry no gift
    // the two fields aren't drawn, yet their values from the form are still sent.
    update: (id, { subject, giftText, giftTerms }) =>
      personalisePreset(id, {
        subject: subject.trim(),
        giftText: giftText.trim() || null,
        giftTerms: giftTerms.trim() || null,
      }),
    failed: 'Impossibile salvare il messaggio.',
    done: 'Messaggio aggiornato.',
    inPlace: true,
    onDone: onClose,
  });
  // Gives the message while the subject is blank, and false otherwise.
  const { errors, check } = useFieldErrors({ subject: !form.subject.trim() && NO_SUBJECT });

  // The new save has to come after the spread: put first, it would be overwritten by the one
  // without the check.
  return (
    <FormDialog
      title={`Personalizza «${preset.name}»`}
      form={{ ...saving, save: () => check() && saving.save() }}
      onClose={onClose}
    >
      <TextField
        label="Oggetto email"
        maxLength={200}
        error={errors.subject}
        value={form.subject}
        onChange={(subject) => change({ subject })}
      />
      {carriesGift(preset) && (
        <>
          <TextField
            label="Il tuo omaggio"
            maxLength={200}
            placeholder="es. Un caffè offerto"
            hint="Lascia vuoto per non promettere nessun omaggio: il riquadro dell'offerta sparisce dal messaggio."
            value={form.giftText}
            onChange={(giftText) => change({ giftText })}
          />
          <TextField
            label="Condizioni"
            maxLength={300}
            placeholder="es. Mostra questa email al personale, valida entro 30 giorni"
            value={form.giftTerms}
            onChange={(giftTerms) => change({ giftTerms })}
          />
        </>
      )}
    </FormDialog>
  );
}

/**
 * TypeScript would let includes on this readonly tuple take only its four literal types and not
 * any string, so the comparison is done with some.
 */
const isKnownType = (type: string) => CRM_TEMPLATE_TYPES.some((known) => known === type);

/** Edits the venue's own message, which is written in HTML. */
export function CustomTemplateDialog({
  template,
  onClose,
}: {
  /**
   * Undefined for a new template. This also decides the title, the success text and whether the
   * type can be chosen.
   */
  template: CrmTemplate | undefined;
  onClose: () => void;
}) {
  const { form, change, ...saving } = useRowForm({
    list: crmTemplatesQuery,
    row: template,
    // A type that isn't among the options is shown as CUSTOM, so the dropdown has something to
    // select. The stored type isn't overwritten by that, as update doesn't send it.
    toForm: (row) => ({
      name: row?.name ?? EMPTY_TEMPLATE_FORM.name,
      type: row && isKnownType(row.type) ? row.type : EMPTY_TEMPLATE_FORM.type,
      subject: row?.subject ?? EMPTY_TEMPLATE_FORM.subject,
      bodyHtml: row?.bodyHtml ?? EMPTY_TEMPLATE_FORM.bodyHtml,
    }),
    // The rest carries the type and the HTML. The HTML goes out untrimmed, here and in update.
    create: ({ name, subject, ...more }) =>
      createTemplate({ ...more, name: name.trim(), subject: subject.trim() }),
    update: (id, { name, subject, bodyHtml }) =>
      updateTemplate(id, { name: name.trim(), subject: subject.trim(), bodyHtml }),
    created: 'il template è stato creato',
    failed: 'Impossibile salvare il template.',
    done: template ? 'Template aggiornato.' : 'Template creato.',
    inPlace: true,
    onDone: onClose,
  });
  // Only the name and the subject are required here; an empty body passes this check.
  const { errors, check } = useFieldErrors({
    name: !form.name.trim() && 'Inserisci un nome per il template.',
    subject: !form.subject.trim() && NO_SUBJECT,
  });

  // The preview is drawn from the unsaved form, so placeholders appear in it as they are written.
  // It is left out while the body is blank.
  return (
    <FormDialog
      wide
      title={template ? 'Modifica template' : 'Nuovo template'}
      form={{ ...saving, save: () => check() && saving.save() }}
      onClose={onClose}
    >
      <TextField
        label="Nome"
        placeholder="es. Benvenuto nuovo cliente"
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <DropdownField
        label="Tipo"
        disabled={Boolean(template)}
        value={form.type}
        onChange={(type) => change({ type })}
      >
        {CRM_TEMPLATE_TYPES.map((type) => (
          <option key={type} value={type}>
            {templateTypeLabel(type)}
          </option>
        ))}
      </DropdownField>
      <TextField
        label="Oggetto email"
        placeholder="es. {{nomeCliente}}, lasciaci una recensione!"
        error={errors.subject}
        value={form.subject}
        onChange={(subject) => change({ subject })}
      />
      <TextAreaField
        label="Body HTML"
        rows={8}
        spellCheck={false}
        placeholder="<p>Ciao {{nomeCliente}},</p>"
        value={form.bodyHtml}
        onChange={(bodyHtml) => change({ bodyHtml })}
      />
      <PlaceholderHelp />
      {form.bodyHtml.trim() && (
        <div className="stack">
          <p className="field__label">Anteprima</p>
          {/* The sandbox blocks scripts, and any access to this page. */}
          <iframe className="crm-preview" title="Anteprima" sandbox="" srcDoc={form.bodyHtml} />
        </div>
      )}
    </FormDialog>
  );
}

/**
 * The placeholders are given as strings because bare double braces in JSX would start an
 * expression instead of being shown.
 */
const PlaceholderHelp = () => (
  <div className="notice">
    <div className="stack">
      <p>
        <b>Segnaposto disponibili</b>
      </p>
      <ul>
        <li>
          <code>{'{{nomeCliente}}'}</code> — il nome del destinatario, dalla sua carta fedeltà. Se non lo
          conosciamo diventa <b>«caro ospite»</b>.
        </li>
        <li>
          <code>{'{{nomeRistorante}}'}</code> — il nome del tuo locale. Se non è leggibile diventa{' '}
          <b>«il locale»</b>.
        </li>
      </ul>
      <p>
        Sono gli unici due: qualsiasi altra parola fra doppie graffe viene rifiutata al salvataggio, perché
        arriverebbe al cliente così com'è scritta.
      </p>
      <p>
        In fondo a ogni email aggiungiamo noi la riga «Non voglio più ricevere queste email»: non serve
        scriverla. L'email parte col nome del tuo locale, e chi risponde scrive all'«Email attività» del tuo
        profilo.
      </p>
    </div>
  </div>
);
