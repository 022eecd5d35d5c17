import { cardCheckouts } from './checkouts';
import { offerDocuments } from './fiscalDocuments';
import { chargeOf, payments } from './payments';
import { cancelPayment, settlePayment } from './settlements';

/** Card payments for a table's bill, or for a share of it. */
export const billCheckouts = cardCheckouts('bill', {
  dueCents({ venue, id }) {
    const payment = payments(venue).get(id);
    return payment.status === 'PENDING' ? chargeOf(venue, payment, 0) : undefined;
  },
  onPaid({ platform, venue, id }, { tipCents }) {
    offerDocuments(platform, venue, settlePayment(platform, venue, id, { tipAmountCents: tipCents }));
  },
  // The other guests can now pay the share that this one had claimed.
  onAbandoned({ venue, id }) {
    const payment = payments(venue).get(id);
    if (payment.splitSessionId !== null && payment.status === 'PENDING') cancelPayment(venue, payment);
  },
  // Somebody has paid at the cash desk in the meantime, at least in part.
  onVoided({ venue, id }) {
    const payment = payments(venue).get(id);
    if (payment.status === 'PENDING') cancelPayment(venue, payment);
  },
});
