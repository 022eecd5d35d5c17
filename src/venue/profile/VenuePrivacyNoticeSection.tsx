/*
 * Shows the venue's privacy notice card: a link to the public page, a warning about missing
 * details, and a form for the venue's own text. One query supplies all three, and useRecordForm
 * turns its answer into the editable text and handles the save. Members without the settings
 * permission see the explanation and the link, but neither the warning nor the form.
 */
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { asArray } from '../../core/text/values';
import { ExternalLink } from '../../ui/ExternalLink';
import { TextAreaField } from '../../ui/fields/Field';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { SaveRow, VenueForm } from '../VenueForm';
import { MAX_PRIVACY_NOTICE_EXTRA } from './privacyNoticeModel';
import { privacyNoticeQuery, savePrivacyNotice } from './profileApi';

/** Lists what is missing in the guests' privacy notice, and lets the venue add its own text. Hidden until loaded. */
export function VenuePrivacyNoticeSection() {
  const mayEdit = useAuth().hasPermission('RESTAURANT_SETTINGS');
  // Set by the callback given to save. The message also depends on busy, so it disappears while
  // another save is running.
  const [isSaved, setIsSaved] = useState(false);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: privacyNoticeQuery,
    // A null text becomes an empty string, because the text area and the character counter below
    // both need a string.
    toForm: ({ integrazione }) => ({ text: integrazione ?? '' }),
    // The text is sent as typed, and clearing the field sends an empty string.
    save: ({ text }) => savePrivacyNotice(text),
    failed: 'Salvataggio non riuscito, riprova.',
    inPlace: true,
  });
  // This return has to stay below the hooks, since React requires the same hooks in the same order
  // on every render.
  if (!read.data || !form) return null;
  const { indirizzoPubblico, datiMancanti } = read.data;
  // An empty list joins to an empty string, which is falsy, so the same variable decides whether
  // the warning appears and supplies its text. Two names, such as "Telefono" and "Partita IVA",
  // give "Telefono, Partita IVA".
  const missing = asArray<string>(datiMancanti).join(', ');

  // The counter uses the string's length, which counts UTF-16 units just as maxLength does. Many
  // emoji therefore count as two characters in both, and the counter agrees with the point where
  // typing stops.
  return (
    <section className="card form-section">
      <h2>Informativa privacy del locale</h2>
      <p className="help">
        Chi prenota, ordina o si iscrive alla tua carta fedeltà dal tuo sito lascia dei dati che tratti tu: il
        sito gli mostra la tua informativa privacy, collegata nel piede di ogni pagina e nei moduli di
        prenotazione. La compiliamo con i dati del tuo profilo e si aggiorna da sola quando li cambi.
      </p>
      {indirizzoPubblico && (
        <div>
          <ExternalLink className="button button--line" href={indirizzoPubblico}>
            Apri la tua informativa
          </ExternalLink>
        </div>
      )}
      {mayEdit && missing && (
        <p className="notice notice--warning">
          Mancano nel profilo, e quindi nell'informativa: {missing}. Completali qui sopra, nel profilo.
        </p>
      )}
      {mayEdit && (
        <VenueForm onSave={() => save(() => setIsSaved(true))}>
          <TextAreaField
            label="Informazioni che aggiungi tu (facoltativo)"
            rows={6}
            maxLength={MAX_PRIVACY_NOTICE_EXTRA}
            placeholder="Es. il locale è videosorvegliato; per la privacy scrivi a privacy@tuolocale.example"
            hint={`Compare in fondo all'informativa, sotto «Altre informazioni dal locale». Testo semplice: una riga vuota separa i paragrafi. ${form.text.length}/${MAX_PRIVACY_NOTICE_EXTRA} caratteri.`}
            value={form.text}
            onChange={(text) => change({ text })}
          />
          <SaveRow
            label={busy ? 'Salvataggio…' : 'Salva informativa'}
            disabled={busy}
            saved={isSaved && !busy && 'Informativa salvata.'}
            error={error}
          />
        </VenueForm>
      )}
    </section>
  );
}
