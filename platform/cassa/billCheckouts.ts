import { cardCheckouts } from './checkouts';
import { offerDocuments } from './fiscalDocuments';
import { chargeOf, payments } from './payments';
import { cancelPayment, settlePayment } from './settlements';

/** Card payments of a payment request: a table's bill, or shares of it. */
export const billCheckouts = cardCheckouts('bill', {
  dueCents({ venue, id }) {
    const payment = payments(venue).get(id);
    return payment.status === 'PENDING' ? chargeOf(venue, payment, 0) : undefined;
  },
  onPaid({ platform, venue, id }, { tipCents }) {
    offerDocuments(platform, venue, settlePayment(platform, venue, id, { tipAmountCents: tipCents }));
  },
  // A share that the guest had taken is free for the others again.
  onAbandoned({ venue, id }) {
    const payment = payments(venue).get(id);
    if (payment.splitSessionId !== null && payment.status === 'PENDING') cancelPayment(venue, payment);
  },
  // The desk was quicker, if only with a part.
  onVoided({ venue, id }) {
    const payment = payments(venue).get(id);
    if (payment.status === 'PENDING') cancelPayment(venue, payment);
  },
});
