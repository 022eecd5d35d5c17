import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import '../../styles/ordering/bill.css';
import { GoogleReviewLink } from './GoogleReviewLink';
import { PayBill } from './PayBill';
import { PostPaymentFarewell } from './PostPaymentFarewell';
import { venueInfoQuery } from '../publicVenueApi';
import { SplitBillPanel } from './SplitBillPanel';
import type { TableBillProps } from './TableBill';
import type { OpenBill } from './openBill';
import { readTableVenue } from '../tableVenue';
import { useCheckoutEmail } from './useCheckoutEmail';
import { usePostPayment } from './usePostPayment';

interface TableCheckoutProps extends TableBillProps {
  /** What this phone has ordered, and is still to be paid. */
  bills: readonly OpenBill[];
  /** The orders of a table that pays in equal shares; 0 while there is no share to pay. */
  sharedOrders: number;
}

/** What is to be paid, or what became of the payment that the guest comes back from. */
export default function TableCheckout(props: TableCheckoutProps) {
  const { link, deviceToken, order, bills, sharedOrders } = props;
  const venue = useQuery(venueInfoQuery(link.slug)).data ?? {};
  const { googleReviewUrl } = readTableVenue(venue);
  const payment = usePostPayment(link, deviceToken);
  const [email] = useCheckoutEmail();

  const { outcome, marker, lookAgain } = payment;
  const { settleBill } = order;
  const isPaid = outcome === 'paid';
  // Who has paid his share is not shown the next one as if it were his.
  const [hasPaid, setHasPaid] = useState(isPaid);
  if (isPaid && !hasPaid) setHasPaid(true);
  const isEven = hasPaid && bills.length === 0;
  useEffect(() => {
    if (isPaid) settleBill(marker?.orderId);
    // Only at the moment at which it is known: what is ordered afterwards is a bill of its own.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isPaid]);

  const review = <GoogleReviewLink address={googleReviewUrl} />;
  if (payment.phase)
    return (
      <PostPaymentFarewell
        payment={payment}
        venue={{ name: venue.name, slug: link.slug }}
        email={email}
        review={review}
      />
    );
  if (outcome === 'unknown')
    return (
      <section className="bill-note bill-note--waiting" role="status">
        <p>
          <strong>Non sappiamo ancora se il pagamento è riuscito.</strong> Lo scopriamo da soli appena
          possibile: intanto non pagare di nuovo.
        </p>
        <button type="button" className="button button--line" onClick={lookAgain}>
          Controlla ora
        </button>
      </section>
    );
  const isUnpaid = outcome === 'unpaid';
  if (sharedOrders > 0 && !isEven && outcome !== 'checking')
    return (
      <SplitBillPanel
        link={link}
        deviceToken={deviceToken}
        venue={venue}
        orders={sharedOrders}
        isUnpaid={isUnpaid}
        review={review}
      />
    );
  if (bills.length > 0 && outcome !== 'checking')
    return bills.map((bill) => (
      <PayBill
        key={bill.orderId}
        link={link}
        venue={venue}
        bill={bill}
        billBy={order.wish?.orderId === bill.orderId ? order.wish.billBy : undefined}
        isUnpaid={isUnpaid && marker?.orderId === bill.orderId}
        review={review}
      />
    ));
  return (
    isEven && (
      <section className="bill-note bill-note--paid" role="status">
        <p>
          ✓ Pagamento completato! Grazie.
          {email.trim() && ` Lo scontrino verrà inviato a ${email.trim()}`}
        </p>
        {review}
      </section>
    )
  );
}
