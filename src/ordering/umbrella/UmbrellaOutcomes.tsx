/*
 * Two views for what follows a beach order: one confirms it and offers payment by card, the other
 * tells how a payment ended. To pay, the first checks the invoice fields, asks the server for a
 * checkout address and leaves the redirect to its hook. The return addresses carry the session
 * under beach_order_session, the key by which the page recognises a guest who comes back. The
 * second view holds no state and gets its outcome and callbacks from its caller.
 */
import { useQuery } from '@tanstack/react-query';
import {
  invoiceFieldProblems,
  invoiceRequestPayload,
  type InvoiceRequest,
} from '../../cassa/fiscal/invoiceRequest';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import type { PaymentOutcome } from '../../cassa/online/paymentOutcome';
import { CHECKOUT_SESSION_ID, paymentReturnAddresses } from '../../cassa/online/paymentReturn';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { formatEuroCents } from '../../core/text/money';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { takeFocus } from '../../ui/takeFocus';
import { venueInfoQuery } from '../publicVenueApi';
import { openBeachCheckout, type BeachOrderReceipt, type UmbrellaLink } from './umbrellaOrderApi';

interface OrderSentProps {
  link: UmbrellaLink;
  order: BeachOrderReceipt;
  invoice: InvoiceRequest;
  /**
   * The caller owns the invoice, so each edit goes up and comes back as a new value.
   */
  onInvoice: (invoice: InvoiceRequest) => void;
  onNewOrder: () => void;
}

/** The order has arrived; the guest pays now by card, or later on the beach. */
export function OrderSent({ link, order, invoice, onInvoice, onNewOrder }: OrderSentProps) {
  // While this is undefined, the two settings fall on opposite sides: the invoice form needs a
  // clear true, but the payment button disappears only on a clear false. Settings that fail to
  // load therefore don't keep the guest from paying.
  const info = useQuery(venueInfoQuery(link.slug)).data;
  // An order of 0 cents offers neither card payment nor invoice, and the last button reads "Nuovo
  // ordine" instead of "Pagherò in spiaggia".
  const isOwed = order.totalCents > 0;
  // The form, its checks and the payload all use this one value, so an invoice typed earlier is
  // not sent while the form is hidden.
  const request = isOwed && info?.fiscalInvoiceEnabled === true ? invoice : undefined;
  // check runs on the click, and only a true result starts the payment.
  const { errors, check } = useFieldErrors(invoiceFieldProblems(request));
  // The checkout is opened for order.id, so the order must already be on the server. While this
  // runs, both buttons are disabled, which prevents a second checkout or a new order halfway
  // through.
  const paying = usePaymentRedirect(
    () =>
      openBeachCheckout(link, order.id, {
        ...paymentReturnAddresses({ beach_order_session: CHECKOUT_SESSION_ID }),
        ...invoiceRequestPayload(request),
      }),
    { failed: 'Errore durante l’avvio del pagamento. Riprova.' },
  );

  return (
    <section className="card umbrella-outcome">
      <h2 ref={takeFocus} tabIndex={-1}>
        ✓ Ordine inviato!
      </h2>
      <p>
        Lo porteremo all’ombrellone {link.label}. L’ordine è arrivato allo stabilimento: se non si fa vedere
        nessuno, chiedi allo staff in spiaggia.
      </p>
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
          {paying.busy ? '⏳ Reindirizzamento…' : `💳 Paga ora ${formatEuroCents(order.totalCents)}`}
        </button>
      )}
      <button type="button" className="button button--line" disabled={paying.busy} onClick={onNewOrder}>
        {isOwed ? 'Pagherò in spiaggia' : 'Nuovo ordine'}
      </button>
    </section>
  );
}

interface PaymentResultProps {
  label: string;
  outcome: PaymentOutcome;
  onAskAgain: () => void;
  onNewOrder: () => void;
}

/**
 * Each message hangs on one outcome, so a new value of PaymentOutcome would leave just the button
 * on screen until it gets a branch here. PaymentResult.tsx has the same texts but gets the outcome
 * from its own hook; a change of wording concerns both.
 */
export function PaymentResult({ label, outcome, onAskAgain, onNewOrder }: PaymentResultProps) {
  return (
    <section className="card umbrella-outcome" aria-live="polite">
      {outcome === 'checking' && <p>Verifica del pagamento in corso…</p>}
      {outcome === 'unknown' && <PaymentUnknownNote onAskAgain={onAskAgain} />}
      {outcome === 'paid' && (
        <>
          <h2>✓ Pagamento riuscito!</h2>
          <p>
            Lo porteremo all’ombrellone {label}. Lo scontrino digitale lo inviamo via email: se non lo trovi
            entro qualche minuto controlla la posta indesiderata, oppure chiedilo allo staff.
          </p>
        </>
      )}
      {outcome === 'unpaid' && (
        <>
          <h2>⚠️ Pagamento non riuscito</h2>
          <p>
            L’ordine è stato comunque registrato: puoi pagare in spiaggia. Per riprovare il pagamento contatta
            lo staff.
          </p>
        </>
      )}
      <button type="button" className="button button--line" onClick={onNewOrder}>
        Nuovo ordine
      </button>
    </section>
  );
}
