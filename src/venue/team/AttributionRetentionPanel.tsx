/*
 * Shows the number of months that applies and lets the owner change it. The outer panel waits for
 * the stored value, and the form inside keeps the typed text, checks it against the limits that
 * came with that value and saves it through useRevertibleForm. Going back to the default is a
 * request of its own, offered only while the venue has a number of its own.
 */
import { useQuery } from '@tanstack/react-query';
import { pluralize } from '../../core/text/values';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { SaveRow, VenueForm } from '../VenueForm';
import { resetRetention, retentionQuery, saveRetention } from './teamApi';
import type { AttributionRetention } from './teamModel';
import { useRevertibleForm } from './useRevertibleForm';

const inMonths = (months: number) => pluralize(months, 'mese', 'mesi');

/** Sets how long an order shows which member took it. Hidden if the current value can't be read. */
export function AttributionRetentionPanel() {
  const { data } = useQuery(retentionQuery);
  if (!data) return null;
  // The number in months is the owner's choice, if there is one, while effectiveMonths is the one
  // that applies. So the subtitle takes its figure from the latter and uses the former only to
  // tell where it comes from.
  const { effectiveMonths, months } = data;
  return (
    <AdminCollapsiblePanel
      title="Chi ha preso le comande"
      subtitle={`Resta scritto per ${inMonths(effectiveMonths)} (${typeof months === 'number' ? 'scelti da te' : 'valore di serie'}), poi la comanda non dice più chi l'ha presa.`}
    >
      <RetentionForm retention={data} />
    </AdminCollapsiblePanel>
  );
}

function RetentionForm({ retention }: { retention: AttributionRetention }) {
  const { defaultMonths, minMonths, maxMonths } = retention;
  const { form, change, save, revert, busy, error, done } = useRevertibleForm({
    query: retentionQuery,
    // Starts from the number that applies, so the default is filled in if the owner hasn't chosen
    // one. It is kept as text so that unfinished or wrong input stays as typed.
    toForm: ({ effectiveMonths }) => ({ text: String(effectiveMonths) }),
    // Number ignores spaces around the digits, so " 12 " is sent as 12.
    save: ({ text }) => saveRetention(Number(text)),
    revert: resetRetention,
    saved: ({ effectiveMonths }) =>
      `Salvato: da stanotte resta scritto per ${inMonths(effectiveMonths)} chi ha preso una comanda.`,
    reverted: ({ effectiveMonths }) => `Tornato al valore di serie: ${inMonths(effectiveMonths)}.`,
  });
  const text = form?.text ?? '';
  // The pattern comes first, because Number alone would turn an empty text into 0 and accept "1e1"
  // as 10. Both limits are included: with a range from 1 to 24, "24" passes and "25" doesn't.
  const isAllowed = /^\s*\d+\s*$/.test(text) && Number(text) >= minMonths && Number(text) <= maxMonths;
  const { errors, check } = useFieldErrors({
    months: !isAllowed && `Scegli un numero intero da ${minMonths} a ${maxMonths}.`,
  });

  // With noValidate, the browser's own checks don't get in the way, and check() decides whether
  // save() runs.
  return (
    <VenueForm className="venue-form team-setting" noValidate onSave={() => check() && save()}>
      <p>
        Ogni comanda ricorda chi l’ha presa. Passato questo periodo non lo dice più: resta l’ordine intero,
        con righe, totale e orari, e al posto del nome resta solo il tipo di autore. Più a lungo lo tieni, più
        a lungo puoi ricostruire chi ha servito un tavolo — e più a lungo il gestionale tiene un dato sul tuo
        personale.
      </p>
      <p className="help">
        Se cambi la durata, al prossimo accesso ogni collaboratore rivede l’informativa con il numero nuovo.
      </p>
      {/* A number input would drop the comma and save "1,2" as 12. */}
      <TextField
        label="Mesi"
        inputMode="numeric"
        autoComplete="off"
        hint={`Da ${minMonths} a ${maxMonths} mesi. Il valore di serie è ${defaultMonths}.`}
        error={errors.months}
        value={text}
        onChange={(typed) => change({ text: typed })}
      />
      <SaveRow label="Salva" disabled={busy} saved={done} error={error}>
        {typeof retention.months === 'number' && (
          <button type="button" className="button button--line" disabled={busy} onClick={revert}>
            Torna al valore di serie ({defaultMonths} mesi)
          </button>
        )}
      </SaveRow>
    </VenueForm>
  );
}
