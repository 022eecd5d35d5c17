/*
 * Edits a consultant's tax and payment data in three groups of fields and leaves the checking to
 * the server. It keeps no state: values come in through form, and each edit goes out through
 * change as a partial record. If a save is refused, the error sentence is matched against a list
 * of patterns. A match shows it at that field and moves the focus there; otherwise it appears
 * above the save button.
 */
import { useEffect, type ReactNode } from 'react';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { focusFirstInvalid } from '../../ui/fields/useFieldErrors';
import { FailureLine } from '../../ui/reading/FailureLine';
import type { ConsultantFiscalData } from './consultantModel';

/**
 * What remains are the fields that a plain text input can edit. The five excluded ones can't be
 * passed to the text helper below, as that would be a type error. A new field that doesn't hold
 * text has to be excluded here as well.
 */
type TextName = Exclude<
  keyof ConsultantFiscalData,
  'taxRegime' | 'withholdingBasePct' | 'withholdingDeclarationAt' | 'withholdingDeclarationYear' | 'missing'
>;

interface FiscalDataFormProps {
  form: ConsultantFiscalData;
  /**
   * Each call in this form names a single field, so the owner has to keep the others as they are.
   */
  change: (fields: Partial<ConsultantFiscalData>) => void;
  save: () => unknown;
  busy: boolean;
  /** Why the last save was refused. `turn` changes with each save, even if the reason is the same. */
  error: string | undefined;
  turn: number;
  clearError: () => void;
}

/** Finds the refused field: the server answers with a single sentence that names it. */
const NAMED_IN_REFUSALS: [name: TextName, words: RegExp][] = [
  ['vatNumber', /partita iva/i],
  ['taxCode', /codice fiscale/i],
  ['iban', /\biban\b/i],
  ['billingSdiCode', /\bsdi\b|destinatario/i],
  ['billingPec', /\bpec\b/i],
];

/** Accepts any text, so that numbers can be pasted as they are. The server checks them. */
export function FiscalDataForm({ form, change, save, busy, error, turn, clearError }: FiscalDataFormProps) {
  // The first match wins, so the order of the list is a priority: a sentence that names both
  // partita IVA and codice fiscale goes to the VAT number. Without an error no pattern matches,
  // and refused is undefined.
  const refused = NAMED_IN_REFUSALS.find(([, words]) => words.test(error ?? ''))?.[0];
  // An effect runs after the render, when the refused field already carries its error and can be
  // found in the document. turn isn't used inside but has to be a dependency: if a second save is
  // refused because of the same field, refused doesn't change and the focus would stay where it
  // is. Typing in another field changes neither, so it doesn't pull the focus away.
  useEffect(() => {
    if (refused) focusFirstInvalid(document);
  }, [refused, turn]);

  // A plain function that returns an element, not a component. A component declared here would be
  // a new type on each render, so React would mount the input anew and the focus would be lost
  // with each keystroke.
  const text = (name: TextName, label: string, hint?: ReactNode) => (
    <TextField
      label={label}
      hint={hint}
      error={refused === name ? error : undefined}
      value={form[name]}
      onChange={(typed) => {
        // Edits in other fields leave the message alone, because its cause is still there. An
        // error that names no known field isn't cleared by this handler.
        if (refused === name) clearError();
        change({ [name]: typed });
      }}
    />
  );

  // Dropdowns work with strings, while the withholding base is a number or null: '50' becomes 50,
  // '20' becomes 20 and the undeclared option null. A further percentage needs an option and a
  // branch in that conversion, or it would be stored as null. A cleared date also becomes null.
  // The general failure line gets false while a field shows the error, so the sentence doesn't
  // appear twice.
  return (
    <Form className="stack" onSubmit={save}>
      <Group title="Chi sei">
        {text(
          'vatNumber',
          'Partita IVA',
          'Undici cifre se sei in Italia. La controlliamo davvero: se una cifra è sbagliata te lo diciamo adesso, invece che il giorno della fattura.',
        )}
        {text(
          'taxCode',
          'Codice fiscale',
          <>
            Se sei una persona fisica <strong>non coincide</strong> con la partita IVA, e serve per la
            Certificazione Unica.
          </>,
        )}
        {text('countryCode', 'Paese')}
        {text('address', 'Indirizzo')}
        {text('postalCode', 'CAP')}
        {text('city', 'Comune')}
        {text('province', 'Provincia')}
      </Group>

      <Group title="Regime e ritenuta">
        <DropdownField
          label="Regime fiscale"
          hint="Nel forfettario non applichiamo la ritenuta d'acconto. Se cambia a gennaio, aggiornalo qui: i prospetti già chiusi restano come erano."
          value={form.taxRegime}
          onChange={(value) => change({ taxRegime: value })}
        >
          <option value="">Da dichiarare</option>
          <option value="ORDINARIO">Ordinario</option>
          <option value="FORFETTARIO">Forfettario</option>
        </DropdownField>
        <DropdownField
          label="Base della ritenuta"
          hint="Il 20 % spetta solo se ti avvali in via continuativa di dipendenti o terzi, e serve la dichiarazione scritta: senza la data qui sotto non possiamo applicarlo."
          value={form.withholdingBasePct ?? ''}
          onChange={(value) =>
            change({ withholdingBasePct: value === '50' ? 50 : value === '20' ? 20 : null })
          }
        >
          <option value="">Da dichiarare</option>
          <option value="50">50 % (ordinaria)</option>
          <option value="20">20 % (con dichiarazione)</option>
        </DropdownField>
        <TextField
          label="Data della dichiarazione"
          type="date"
          value={form.withholdingDeclarationAt ?? ''}
          onChange={(day) => change({ withholdingDeclarationAt: day || null })}
        />
      </Group>

      <Group title="Pagamento e fattura">
        {text(
          'iban',
          'IBAN',
          'Puoi incollarlo con gli spazi. Ne verifichiamo il codice di controllo: una cifra sbagliata fa tornare indietro il bonifico.',
        )}
        {text('ibanHolder', 'Intestatario del conto')}
        {text(
          'billingSdiCode',
          'Codice Destinatario SDI',
          <>
            Serve <strong>questo oppure la PEC</strong>, non entrambi: è dove ci arriva la tua fattura.
          </>,
        )}
        {text('billingPec', 'PEC')}
      </Group>

      <FailureLine>{!refused && error}</FailureLine>
      <div>
        <button type="submit" className="button button--main" disabled={busy}>
          {busy ? 'Salvataggio…' : 'Salva dati fiscali'}
        </button>
      </div>
    </Form>
  );
}

/**
 * The grid encloses just the fields, so the heading doesn't take up one of its cells.
 */
const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="form-section card">
    <h2>{title}</h2>
    <div className="form-grid">{children}</div>
  </section>
);
