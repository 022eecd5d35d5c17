import type { PaidBookingRef } from './advancePayment';
import { BookingOutcome } from './bookingParts';
import { BookingPostPaymentStatus } from './BookingPostPaymentStatus';

interface PaidBookingProps {
  slug: string;
  booking: PaidBookingRef | undefined;
  email: string | null | undefined;
}

export default function PaidBooking({ slug, booking, email }: PaidBookingProps) {
  return (
    <>
      <BookingOutcome mark="✓" title="Prenotazione confermata e pagata!" tone="success">
        <p>
          Lo scontrino digitale lo inviamo {email ? `a ${email}` : 'via email'}: se non lo trovi entro qualche
          minuto controlla la posta indesiderata, oppure chiedilo al ristorante.
        </p>
      </BookingOutcome>
      {booking && <BookingPostPaymentStatus restaurantSlug={slug} {...booking} fallbackEmail={email} />}
    </>
  );
}
