/*
 * Turns the phase that `usePostPayment` reports into one dialog: a wait message, the choice of
 * document, the paid bill with an optional invoice request, or the goodbye. The payment state
 * arrives in `payment`, and the buttons call its functions rather than switching the phase here.
 * The invoice form's draft comes from `useDocumentDraft`, and its problems are worked out again on
 * each render, before the guest tries to send it.
 */
import { CustomerAppStoreLink } from '../../customer/invitation/CustomerAppStoreLink';
import { Dialog } from '../../ui/dialogs/Dialog';
import { DocumentChoice } from './DocumentChoice';
import { EmailForReceipt } from './EmailForReceipt';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { farewellTitle, PaidBadge, type FarewellProps } from './PaidBadge';
import { documentProblems, receiptNotice } from './postPaymentModel';
import { useDocumentDraft } from './useDocumentDraft';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';

/** Replaces the page after a card payment: thanks the guest, and offers a receipt or an invoice. */
export function PostPaymentFarewell(props: FarewellProps) {
  switch (props.payment.phase) {
    case 'checking':
      return (
        <Dialog title="⏳ Stiamo confermando il tuo pagamento…">
          <p className="farewell">Un attimo di pazienza.</p>
        </Dialog>
      );
    case 'choice':
      return <DocumentChoice {...props} />;
    case 'main':
      return <PaidBill {...props} />;
    case 'done':
      return <Goodbye {...props} />;
    // `TableCheckout` mounts this component only while a phase is set, so this case covers the
    // rest of the type.
    case undefined:
      return null;
  }
}

/**
 * Tells the guest about the receipt and, while `invoiceBlock` is 'open', lets them ask for an
 * invoice on top of it. Declining stays possible throughout, and becomes the secondary button once
 * an invoice is wanted.
 */
function PaidBill(props: FarewellProps) {
  const { payment, venue } = props;
  const { status, invoiceBlock, invoiceBlocked, isRequesting } = payment;
  const [{ invoice, email }, change] = useDocumentDraft(props);
  // The address that the receipt went to is passed along, or null if there is none, because the
  // email field below is optional when such an address exists.
  const { errors, check } = useFieldErrors(documentProblems(invoice, email, status?.receiptEmailTo ?? null));
  const receipt = receiptNotice(status);
  const isOpen = invoiceBlock === 'open';
  // The draft can still say `wantInvoice` when requests are no longer open. Requiring both hides
  // the email field and the request button then, and makes the goodbye the main button again.
  const wantsInvoice = isOpen && invoice.wantInvoice;

  // Sends nothing while `check` finds a problem in the draft. The promise isn't awaited: progress
  // shows through `isRequesting`, which also makes the dialog busy.
  function request(): void {
    if (check()) void payment.requestInvoice(invoice, email);
  }

  return (
    <Dialog
      title={farewellTitle(payment)}
      busy={isRequesting}
      actions={
        <>
          <button
            type="button"
            className={`button button--large ${wantsInvoice ? 'button--line' : 'button--main'}`}
            onClick={payment.decline}
          >
            {isOpen && 'No grazie — '}Arrivederci <span aria-hidden="true">👋</span>
          </button>
          {wantsInvoice && (
            <button type="button" className="button button--main button--large" onClick={request}>
              {isRequesting ? '⏳ Invio…' : '📄 Richiedi la fattura'}
            </button>
          )}
        </>
      }
    >
      <PaidBadge payment={payment} venue={venue} />
      <p
        className={`receipt-notice receipt-notice--${receipt.tone}`}
        data-receipt-kind={receipt.kind}
        role="status"
      >
        {receipt.text}
      </p>
      {isOpen && (
        <section className="farewell__invoice">
          <h3>Vuoi anche la fattura?</h3>
          <InvoiceRequestForm
            value={invoice}
            onChange={(next) => change({ invoice: next })}
            errors={errors}
            hint="La fattura si AGGIUNGE allo scontrino già emesso. Quando è accettata te ne mandiamo copia via email."
          />
          {wantsInvoice && (
            <EmailForReceipt
              label="Email per ricevere la fattura"
              email={email}
              onChange={(text) => change({ email: text })}
              problem={errors.email}
              optional={Boolean(status?.receiptEmailTo)}
              venue={venue}
            />
          )}
        </section>
      )}
      {invoiceBlock === 'already' && (
        <p>📄 Fattura richiesta. Quando è accettata te ne mandiamo copia via email.</p>
      )}
      {invoiceBlocked && <p>⏰ Non è più possibile richiedere la fattura per questo pagamento.</p>}
    </Dialog>
  );
}

/**
 * The invoice sentence appears only if `doneKind` is 'invoice'. `review` may render nothing, since
 * the link returns null for a venue without a review address.
 */
function Goodbye({ payment, venue, review }: FarewellProps) {
  return (
    <Dialog
      title="👋 Arrivederci!"
      actions={
        <button type="button" className="button button--main button--large" onClick={payment.backToMenu}>
          Torna al menu
        </button>
      }
    >
      <div className="farewell">
        {payment.doneKind === 'invoice' && (
          <p>
            📄 Fattura richiesta. Quando è accettata te ne mandiamo copia via email; se non arriva, chiedila
            al personale.
          </p>
        )}
        <p>{venue.name ? `Grazie e a presto da ${venue.name}!` : 'Grazie e a presto!'}</p>
        {review}
        <CustomerAppStoreLink variant="congedo" />
      </div>
    </Dialog>
  );
}
