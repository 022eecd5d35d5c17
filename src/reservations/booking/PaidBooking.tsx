import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { keepDraft } from '../../core/session/drafts';
import type { PaidBookingRef } from './advancePayment';
import { BookingOutcome, BookingSummary } from './bookingParts';
import { bookingStatusQuery } from './bookingPaymentApi';
import { BookingPostPaymentStatus } from './BookingPostPaymentStatus';
import { readBookingSummary, type BookingSummaryRows } from './bookingSummary';
import { choicesDraft } from './usePaymentChoices';

interface PaidBookingProps {
  slug: string;
  booking: PaidBookingRef | undefined;
  email: string | null | undefined;
  /** Used if the booking wasn't paid from this tab, which then has no stored summary. */
  summary?: BookingSummaryRows;
}

export default function PaidBooking({ slug, booking, email, summary }: PaidBookingProps) {
  const rows = readBookingSummary(booking) ?? summary;
  // Clear the draft, otherwise the next booking would start with the tip for this one.
  useEffect(() => keepDraft(choicesDraft('umbrella', slug)), [slug]);
  return (
    <>
      <BookingOutcome mark="✓" title="Prenotazione confermata e pagata!" tone="success">
        {booking ? (
          <DocumentNote slug={slug} booking={booking} email={email} />
        ) : (
          <ReceiptNote email={email} />
        )}
      </BookingOutcome>
      {rows && <BookingSummary rows={rows} />}
      {booking && <BookingPostPaymentStatus restaurantSlug={slug} {...booking} fallbackEmail={email} />}
    </>
  );
}

/** Guests who chose an invoice get no receipt. `BookingPostPaymentStatus` tells them about the invoice. */
function DocumentNote({ slug, booking, email }: PaidBookingProps & { booking: PaidBookingRef }) {
  const { data: status, isPending } = useQuery({
    ...bookingStatusQuery(slug, booking),
    refetchOnMount: false,
  });
  if (isPending || (status?.invoiceAlreadyRequested && !status.receiptStatus)) return null;
  return <ReceiptNote email={email} document={status ? undefined : 'Il documento fiscale'} />;
}

const ReceiptNote = ({
  email,
  document = 'Lo scontrino digitale',
}: {
  email?: string | null;
  document?: string;
}) => (
  <p>
    {document} lo inviamo {email ? `a ${email}` : 'via email'}: se non lo trovi entro qualche minuto controlla
    la posta indesiderata, oppure chiedilo al ristorante.
  </p>
);
