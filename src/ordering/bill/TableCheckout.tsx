import { useQuery } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import '../../styles/ordering/bill.css';
import { CACHE_STARTED_AT } from '../../core/http/queryClient';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { GoogleReviewLink } from './GoogleReviewLink';
import { PayBill } from './PayBill';
import { PostPaymentFarewell } from './PostPaymentFarewell';
import { venueInfoQuery } from '../publicVenueApi';
import { SplitBillPanel } from './SplitBillPanel';
import type { TableBillProps } from './TableBill';
import { readTableVenue } from '../tableVenue';
import { useCheckoutEmail } from './useCheckoutEmail';
import { usePostPayment } from './usePostPayment';
import { openBills, type OpenBill } from './openBills';
import type { Visit } from './visitModel';

interface TableCheckoutProps extends TableBillProps {
  visit: Visit;
  /** The open orders of a table that pays in equal shares. Otherwise empty. */
  sharedIds: readonly number[];
}

/** Shows what there is to pay, or the outcome of the payment that the guest comes back from. */
export default function TableCheckout(props: TableCheckoutProps) {
  const { link, deviceToken, mode, visit, sharedIds } = props;
  const info = useQuery(venueInfoQuery(link.slug)).data ?? {};
  const payment = usePostPayment(link, deviceToken, sharedIds);
  const [email] = useCheckoutEmail();
  const review = <GoogleReviewLink address={readTableVenue(info).googleReviewUrl} />;

  if (payment.phase)
    return (
      <PostPaymentFarewell
        payment={payment}
        venue={{ name: info.name, slug: link.slug }}
        email={email}
        review={review}
      />
    );
  const { outcome, marker } = payment;
  if (outcome === 'checking') return null;

  // Until the outcome is known, don't offer what may be paid already, and nothing else by card.
  const isUnknown = outcome === 'unknown';
  const venue = isUnknown ? { ...info, stripePaymentsEnabled: false } : info;
  const isInPayment = (orderId: number) => marker?.orderIds?.includes(orderId) === true;
  const unpaid = outcome === 'unpaid' ? marker : undefined;
  const bills = openBills(visit.orders.filter(({ orderId }) => !(isUnknown && isInPayment(orderId))));

  // Never offer a split bill as a whole, even if the table's mode can't be read, or a share was already requested.
  const isShared = (bill: OpenBill) =>
    bill.orderType === 'TABLE' &&
    (bill.mode === 'ROMANA' ||
      visit.share?.orderIds.includes(bill.orderId) ||
      (mode === 'romana' && !bill.askedFor));
  const whole = bills.filter((bill) => !isShared(bill));
  const own = bills.find(isShared);
  // Guests who have ordered nothing owe a share until they take one. After that, they only owe one if they order.
  const isGuestOfOthers = sharedIds.length > 0 && !visit.share && visit.orders.length === 0;
  const owesShare = !isUnknown && (own ? !own.askedFor : isGuestOfOthers);
  const hasAskedForShare = !owesShare && visit.share?.isPaid === false;

  // After a reload, guests may want to pay for someone else, or the desk may have cancelled their request. Right after
  // the request, these buttons would only invite a second press by mistake.
  const mayAskAgain = hasAskedForShare && (visit.share?.ts ?? 0) < CACHE_STARTED_AT;

  const hasPaid =
    outcome === 'paid' || visit.share?.isPaid === true || visit.orders.some(({ isPaid }) => isPaid);
  const isEven =
    hasPaid && !payment.isRefunded && !isUnknown && !owesShare && !hasAskedForShare && bills.length === 0;

  return (
    <>
      {isUnknown && <PaymentUnknownNote onAskAgain={payment.lookAgain} />}
      {hasAskedForShare && (
        <Thanks>
          <strong>✓ Richiesta inviata! Grazie.</strong>
          {review}
        </Thanks>
      )}
      {(owesShare || mayAskAgain) && (
        <SplitBillPanel
          key={visit.share?.ts}
          link={link}
          deviceToken={deviceToken}
          venue={venue}
          orderIds={[...new Set([...sharedIds, ...(own?.orderIds ?? [])])]}
          unpaid={unpaid?.mode === 'ROMANA' ? unpaid : undefined}
          hasAsked={hasAskedForShare}
        />
      )}
      {whole.map((bill) => (
        <PayBill
          key={bill.orderId}
          link={link}
          venue={venue}
          bill={bill}
          isUnpaid={unpaid !== undefined && isInPayment(bill.orderId)}
          review={review}
        />
      ))}
      {isEven && (
        <Thanks>
          <p>
            ✓ Pagamento completato! Grazie.
            {email.trim() && ` Lo scontrino verrà inviato a ${email.trim()}`}
          </p>
          {review}
        </Thanks>
      )}
    </>
  );
}

const Thanks = ({ children }: PropsWithChildren) => (
  <section className="bill-note bill-note--paid" role="status">
    {children}
  </section>
);
