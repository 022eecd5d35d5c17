/*
 * Confirms a beach order and offers to pay for it online. The amount owed decides what is shown:
 * with nothing to pay, only the confirmation and the button for a new order remain. Paying first
 * checks the invoice fields, then opens a checkout, keeps the order for the guest's return and
 * hands the address to the redirect. The parent holds the invoice data and receives each change
 * through `onInvoice`.
 */
import { useQuery } from '@tanstack/react-query';
import {
  EMPTY_INVOICE_REQUEST,
  invoiceFieldProblems,
  invoiceRequestPayload,
  type InvoiceRequest,
} from '../../cassa/fiscal/invoiceRequest';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { CHECKOUT_SESSION_ID, paymentReturnAddresses } from '../../cassa/online/paymentAddresses';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { displayEuroCents } from '../../core/text/money';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { takeFocus } from '../../ui/takeFocus';
import { venueInfoQuery } from '../publicVenueApi';
import { openBeachCheckout, type BeachOrderReceipt, type UmbrellaLink } from './umbrellaOrderApi';
import { keepOwedOrder, RETURN_KEYS } from './umbrellaReturn';

interface OrderSentProps {
  link: UmbrellaLink;
  order: BeachOrderReceipt;
  /** True if the guest left the payment page without paying. */
  wasLeftUnpaid: boolean;
  /** Undefined until the guest has changed the form. */
  invoice?: InvoiceRequest;
  onInvoice: (invoice: InvoiceRequest) => void;
  onNewOrder: () => void;
}

/** Confirms the order. Guests can now pay by card, or later on the beach. */
export default function OrderSent({
  link,
  order,
  wasLeftUnpaid,
  invoice = EMPTY_INVOICE_REQUEST,
  onInvoice,
  onNewOrder,
}: OrderSentProps) {
  const info = useQuery(venueInfoQuery(link.slug)).data;
  // Without `cartCents`, both amounts are equal and no comparison is shown. With 1800 and 2000,
  // the guest reads the total of 18 euros "invece di" 20.
  const { totalCents, cartCents = totalCents } = order;
  const isOwed = totalCents > 0;
  // Stays undefined unless something is owed and the venue is known to issue invoices. That hides
  // the form, and the check and the payload below get the same undefined value. The pay button is
  // more lenient: it also shows while `info` is loading, and goes only if payments are explicitly
  // off.
  const request = isOwed && info?.fiscalInvoiceEnabled === true ? invoice : undefined;
  const { errors, check } = useFieldErrors(invoiceFieldProblems(request));
  const paying = usePaymentRedirect(
    async () => {
      // The return address carries the checkout session under the key that belongs to this page's
      // return.
      const address = await openBeachCheckout(link, order.id, {
        ...paymentReturnAddresses({ [RETURN_KEYS.session]: CHECKOUT_SESSION_ID }),
        ...invoiceRequestPayload(request),
      });
      // Comes after the checkout has been opened, so a failed attempt keeps nothing, and before
      // the address is returned, because the redirect then leaves the page.
      keepOwedOrder(link, order);
      return address;
    },
    { failed: 'Errore durante l’avvio del pagamento. Riprova.' },
  );

  return (
    <section className="card umbrella-outcome">
      <h2 ref={takeFocus} tabIndex={-1}>
        {wasLeftUnpaid ? 'Il tuo ordine aspetta il pagamento' : '✓ Ordine inviato!'}
      </h2>
      <p>
        Lo porteremo all’ombrellone {link.label}.{' '}
        {wasLeftUnpaid
          ? "L'ordine è già arrivato allo stabilimento: non inviarlo di nuovo. Se non l'hai ancora pagato, puoi farlo ora oppure in spiaggia."
          : "L'ordine è arrivato allo stabilimento: se non si fa vedere nessuno, chiedi allo staff in spiaggia."}
      </p>
      {isOwed && (
        <p>
          Totale dell'ordine: <strong className="num">{displayEuroCents(totalCents)}</strong>
          {cartCents !== totalCents && ` invece di ${displayEuroCents(cartCents)}`}
        </p>
      )}
      {request && (
        <InvoiceRequestForm value={request} errors={errors} disabled={paying.busy} onChange={onInvoice} />
      )}
      {isOwed && info?.stripePaymentsEnabled !== false && (
        <button
          type="button"
          className="button button--main button--large"
          disabled={paying.busy}
          onClick={() => check() && paying.run()}
        >
          {paying.busy ? '⏳ Reindirizzamento…' : `💳 Paga ora ${displayEuroCents(totalCents)}`}
        </button>
      )}
      <button type="button" className="button button--line" disabled={paying.busy} onClick={onNewOrder}>
        {isOwed ? 'Pagherò in spiaggia' : 'Nuovo ordine'}
      </button>
    </section>
  );
}
