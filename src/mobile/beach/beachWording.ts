/*
 * Turns booking values and counts into the short Italian texts that the phone's beach screens
 * share.
 */
import type { BeachReservation } from '../../beach/reservations/beachReservationsModel';
import { pluralize, joinWithDots } from '../../core/text/values';

/**
 * Used unless the status is PENDING_PAYMENT, which takes precedence. A mode not listed here is
 * shown as its raw code.
 */
const BEACH_PAYMENT_MODE_LABELS = {
  PAY_BEFORE: 'pagato online',
  PAY_AFTER: 'paga sul posto',
  DEPOSIT: 'acconto pagato',
};

/**
 * A missing count is worded as zero.
 */
export const sunbeds = (count: number | null | undefined) => pluralize(count ?? 0, 'lettino', 'lettini');

/** Returns "2 lettini · paga sul posto". */
export const bookingTerms = ({ lettiniRequested, paymentMode, status }: BeachReservation) =>
  joinWithDots(
    sunbeds(lettiniRequested),
    status === 'PENDING_PAYMENT'
      ? 'attesa pagamento'
      : paymentMode && (BEACH_PAYMENT_MODE_LABELS[paymentMode] ?? paymentMode),
  );

/**
 * withCount('Confermate', 3) gives "Confermate (3)", while a count of 0 leaves the bare label.
 */
export const withCount = (label: string, count: number) => (count > 0 ? `${label} (${count})` : label);

export const DECISION_FAILED = 'Non è stato possibile aggiornare la prenotazione.';
