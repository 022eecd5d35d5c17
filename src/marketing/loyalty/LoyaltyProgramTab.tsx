/*
 * Lets the venue edit the settings of its loyalty programme in a single form. `useRecordForm`
 * loads the record and holds the edited copy, the fields report their changes through `change`,
 * and submitting runs the field check before `save`. The form can be submitted only if something
 * has changed and no save is running. The version of the rules in force is shown as text and can't
 * be edited here.
 */
import { isMissing } from '../../core/http/errors';
import { formatLongDateIt } from '../../core/text/dates';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { SwitchField, TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { loyaltyProgramQuery, updateLoyaltyProgram } from './loyaltyApi';
import type { LoyaltyProgram } from './loyaltyModel';

const LOYALTY_RULES_MAX_LENGTH = 20_000;

/**
 * Returns the message for a negative number, and false, meaning no error, for the rest. A missing
 * value counts as 0 and passes, as it must while the form is still loading.
 */
const notNegative = (value: number | null | undefined) =>
  (value ?? 0) < 0 && 'Scrivi 0 o un numero più grande.';

function versionInForce({ rulesVersion, rulesUpdatedAt }: LoyaltyProgram): string {
  // The loose comparison covers both null and undefined.
  if (rulesVersion == null) return 'Nessun regolamento pubblicato.';
  const day = formatLongDateIt(rulesUpdatedAt);
  // The part with the day is left out if `day` is an empty string: version 3 without a date gives
  // "In vigore la versione 3." Undefined or null wouldn't do, because a template prints them as
  // words.
  return `In vigore la versione ${rulesVersion}${day && `, aggiornata il ${day}`}.`;
}

export function LoyaltyProgramTab() {
  // With a `staleTime` of 0 the cached programme counts as stale at once, so that editing doesn't
  // settle for an old copy. This matters because saving sends the whole programme: an old copy
  // could overwrite newer values in fields that weren't touched.
  const { read, form, change, save, reset, dirty, busy } = useRecordForm({
    query: { ...loyaltyProgramQuery, staleTime: 0 },
    // The record is used as the form without conversion, so values that have no field here, such
    // as the rules version, stay in it. Defaults shown by the fields, such as 7 days of notice,
    // aren't part of the form until the field is changed.
    toForm: (program) => program,
    save: updateLoyaltyProgram,
    failed: 'Errore durante il salvataggio.',
    done: 'Programma fedeltà aggiornato.',
  });
  // Worked out again on each render, so the messages match the current input. `form` can still be
  // undefined here, hence the `?.`: this hook has to run before the early return below.
  const { errors, check } = useFieldErrors({
    rate: notNegative(form?.pointsPerEuro),
    expiry: notNegative(form?.expiryDays),
    notice: notNegative(form?.notifyBeforeExpiryDays),
  });

  // A programme that doesn't exist gets a note of its own instead of the general failure message.
  // The return has to stay below the hooks, which React needs to be called in the same order on
  // each render.
  if (isMissing(read.error)) return <EmptyNote>Nessun programma trovato.</EmptyNote>;
  // The edited copy replaces the loaded `data`, so that the fields show what was typed and not the
  // last answer from the server. The rest of `read` is passed on as it is. In the number fields
  // below, the default parameters turn an undefined value into 0, so a cleared number is stored as
  // 0 and not as missing.
  return (
    <AsyncView query={{ ...read, data: form }} what="il programma" loading="Caricamento...">
      {(program) => (
        <Form className="card form-section" onSubmit={() => check() && save()}>
          <h2>Configurazione programma</h2>
          <p className="help">Imposta le regole del tuo programma fedeltà</p>
          <SwitchField
            label="Programma attivo"
            hint="I clienti possono accumulare e riscattare punti"
            checked={program.enabled}
            onChange={(enabled) => change({ enabled })}
          />
          <div className="form-grid">
            <TextField
              label="Nome del programma"
              maxLength={80}
              placeholder="es. Punti Fedeltà"
              value={program.programName ?? ''}
              onChange={(programName) => change({ programName })}
            />
            <NumberField
              label="Punti per ogni euro speso"
              decimals={2}
              error={errors.rate}
              value={program.pointsPerEuro ?? 1}
              onChange={(pointsPerEuro = 0) => change({ pointsPerEuro })}
            />
          </div>
          <div className="form-grid">
            <NumberField
              label="Scadenza punti (giorni, 0 = mai)"
              hint="Se accorci la scadenza o la attivi, vale da oggi: i punti già raccolti non scadono prima che siano passati i nuovi giorni. Allungarla dà più tempo a tutti."
              error={errors.expiry}
              value={program.expiryDays ?? 0}
              onChange={(expiryDays = 0) => change({ expiryDays })}
            />
            <NumberField
              label="Notifica al cliente (giorni prima della scadenza)"
              hint="L'email arriva solo ai clienti che hanno accettato di ricevere le comunicazioni del locale. Chi le risponde scrive all'«Email attività» del tuo profilo, se l'hai compilata."
              error={errors.notice}
              value={program.notifyBeforeExpiryDays ?? 7}
              onChange={(notifyBeforeExpiryDays = 0) => change({ notifyBeforeExpiryDays })}
            />
          </div>
          <TextAreaField
            label="Regolamento del programma (facoltativo)"
            rows={8}
            maxLength={LOYALTY_RULES_MAX_LENGTH}
            placeholder="es. Art. 1 — Ogni euro speso vale un punto. Art. 2 — I premi si ritirano al banco…"
            hint="I clienti lo leggono sulla carta fedeltà e lo accettano con la casella di adesione: su ogni carta resta scritto quale versione hanno accettato e quando. Se lo cambi, le carte già aderenti restano valide e i clienti vedono il testo nuovo con la data dell'aggiornamento. Il promotore del programma è il tuo locale: gli eventuali adempimenti, per esempio quelli delle operazioni a premio, sono a tuo carico. Lascialo vuoto se non ne hai uno."
            value={program.rulesText ?? ''}
            onChange={(rulesText) => change({ rulesText })}
          />
          <p className="small">{versionInForce(program)}</p>
          <div className="save-bar">
            {dirty && (
              <button type="button" className="button" disabled={busy} onClick={reset}>
                Annulla
              </button>
            )}
            <button type="submit" className="button button--main" disabled={!dirty || busy}>
              {busy ? 'Salvataggio...' : 'Salva modifiche'}
            </button>
          </div>
        </Form>
      )}
    </AsyncView>
  );
}
