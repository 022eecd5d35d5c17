/*
 * Edits the tourist tax settings of a hotel: amount, cap on nights, exemptions, periods and the
 * switch that enables the tax. useRecordForm turns the stored record into form values, with euros
 * instead of cents and undefined for an empty cap, and `save` turns them back. Submitting checks
 * the periods first and saves only if that check passes. The fields show the form's values and
 * report each edit through `change`.
 */
import { eurosToCents } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { CheckField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { EuroField, NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { SaveRow } from '../../venue/VenueForm';
import { primoPeriodoIncompleto } from './tassaSoggiornoPeriodi';
import { saveTouristTax, touristTaxQuery } from './taxApi';
import { ExemptionsField, PeriodsField } from './taxLists';
import { formatTaxAmount } from './taxModel';

/**
 * An empty field counts as 0, and a negative amount is raised to 0. The saved amount and the
 * preview under the field both use this, so they agree.
 */
const centsOf = (euros = 0) => Math.max(0, eurosToCents(euros));

export function TouristTaxSection() {
  const [isSaved, markSaved] = useTimedFlag(3_000);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: touristTaxQuery,
    // 250 cents are edited as 2.5 euros; the cast admits undefined, for an emptied field. A cap of
    // null or 0 becomes undefined and leaves its field empty.
    toForm: ({ cents, maxNotti, enabled, esenzioni, periodi }) => ({
      euros: (cents / 100) as number | undefined,
      cap: maxNotti || undefined,
      enabled,
      esenzioni,
      periodi,
    }),
    // An empty cap is sent as 0, which toForm shows as empty again. rowId is removed from the
    // exemptions, their labels are trimmed, and rows with a blank label are dropped without an
    // error. Both lists are sent even when empty, because a list that is left out stays unchanged,
    // and then the last row could not be removed.
    save: ({ euros, cap = 0, enabled, esenzioni, periodi }) =>
      saveTouristTax({
        cents: centsOf(euros),
        maxNotti: Math.max(0, cap),
        esenzioni: esenzioni
          .map(({ rowId: _own, ...entry }) => ({ ...entry, etichetta: entry.etichetta.trim() }))
          .filter(({ etichetta }) => etichetta),
        enabled,
        periodi,
      }),
    failed: 'Errore salvataggio',
    inPlace: true,
  });

  // Before the form is there, the empty list gives undefined and thus no error. Periods count from
  // 1: if the second one lacks a day, the message names n. 2.
  const incomplete = primoPeriodoIncompleto(form?.periodi ?? []);
  const { errors, check } = useFieldErrors({
    periodi:
      incomplete !== undefined &&
      `Completa o togli il periodo n. ${incomplete}: servono giorno e mese di inizio e di fine.`,
  });

  // The order matters: `save` runs only if check() returns a truthy value, so incomplete periods
  // aren't sent.
  const submit = () => check() && save(markSaved);

  // AsyncView receives the form in place of the stored data, so its children render the edited
  // values. The fieldset disables all its controls at once during a save.
  return (
    <Form className="card form-section" aria-label="Configurazione" onSubmit={submit}>
      <h2>Configurazione</h2>
      <Introduction />
      <AsyncView
        query={{ ...read, data: form }}
        what="la configurazione"
        failed="Errore caricamento configurazione"
      >
        {({ euros, cap, enabled, esenzioni, periodi }) => (
          <fieldset className="hotel-fields" disabled={busy}>
            <AmountFields euros={euros} cap={cap} onChange={change} />
            <ExemptionsField rows={esenzioni} onChange={(rows) => change({ esenzioni: rows })} />
            <PeriodsField
              rows={periodi}
              error={errors.periodi}
              onChange={(rows) => change({ periodi: rows })}
            />
            <CheckField
              label="Abilita tassa di soggiorno"
              hint="Se disabilitata non verrà calcolata né inclusa nella ricevuta del soggiorno"
              checked={enabled}
              onChange={(checked) => change({ enabled: checked })}
            />
            <SaveRow
              label={busy ? 'Salvataggio…' : 'Salva configurazione'}
              disabled={busy}
              error={error}
              saved={isSaved && !error && !errors.periodi && 'Configurazione salvata.'}
            />
          </fieldset>
        )}
      </AsyncView>
    </Form>
  );
}

const Introduction = () => (
  <div className="notice notice--muted">
    <p>
      <strong>Cos'è la tassa di soggiorno?</strong> È un'imposta comunale applicata per persona per notte.
      L'importo varia da comune a comune (€0,50–€7/persona/notte). Verifica il valore aggiornato con il tuo
      commercialista o sul sito del comune. La tassa viene calcolata automaticamente al check-in e inclusa
      nella ricevuta PDF del soggiorno, separata dalla base imponibile IVA.
    </p>
  </div>
);

/**
 * The part of the form that AmountFields edits; undefined is an empty field. Each input reports
 * only its own key, which is why onChange takes a Partial.
 */
interface Amount {
  euros: number | undefined;
  cap: number | undefined;
}

/**
 * A typed cap of 0 becomes undefined, since both mean no cap here. An amount of 0 is kept as
 * typed.
 */
const AmountFields = ({ euros, cap, onChange }: Amount & { onChange: (fields: Partial<Amount>) => void }) => (
  <div className="form-grid">
    <EuroField
      label="Importo per persona per notte (€)"
      placeholder="0,00"
      value={euros}
      onChange={(typed) => onChange({ euros: typed })}
      hint={
        <>
          Formula: importo × ospiti paganti × notti tassabili = tassa totale soggiorno. Importo attuale:{' '}
          <strong>{formatTaxAmount(centsOf(euros))}</strong> / persona / notte.
        </>
      }
    />
    <NumberField
      label="Tetto di notti consecutive"
      placeholder="nessun tetto"
      value={cap}
      onChange={(typed) => onChange({ cap: typed || undefined })}
      hint={
        <>
          Quante notti al massimo si tassano, contate dall'arrivo.{' '}
          <strong>Lascia vuoto se il tuo Comune non prevede un tetto</strong>: in quel caso si tassano tutte
          le notti del soggiorno, come è sempre stato.
        </>
      }
    />
  </div>
);
