import { useEffect, useState } from 'react';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { Dialog } from '../../ui/dialogs/Dialog';
import { usePolling } from '../../ui/usePolling';
import { EmailForReceipt } from './EmailForReceipt';
import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { MEAL_IS_OVER, PaidBadge, type FarewellProps } from './PaidBadge';
import {
  choiceCountdownText,
  documentProblem,
  FISCAL_DOCUMENT_OPTIONS,
  isDeadlinePassed,
  type GuestFiscalChoice,
} from './postPaymentModel';
import { useProblem } from '../useProblem';

const OPTIONS = FISCAL_DOCUMENT_OPTIONS.map(({ icon, label, ...option }) => ({
  ...option,
  label: `${icon} ${label}`,
}));

/** Receipt, invoice, or both. Who lets the time pass gets a receipt. */
export function DocumentChoice({ payment, venue, email: firstEmail }: FarewellProps) {
  const { status, isChoosing, endChoice } = payment;
  const knownEmail = status?.receiptEmailTo ?? null;
  const [choice, setChoice] = useState<GuestFiscalChoice | null>(null);
  const [invoice, setInvoice] = useState({ ...EMPTY_INVOICE_REQUEST, wantInvoice: true });
  const [email, setEmail] = useState(firstEmail);
  const { problem, check, fixing } = useProblem();
  const wantsInvoice = choice === 'INVOICE' || choice === 'BOTH';

  const deadline = status?.fiscalChoiceWindowExpiresAt ?? null;
  const [now, setNow] = useState(Date.now);
  usePolling(() => setNow(Date.now()), 1_000);
  const isOver = isDeadlinePassed(deadline, now);
  useEffect(() => {
    if (isOver) endChoice();
    // Once.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOver]);
  const countdown = choiceCountdownText(deadline, now);

  function confirm(): void {
    if (!choice) return;
    if (check(documentProblem(wantsInvoice ? invoice : undefined, email, knownEmail)))
      void payment.chooseDocument(choice, invoice, email);
  }

  return (
    <Dialog
      title={MEAL_IS_OVER}
      busy={isChoosing}
      error={problem}
      onSubmit={confirm}
      actions={
        <>
          <p className="small soft num">
            {countdown
              ? `Se non scegli entro ${countdown} emetteremo automaticamente lo scontrino.`
              : 'Se non scegli, emetteremo automaticamente lo scontrino.'}
          </p>
          <button type="submit" className="button button--main button--large" disabled={!choice}>
            {isChoosing ? '⏳ Invio…' : 'Conferma'}
          </button>
        </>
      }
    >
      <PaidBadge payment={payment} venue={venue} />
      <ChoiceGroup
        label="Come preferisci il documento fiscale?"
        name="Documento fiscale"
        options={OPTIONS}
        value={choice}
        onChange={fixing(setChoice)}
      />
      {wantsInvoice && (
        <InvoiceRequestForm
          hideToggle
          value={invoice}
          onChange={fixing(setInvoice)}
          hint={
            choice === 'INVOICE'
              ? 'Per questo pagamento viene emessa SOLO la fattura elettronica, nessuno scontrino (documenti alternativi).'
              : 'La fattura si AGGIUNGE allo scontrino. Quando è accettata te ne mandiamo copia via email.'
          }
        />
      )}
      {(wantsInvoice || (choice && !knownEmail)) && (
        <EmailForReceipt
          label={wantsInvoice ? 'Email per ricevere la fattura' : 'Email per lo scontrino'}
          email={email}
          onChange={fixing(setEmail)}
          optional={!wantsInvoice || knownEmail !== null}
          venue={venue}
        />
      )}
    </Dialog>
  );
}
