/*
 * Edits the venue's own part of the notice that staff confirm, with a live preview below the
 * field. The stored text comes from addendumQuery, and the edited one lives in useRevertibleForm.
 * The preview shows the edited one, so the owner sees the result before saving. Removing the text
 * is a separate request, and saving a blank text is refused while one is stored.
 */
import { useQuery } from '@tanstack/react-query';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AttributionNoticeText } from '../InformativaAttribuzione';
import { SaveRow, VenueForm } from '../VenueForm';
import { addendumQuery, removeAddendum, retentionQuery, saveAddendum } from './teamApi';
import type { AttributionNoticeAddendum } from './teamModel';
import { useRevertibleForm } from './useRevertibleForm';

/** Lets the owner add text to the notice for staff. Hidden if the current text can't be read. */
export function CollaboratorNoticePanel() {
  const { data } = useQuery(addendumQuery);
  if (!data) return null;
  return (
    <AdminCollapsiblePanel
      title="Informativa ai collaboratori"
      subtitle={
        data.testo
          ? 'Il testo generato, più quello che hai aggiunto tu.'
          : 'Il testo generato: puoi aggiungere quello che sai solo tu.'
      }
    >
      <AddendumForm addendum={data} />
    </AdminCollapsiblePanel>
  );
}

function AddendumForm({ addendum }: { addendum: AttributionNoticeAddendum }) {
  // The addendum brings its own number of months, but that is only the fallback for the preview
  // while retentionQuery has no data.
  const { maxCaratteri, mesiDiAttribuzione } = addendum;
  // An empty string stands for "no text", so the checks below needn't handle null. It also hides
  // the button that removes the text.
  const stored = addendum.testo ?? '';
  // The owner may have just changed the period in the panel above.
  const months = useQuery(retentionQuery).data?.effectiveMonths ?? mesiDiAttribuzione;
  const { form, change, save, revert, busy, error, done } = useRevertibleForm({
    query: addendumQuery,
    toForm: ({ testo }) => ({ text: testo ?? '' }),
    // Sent as typed: the trimming below only serves the comparisons.
    save: ({ text }) => saveAddendum(text),
    revert: removeAddendum,
    saved: () => 'Salvato: al prossimo accesso ogni collaboratore rilegge l’informativa con il tuo testo.',
    reverted: () => 'Tolto: al prossimo accesso ogni collaboratore rilegge l’informativa senza il tuo testo.',
  });
  const text = form?.text ?? '';
  // Clearing a stored text gives the message, which points to the button for removing it. If
  // nothing is stored, a blank text is no error, but there is nothing to save either, as both
  // trimmed texts are equal and the button stays disabled.
  const { errors, check } = useFieldErrors({
    text: !text.trim() && stored && 'Scrivi il testo da aggiungere; per toglierlo usa «Togli il tuo testo».',
  });

  // Spaces or line breaks at the ends don't count as a change: with "Ciao" stored, "Ciao " leaves
  // the save button disabled. The counter uses the untrimmed length, which is also what maxLength
  // limits.
  return (
    <VenueForm className="venue-form team-setting" onSave={() => check() && save()}>
      <p>
        Ogni collaboratore, al primo accesso, legge questa informativa e conferma di averla letta. La prima
        parte la scriviamo noi e dice quello che il gestionale fa davvero: non si cambia. Qui sotto puoi
        aggiungere quello che sai solo tu — a chi rivolgersi per un dubbio, per cosa usi questi dati, le
        regole del locale.
      </p>
      <p className="help">
        Se aggiungi, cambi o togli il testo, al prossimo accesso ogni collaboratore rivede l’informativa. Solo
        testo: niente formattazione né collegamenti.
      </p>
      <TextAreaField
        label="Il tuo testo"
        rows={4}
        maxLength={maxCaratteri}
        hint={`${text.length} di ${maxCaratteri} caratteri`}
        error={errors.text}
        value={text}
        onChange={(typed) => change({ text: typed })}
      />
      <SaveRow label="Salva" disabled={busy || text.trim() === stored.trim()} saved={done} error={error}>
        {stored && (
          <button type="button" className="button button--danger" disabled={busy} onClick={revert}>
            Togli il tuo testo
          </button>
        )}
      </SaveRow>
      <p className="help">Come la leggerà un collaboratore:</p>
      <div className="notice" role="group" aria-label="Anteprima dell’informativa">
        <AttributionNoticeText mesi={months} testoDelLocale={text} />
      </div>
    </VenueForm>
  );
}
