/*
 * Asks whether VAT on purchases is deducted and whether entered costs include it, then shows the
 * stored answer as a single line. The form appears until an answer is declared, and again when the
 * user chooses to change it. Saving refreshes the summary, the reports and the food costs, since
 * all of them are calculated from this answer. Cancelling and saving share the same close
 * function.
 */
import { useId, useState } from 'react';
import { alwaysFallback } from '../../ui/writing/useAction';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { FailureLine } from '../../ui/reading/FailureLine';
import { DropdownField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { foodCostKeys, inventorySummaryQuery } from './inventoryApi';
import { purchaseCostBasisApi, purchaseCostBasisQuery, type PurchaseCostBasis } from './purchaseCostBasis';

/**
 * Has no entry for null or undefined, so a question that is still open finds nothing and toForm
 * falls back to an empty choice.
 */
const ANSWERS = new Map<boolean | null | undefined, 'si' | 'no'>([
  [true, 'si'],
  [false, 'no'],
]);

/**
 * Translates the stored values into values for the two lists. Without a stored basis, costs are
 * taken to include VAT.
 */
const toForm = ({ vatDeductsInputTax, purchaseCostBasis }: PurchaseCostBasis) => ({
  answer: ANSWERS.get(vatDeductsInputTax) ?? '',
  basis: purchaseCostBasis ?? ('LORDO' as const),
});

/**
 * Also used by OrderDepletionSwitch, so the wording has to fit both.
 */
export const NOT_SAVED = 'Non è riuscito il salvataggio. Riprova.';

/** Asks whether the venue can deduct the VAT on its purchases. All stock values depend on the answer. */
export function PurchaseVatQuestion() {
  const [isChanging, setChanging] = useState(false);
  const { read, form, change, reset, save, busy, error, clearError } = useRecordForm({
    query: purchaseCostBasisQuery,
    toForm,
    // An empty answer would be sent as false, the same as a no. The check on submitting must
    // therefore come before save.
    save: ({ answer, basis }) =>
      purchaseCostBasisApi.save({ vatDeductsInputTax: answer === 'si', purchaseCostBasis: basis }),
    failed: NOT_SAVED,
    describe: alwaysFallback,
    refresh: [inventorySummaryQuery.queryKey, ['inventory-report'], ...foodCostKeys],
    inPlace: true,
  });
  // Gives false once an answer is chosen, and the message as long as it is empty or the form
  // hasn't loaded.
  const { errors, check } = useFieldErrors({
    answer: !form?.answer && 'Scegli se detrai l’IVA sugli acquisti.',
  });
  const titleId = useId();
  const stored = read.data;
  // Shows nothing if loading failed, and a placeholder while it is still running. It comes after
  // the hooks, which must run in every render.
  if (!stored || !form) return read.error ? null : <AwaitedNotice />;

  // The form returns only on request once an answer is declared. Without one, isChanging plays no
  // role.
  if (stored.declared && !isChanging) return <Answer {...stored} onChange={() => setChanging(true)} />;

  // Drops unsaved choices and an old failure message before it leaves the form, so that neither is
  // there when it is opened again.
  function close(): void {
    reset();
    clearError();
    setChanging(false);
  }

  // The cancel button exists only if an answer is declared, because otherwise there is no line to
  // return to.
  return (
    <Form
      className={`inventory-vat notice notice--${stored.declared ? 'info' : 'warning'}`}
      role="group"
      aria-labelledby={titleId}
      onSubmit={() => check() && save(close)}
    >
      <h2 id={titleId}>Detrai l’IVA sugli acquisti?</h2>
      <p className="help">
        Se la detrai (regime ordinario) l’IVA che paghi ai fornitori è un credito verso l’Erario, non un
        costo: nel magazzino e nelle statistiche useremo i costi al netto dell’IVA. Se non la detrai (regime
        forfettario) resta a tuo carico e useremo i costi al lordo.
      </p>
      <p className="help">
        Se non sei sicuro chiedi al tuo commercialista: la risposta cambia il valore del tuo magazzino e la
        percentuale di food cost. Finché non rispondi non cambia nessun numero.
      </p>
      <div className="form-grid">
        <DropdownField
          label="La tua risposta"
          error={errors.answer}
          value={form.answer}
          onChange={(answer) => {
            // The failure message belongs to the previous attempt and goes away with a new answer.
            clearError();
            change({ answer });
          }}
        >
          <option value="">Scegli…</option>
          <option value="si">Sì — regime ordinario</option>
          <option value="no">No — regime forfettario</option>
        </DropdownField>
        <DropdownField
          label="I costi che inserisci sono…"
          hint="Non riscriviamo nessun importo già inserito: cambia solo come li leggiamo."
          value={form.basis}
          onChange={(basis) => change({ basis })}
        >
          <option value="LORDO">IVA inclusa (totale pagato al fornitore)</option>
          <option value="NETTO">IVA esclusa (imponibile di fattura)</option>
        </DropdownField>
      </div>
      <FailureLine>{error}</FailureLine>
      <div className="notice__actions">
        {stored.declared && (
          <button type="button" className="button" disabled={busy} onClick={close}>
            Annulla
          </button>
        )}
        <button type="submit" className="button button--main" disabled={busy}>
          {busy ? 'Salvataggio…' : 'Salva'}
        </button>
      </div>
    </Form>
  );
}

/**
 * Sums up the stored answer in words, with a button that opens the form again.
 */
function Answer({
  vatDeductsInputTax,
  purchaseCostBasis,
  onChange,
}: PurchaseCostBasis & { onChange: () => void }) {
  // Any basis other than NETTO, including none, reads as VAT included, which matches the default
  // in toForm.
  return (
    <div className="notice notice--muted inventory-basis__line">
      <p>
        <strong>IVA sugli acquisti:</strong>{' '}
        {vatDeductsInputTax
          ? 'la detrai, quindi magazzino e food cost sono al netto dell’IVA.'
          : 'non la detrai, quindi magazzino e food cost sono al lordo dell’IVA.'}{' '}
        {purchaseCostBasis === 'NETTO'
          ? 'I costi che inserisci sono imponibili di fattura.'
          : 'I costi che inserisci sono IVA inclusa.'}
      </p>
      <button type="button" className="button button--quiet button--small" onClick={onChange}>
        Cambia
      </button>
    </div>
  );
}
