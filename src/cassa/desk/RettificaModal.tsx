/*
 * Collects what is needed to void a receipt and, unless the payment was already refunded, to give
 * the money back. The form lives here, while the rules and texts come from `caparraVersata` and
 * `rimborsoScontrino`. Submitting first runs the checks, and only a form that passes is turned
 * into a request for `onConferma`. Sending is left to the parent, which reports back through
 * `inCorso` and `errore`.
 */
import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { CheckField, DropdownField, TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import {
  CORRECTION_REASONS,
  correctionProblems,
  correctionReason,
  correctionRequest,
  type CorrectionForm,
  type CorrectionRequest,
} from '../deposits/caparraVersata';
import {
  testoContoDaPagare,
  testoDenaroRestituito,
  testoGiaRimborsato,
  type PaymentToCorrect,
} from './rimborsoScontrino';

interface RettificaModalProps {
  /** Names the payment whose receipt is corrected. */
  descrizione?: string;
  /**
   * Its status decides the wording: REFUNDED means that only the receipt is still to be voided.
   */
  pagamento: PaymentToCorrect;
  /** True if the guest didn't pay online. Staff must then confirm that they returned the money from the till. */
  richiedeUscitaDiCassa?: boolean;
  onAnnulla: () => void;
  /** Sends the correction. Must close the dialog once it has succeeded. */
  onConferma: (request: CorrectionRequest) => void;
  inCorso?: boolean;
  /** The error of the last attempt. */
  errore?: string;
}

/** Asks for the reason before a receipt is voided and its payment is refunded. */
export function RettificaModal(props: RettificaModalProps) {
  const {
    descrizione,
    pagamento,
    richiedeUscitaDiCassa = false,
    inCorso = false,
    errore,
    onAnnulla,
    onConferma,
  } = props;
  // The empty reason matches the placeholder option, so no reason is selected until staff pick
  // one.
  const [form, setForm] = useState<CorrectionForm>({ reason: '', note: '', cashReturned: false });
  // Each call merges into the form of the current render, so fields that change together belong in
  // one call. A typed note stays in the form when another reason hides its field.
  const change = (fields: Partial<CorrectionForm>) => setForm({ ...form, ...fields });
  const chosen = correctionReason(form.reason);
  // The problems are worked out from the current form on each render. `richiedeUscitaDiCassa` goes
  // into both this check and the request, and the two must agree: otherwise the confirmation could
  // be demanded but not sent, or the reverse.
  const { errors, check } = useFieldErrors(correctionProblems(form, richiedeUscitaDiCassa));
  const isRefunded = pagamento.status === 'REFUNDED';
  const confirm = isRefunded ? 'Annulla lo scontrino' : 'Rimborsa e annulla';
  // After an earlier refund no money goes back now, so this text is left out. The text about the
  // bill still to be paid is worked out in both cases, and the notice appears if at least one of
  // them exists.
  const money = isRefunded ? undefined : testoDenaroRestituito(form.reason, pagamento);
  const bill = testoContoDaPagare(form.reason, pagamento);

  return (
    <Dialog
      title="Rimborsa e annulla"
      onClose={onAnnulla}
      busy={inCorso}
      error={errore}
      onSubmit={() => check() && onConferma(correctionRequest(form, richiedeUscitaDiCassa))}
      actions={
        <>
          <button type="button" className="button" onClick={onAnnulla}>
            Annulla
          </button>
          <button type="submit" className="button button--danger">
            {inCorso ? 'Attendi…' : confirm}
          </button>
        </>
      }
    >
      {isRefunded ? (
        <p>
          {testoGiaRimborsato(pagamento)} <b>{descrizione}</b>
        </p>
      ) : (
        <p>
          Il documento di rettifica e il rimborso si fanno <b>insieme</b>: se il documento non si può
          emettere, il denaro non parte. <b>{descrizione}</b>
        </p>
      )}
      <DropdownField
        label="Motivo della rettifica"
        // The closed list cuts off long reasons, and some only differ at the end.
        hint={chosen?.testo}
        error={errors.reason}
        value={form.reason}
        onChange={(reason) => change({ reason })}
        data-autofocus
      >
        <option value="">Scegli il motivo…</option>
        {CORRECTION_REASONS.map(({ codice, testo }) => (
          <option key={codice} value={codice}>
            {testo}
          </option>
        ))}
      </DropdownField>
      {chosen?.notaObbligatoria && (
        <TextAreaField
          label="Nota (obbligatoria per questo motivo)"
          hint="L’importo è concordato con il cliente: scrivi perché, resta nel registro."
          rows={3}
          error={errors.note}
          value={form.note}
          onChange={(note) => change({ note })}
        />
      )}
      {(money || bill) && (
        <div className="notice notice--warning" role="status">
          {money && (
            <p>
              <b>{money}</b>
            </p>
          )}
          {bill && <p>{bill}</p>}
        </div>
      )}
      {richiedeUscitaDiCassa && (
        <CheckField
          label="Confermo di aver restituito l’importo al cliente dalla cassa. Questo incasso non è passato dal pagamento online, quindi non c’è nessun rimborso da agganciare: è questa conferma la prova del movimento."
          error={errors.cashReturned}
          checked={form.cashReturned}
          onChange={(cashReturned) => change({ cashReturned })}
        />
      )}
    </Dialog>
  );
}
