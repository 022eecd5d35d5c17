/*
 * Asks for missing tax data in a dialog and reloads the page once the server is satisfied. The
 * gate's status decides whether the dialog appears and also supplies its first values. Typing
 * changes a local copy, from which the field errors and the data to send are worked out on each
 * render. The server has the last word: if its answer doesn't say that the data is complete, the
 * dialog stays open with an error.
 */
import { useState } from 'react';
import { MANDATORY_DATA_REQUIRED } from '../../core/http/apiClient';
import { useAuth } from '../../core/session/staffSession';
import { Dialog } from '../../ui/dialogs/Dialog';
import { CodeField } from '../../ui/fields/CodeField';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { VatNumberField } from '../VatNumberField';
import { dac7DataToSave, dac7Problems, type Dac7Data } from './accountModel';
import { fetchDac7GateStatus, saveDac7Data } from './gdprApi';
import { GdprDataBox } from './GdprDataBox';
import { useGateStatus } from './useGateStatus';
import '../../styles/venue/account.css';

/** Covers a hotel's panel until the hotel has entered the tax data that the platform may have to report. */
export function Dac7Gate() {
  const { status } = useGateStatus(fetchDac7GateStatus, MANDATORY_DATA_REQUIRED);
  // The dialog mounts only when the status is known, so its form can start from the stored values.
  return status?.required ? <Dac7Dialog stored={status} /> : null;
}

function Dac7Dialog({ stored }: { stored: Dac7Data }) {
  const { logout } = useAuth();
  // `stored` is used for the first render only, so a later read of the status doesn't overwrite
  // what the user has typed.
  const [form, setForm] = useState(stored);
  // May be empty, so the save button sends only if `check()` passes and there is data.
  const data = dac7DataToSave(form);
  const { errors, check } = useFieldErrors(dac7Problems(form));
  const saving = useAction(saveDac7Data, {
    failed: 'Non è stato possibile salvare i dati. Riprova.',
    inPlace: true,
    // Only an explicit false counts as complete. The return type is written out because the
    // function refers to `saving` inside its own initializer, which TypeScript couldn't infer
    // otherwise.
    onDone: (answer): void =>
      answer.required === false
        ? window.location.reload()
        : saving.fail('I dati non bastano ancora: controllali e salva di nuovo.'),
  });
  // Connects an input to the form entry of the same name. A missing value becomes an empty string,
  // so that the input stays controlled.
  const field = (name: keyof Dac7Data) => ({
    error: errors[name],
    value: form[name] ?? '',
    onChange(text: string) {
      // Only the named entry changes. After a switch from IMPRESA to PRIVATO, the VAT number is
      // hidden but stays in `form`, and it is there again after switching back.
      setForm({ ...form, [name]: text });
      // The error of the last save no longer fits once the data has changed.
      saving.clearError();
    },
  });

  return (
    <Dialog
      title="Prima di continuare"
      busy={saving.busy}
      error={saving.error}
      actions={
        <>
          <button type="button" className="button button--plain" onClick={logout}>
            Esci
          </button>
          <button
            type="button"
            className="button button--main"
            onClick={() => check() && data && void saving.run(data)}
          >
            {saving.busy ? 'Salvataggio…' : 'Salva e continua'}
          </button>
        </>
      }
    >
      <p className="dac7-gate__lead">
        Per il modulo hotel ci servono alcuni dati fiscali della tua struttura, per un'eventuale comunicazione
        annuale che le piattaforme come la nostra possono dover fare. Completali per tornare al pannello.
      </p>
      <DropdownField label="Sei un'impresa o un privato che affitta?" {...field('taxSubjectType')}>
        <option value="">Seleziona…</option>
        <option value="IMPRESA">Ho una partita IVA</option>
        <option value="PRIVATO">Sono un privato, ho solo il codice fiscale</option>
      </DropdownField>
      {form.taxSubjectType === 'IMPRESA' && (
        <>
          <VatNumberField maxLength={20} {...field('vatNumber')} />
          <TextField
            label="Numero di registrazione impresa"
            maxLength={40}
            placeholder="Es. numero REA"
            hint="Il numero con cui la tua impresa è iscritta al registro delle imprese."
            {...field('businessRegistrationNumber')}
          />
        </>
      )}
      {form.taxSubjectType === 'PRIVATO' && (
        <CodeField label="Codice fiscale" maxLength={16} {...field('taxCode')} />
      )}
      <GdprDataBox gate="dac7" />
    </Dialog>
  );
}
