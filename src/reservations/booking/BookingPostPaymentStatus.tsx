/*
 * Reads the status of a paid booking and, while the server hasn't decided about an invoice, asks
 * again at intervals up to a limit. Once an invoice is possible, a form collects the tax fields
 * and an email, checks them and sends the request. The local end state takes precedence over the
 * server status, so a sent or declined request doesn't bring the form back while this component
 * stays mounted.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  EMPTY_INVOICE_REQUEST,
  filledInvoiceFields,
  invoiceFieldProblems,
} from '../../cassa/fiscal/invoiceRequest';
import { InvoiceRequestForm } from '../../cassa/fiscal/InvoiceRequestForm';
import { errorStatus } from '../../core/http/errors';
import { checkoutEmailProblem } from '../../ordering/bill/tableCheckoutModel';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import type { PaidBookingRef } from './advancePayment';
import { bookingStatusQuery, requestBookingInvoice } from './bookingPaymentApi';

const BOOKING_STATUS_POLL_MS = 3_000;
/**
 * Counts the successful reads made since this component was mounted, including one made on
 * mounting.
 */
const BOOKING_STATUS_MAX_POLLS = 10;

interface BookingPostPaymentStatusProps extends PaidBookingRef {
  restaurantSlug: string;
  fallbackEmail?: string | null;
}

/** Offers an invoice below a paid booking, once the server allows one. */
export function BookingPostPaymentStatus({
  restaurantSlug,
  fallbackEmail,
  ...booking
}: BookingPostPaymentStatusProps) {
  const client = useQueryClient();
  const statusQuery = bookingStatusQuery(restaurantSlug, booking);
  // Don't count earlier reads: while the guest waited for a late confirmation, there may have been many.
  const [readBefore] = useState(() => client.getQueryState(statusQuery.queryKey)?.dataUpdateCount ?? 0);
  const { data: status } = useQuery({
    ...statusQuery,
    // Polling goes on only while there is data, the last read didn't fail and neither invoice flag
    // is set. With 12 earlier reads, it ends when the count reaches 22, because 22 - 12 is no
    // longer below 10.
    refetchInterval({ state: { data, error, dataUpdateCount } }) {
      const isUndecided = data && !error && !data.invoiceEligible && !data.invoiceAlreadyRequested;
      const mayAsk = dataUpdateCount - readBefore < BOOKING_STATUS_MAX_POLLS;
      return isUndecided && mayAsk ? BOOKING_STATUS_POLL_MS : false;
    },
  });
  // Undefined while the form may still be offered. Both values close it, but only "requested"
  // shows the confirmation.
  const [ended, setEnded] = useState<'requested' | 'dismissed'>();
  // The form below hides its toggle, so the wish for an invoice has to be set from the start.
  const [invoice, setInvoice] = useState({ ...EMPTY_INVOICE_REQUEST, wantInvoice: true });
  const [email, setEmail] = useState(fallbackEmail ?? '');
  // A blank email is accepted only if the status already names a receipt address. Text made only
  // of spaces counts as blank.
  const { errors, check } = useFieldErrors({
    ...invoiceFieldProblems(invoice),
    email: email.trim()
      ? checkoutEmailProblem(email, false)
      : !status?.receiptEmailTo && 'Inserisci una email per ricevere la fattura.',
  });
  const sending = useAction(
    () => requestBookingInvoice(restaurantSlug, booking, filledInvoiceFields(invoice), email),
    {
      failed: 'Non siamo riusciti a registrare la richiesta di fattura.',
      onDone: () => setEnded('requested'),
      onFailed(message, error) {
        toast.error(message);
        // After a conflict the form closes, since sending the same request again wouldn't help.
        // Other failures leave it open with the typed values.
        if (errorStatus(error) === 409) setEnded('dismissed');
      },
    },
  );

  if (ended === 'requested')
    return (
      <p className="notice notice--success" role="status">
        📄 Fattura richiesta. Quando è accettata te ne mandiamo copia via email; se non arriva, chiedila al
        ristorante.
      </p>
    );
  // Without the form, the only thing left to show is the note about an invoice that the status
  // reports as already requested. Otherwise nothing is rendered, also while the status is loading.
  if (ended || !status?.invoiceEligible)
    return (
      status?.invoiceAlreadyRequested && (
        <p className="notice notice--muted">
          📄 Fattura già richiesta. Quando è accettata te ne mandiamo copia via email.
        </p>
      )
    );

  // The browser's own validation is off, so `check` decides whether the request is sent.
  return (
    <Form className="card booking-card" noValidate onSubmit={() => check() && sending.run()}>
      <h2>Vuoi anche la fattura?</h2>
      <InvoiceRequestForm
        value={invoice}
        onChange={setInvoice}
        errors={errors}
        disabled={sending.busy}
        hint="La fattura si AGGIUNGE allo scontrino già emesso. Quando è accettata te ne mandiamo copia via email."
        hideToggle
      />
      <TextField
        label={`Email per ricevere la fattura${status.receiptEmailTo ? ' (opzionale)' : ''}`}
        type="email"
        autoComplete="email"
        placeholder={status.receiptEmailTo ?? 'nome@esempio.it'}
        value={email}
        onChange={setEmail}
        error={errors.email}
        disabled={sending.busy}
      />
      <button type="submit" className="button button--main" disabled={sending.busy}>
        {sending.busy ? '⏳ Invio…' : '📄 Richiedi la fattura'}
      </button>
      <button
        type="button"
        className="button button--plain"
        disabled={sending.busy}
        onClick={() => setEnded('dismissed')}
      >
        No grazie
      </button>
    </Form>
  );
}
