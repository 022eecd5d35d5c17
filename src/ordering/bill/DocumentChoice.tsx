/*
 * Asks guests who have paid which fiscal document they want, and collects the invoice details and
 * email address that the choice calls for. The choice is local state, while typed details come
 * from a draft hook, and what is checked and sent is derived from both on each render. A clock
 * that follows the server's time drives the countdown and ends the choice at the deadline.
 * Confirming passes the choice on to `payment` if the fields are valid.
 */
import { useEffect, useState } from 'react';
import { serverTime } from '../../core/http/serverClock';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { Dialog } from '../../ui/dialogs/Dialog';
import { usePolling } from '../../ui/reading/usePolling';
import { EmailForReceipt } from './EmailForReceipt';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { farewellTitle, PaidBadge, type FarewellProps } from './PaidBadge';
import {
  choiceCountdownText,
  documentProblems,
  FISCAL_DOCUMENT_OPTIONS,
  isDeadlinePassed,
  type GuestFiscalChoice,
} from './postPaymentModel';
import { useDocumentDraft } from './useDocumentDraft';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';

/**
 * Built once outside the component, as the options never change. The icon becomes part of the
 * label but is hidden from screen readers, which read the text alone.
 */
const OPTIONS = FISCAL_DOCUMENT_OPTIONS.map(({ icon, label, ...option }) => ({
  ...option,
  label: (
    <>
      <span aria-hidden="true">{icon}</span> {label}
    </>
  ),
}));

/** Lets guests choose a receipt, an invoice, or both. Guests who don't choose in time get a receipt. */
export function DocumentChoice(props: FarewellProps) {
  const { payment, venue } = props;
  const { status, isChoosing, endChoice } = payment;
  const knownEmail = status?.receiptEmailTo ?? null;
  const [choice, setChoice] = useState<GuestFiscalChoice | null>(null);
  const [{ email, ...typed }, change] = useDocumentDraft(props);
  // The form's edits are stored in the draft with `wantInvoice` false, so the flag has to be set
  // here for the details to be checked and sent as a wanted invoice.
  const invoice = { ...typed.invoice, wantInvoice: true };
  const wantsInvoice = choice === 'INVOICE' || choice === 'BOTH';
  // An invoice always shows the email field, even if an address is known. Any other choice shows
  // it only when none is known, and before a choice it stays hidden.
  const asksEmail = wantsInvoice || (choice !== null && !knownEmail);
  // Text left in a field that is no longer shown must not be checked or sent. If a guest types an
  // address for 'BOTH' and then picks a receipt alone while an address is known, this becomes an
  // empty string.
  const sentEmail = asksEmail ? email : '';
  const { errors, check } = useFieldErrors(
    documentProblems(wantsInvoice ? invoice : undefined, sentEmail, knownEmail),
  );

  const deadline = status?.fiscalChoiceWindowExpiresAt ?? null;
  // Uses the server's time because the deadline comes from the server, and a phone's clock may be
  // wrong.
  const [now, setNow] = useState(() => serverTime());
  // Each tick renders the dialog again, which is what moves the countdown on and lets `isOver`
  // become true without the guest doing anything.
  usePolling(() => setNow(serverTime()), 1_000);
  const isOver = isDeadlinePassed(deadline, now);
  // Also runs after the first render, so a dialog opened after the deadline ends the choice
  // straight away.
  useEffect(() => {
    if (isOver) endChoice();
    // `endChoice` must only run once, when the time is over, and not after every render.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOver]);
  const countdown = choiceCountdownText(deadline, now);

  function confirm(): void {
    // Without a choice, `check` isn't even called. With one, nothing is sent until the details
    // that this choice needs pass the check.
    if (choice && check()) void payment.chooseDocument(choice, invoice, sentEmail);
  }

  return (
    <Dialog
      title={farewellTitle(payment)}
      busy={isChoosing}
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
        onChange={setChoice}
      />
      {wantsInvoice && (
        <InvoiceRequestForm
          hideToggle
          value={invoice}
          onChange={(next) => change({ invoice: { ...next, wantInvoice: false } })}
          errors={errors}
          hint={
            choice === 'INVOICE'
              ? 'Per questo pagamento viene emessa SOLO la fattura elettronica, nessuno scontrino (documenti alternativi).'
              : 'La fattura si AGGIUNGE allo scontrino. Quando è accettata te ne mandiamo copia via email.'
          }
        />
      )}
      {asksEmail && (
        <EmailForReceipt
          label={wantsInvoice ? 'Email per ricevere la fattura' : 'Email per lo scontrino'}
          email={email}
          onChange={(text) => change({ email: text })}
          problem={errors.email}
          optional={!wantsInvoice || knownEmail !== null}
          venue={venue}
        />
      )}
    </Dialog>
  );
}
