/*
 * Shows the CIN in a text field with its own save button, next to messages for loading, failure
 * and success. `useRecordForm` reads the stored record, holds the edited copy and sends it back;
 * the Enter key and the button take the same path through `save`. The success message depends on a
 * timed flag that is raised through the callback given to `save`.
 */
import { useId } from 'react';
import { serverMessage } from '../../core/http/errors';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { TextField } from '../../ui/fields/Field';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { hotelCinQuery, saveHotelCin } from './hotelSettingsApi';
import { MAX_CIN_LENGTH } from './hotelSettingsModel';
import '../../styles/ui/notices.css';

const MINISTRY_DATABASE = 'https://bdsr.ministeroturismo.gov.it/';

/** Edits the hotel's national identification code (CIN). Loads and saves on its own, even inside another form. */
export function HotelCinSection() {
  const titleId = useId();
  // The message lasts up to 3 seconds, and is hidden earlier if another save starts or an error
  // appears. Its wording depends on the stored code in `read.data`, not on the text in the field:
  // a code means saved, none means removed.
  const [isSaved, markSaved] = useTimedFlag(3_000);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: hotelCinQuery,
    toForm: (stored) => stored,
    // Only the ends are trimmed, so inner spaces and hyphens are sent as typed. A field with
    // nothing but spaces becomes an empty code, which is how the CIN is removed.
    save: ({ cin }) => saveHotelCin(cin.trim()),
    failed: 'Errore salvataggio del CIN',
    inPlace: true,
  });

  // A section and not a form, since HTML does not allow a form inside another; for the same reason
  // the button has type "button". The field and button appear once `form` exists. A load error is
  // shown separately, with a retry, and does not hide a form that is already there.
  return (
    <section className="card form-section" aria-labelledby={titleId}>
      <h2 id={titleId}>Codice identificativo nazionale (CIN)</h2>
      <p className="help">
        Il <strong>CIN</strong> è il codice che il Ministero del Turismo assegna a ogni struttura ricettiva e
        a ogni casa o appartamento affittato per turismo. Va esposto all'esterno della struttura e indicato in
        ogni annuncio: se lo inserisci qui, lo mostriamo noi in fondo a ogni pagina del tuo sito, nella
        ricerca pubblica delle strutture e nella scheda dell'app.
      </p>
      {read.error && (
        <LoadFailure
          message={serverMessage(read.error, 'Errore caricamento del CIN')}
          onRetry={() => void read.refetch()}
        />
      )}
      {isSaved && !busy && !error && (
        <p className="notice notice--success" role="status">
          {read.data?.cin ? 'CIN salvato: ora compare sulle tue pagine.' : 'CIN tolto dalle tue pagine.'}
        </p>
      )}
      {read.isPending && <p className="soft">Caricamento…</p>}
      {form && (
        <>
          <TextField
            label="CIN della struttura"
            hint={HINT}
            error={error}
            placeholder="Incolla qui il codice"
            maxLength={MAX_CIN_LENGTH}
            autoCapitalize="characters"
            spellCheck={false}
            disabled={busy}
            value={form.cin}
            onChange={(cin) => change({ cin })}
            onKeyDown={(event) => {
              // Other keys keep their normal effect, so typing is not disturbed.
              if (event.key !== 'Enter') return;
              // Without this, Enter would also submit a form around this section.
              event.preventDefault();
              // Needs no check of `busy`, because the field is disabled during a save. `void`
              // marks the promise as deliberately not awaited.
              void save(markSaved);
            }}
          />
          <div>
            <button
              type="button"
              className="button button--line"
              disabled={busy}
              onClick={() => void save(markSaved)}
            >
              {busy ? 'Salvataggio…' : 'Salva CIN'}
            </button>
          </div>
        </>
      )}
    </section>
  );
}

/**
 * Can stand below the component that uses it, because it is read at render time, when the module
 * has been fully evaluated.
 */
const HINT = (
  <>
    Lo trovi nella comunicazione con cui ti è stato assegnato, oppure cercando la tua struttura sulla{' '}
    <ExternalLink href={MINISTRY_DATABASE}>banca dati del Ministero del Turismo</ExternalLink>. Spazi e
    trattini non contano. Qui ne va uno solo: se affitti più immobili, ognuno ha il suo codice. Per toglierlo,
    svuota il campo e salva.
  </>
);
