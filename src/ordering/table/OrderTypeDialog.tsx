import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import '../../styles/ordering/bill.css';
import { serverNow } from '../../core/http/serverClock';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { serverMessage } from '../../core/http/errors';
import { toast } from '../../ui/notices';
import { isConfirmingPayment, payBillByCard } from '../bill/cardPayments';
import { OrderPaymentStep } from './OrderPaymentStep';
import { AT_THE_TABLE, type OrderTerms, termsDraftName } from './orderTerms';
import { EMPTY_TERMS_DRAFT, OrderTypeStep } from './OrderTypeStep';
import { venueInfoQuery } from '../publicVenueApi';
import type { TableLink } from '../tableLink';
import { sendTableOrder } from './sendTableOrder';
import { orderRefusal } from './tableOrderModel';
import { useCheckoutEmail } from '../bill/useCheckoutEmail';
import { useCurrentVisit } from '../bill/useCurrentVisit';
import { isFlatRatePaid } from '../bill/visitModel';
import { noteRefusal } from '../bill/paymentNotes';
import { ORDER_NOT_KNOWN } from '../orderWording';
import type { PublicVenueInfo } from '../publicVenueModel';
import { useDraft } from '../../ui/forms/useDraft';
import type { TableOrder } from './useTableOrder';

interface OrderTypeDialogProps {
  link: TableLink;
  order: TableOrder;
  ayce: boolean;
  /** The dishes in the cart. */
  cents: number;
  /** Back to the cart, which is as it was until the order is taken. */
  onClose: () => void;
}

const NOT_PAID = 'Errore durante il pagamento. Riprova o chiama il personale.';

const NO_CARD: PublicVenueInfo = { stripePaymentsEnabled: false };
const NOTHING_TO_PAY: PublicVenueInfo = {
  ...NO_CARD,
  tablePaymentMode: 'DISABLED',
  minOnlinePaymentCents: 0,
};

/** How the guest wants to have his order, where there is a choice, and how to pay it. */
export default function OrderTypeDialog({ link, order, ayce, onClose, ...props }: OrderTypeDialogProps) {
  // The cart is empty as soon as the order is taken.
  const [cents] = useState(props.cents);
  const venue = useQuery(venueInfoQuery(link.slug)).data ?? {};
  // All you can eat has one price for each guest at the table, and none for what is taken away.
  const hasTypes = !ayce && (venue.takeawayEnabled === true || venue.deliveryEnabled === true);
  const [terms, setTerms] = useState<OrderTerms>();
  // The first step unmounts when the second is shown, and both when the guest goes back for another dish.
  const [draft, setDraft] = useDraft(
    termsDraftName(link),
    () => EMPTY_TERMS_DRAFT,
    ({ requestedTime }) => !requestedTime || new Date(requestedTime) > serverNow(),
  );
  const [email] = useCheckoutEmail();
  const { visit } = useCurrentVisit(link, order.sent.length > 0);

  // An order that was taken stays, also when its payment can't begin: the bill offers it again.
  const placedId = useRef<number>(undefined);
  const showBill = () => {
    onClose();
    // The order's progress and its bill are shown at the top of the page.
    window.scrollTo(0, 0);
  };
  const paying = usePaymentRedirect(
    async (agreed: OrderTerms) => {
      const orderId = await order.place(sendTableOrder, null, agreed);
      placedId.current = orderId;
      // Here nobody was asked for a tip.
      return payBillByCard(link, { orderId, email, tipAmountCents: 0, withOrder: true });
    },
    {
      failed: NOT_PAID,
      ifUnconfirmed: ORDER_NOT_KNOWN,
      onFailed: (message, error) => {
        // Once the order is taken, only its payment can have gone unanswered.
        if (placedId.current === undefined) return void toast.error(orderRefusal(message, error));
        toast.error(serverMessage(error, NOT_PAID));
        noteRefusal(link, [placedId.current], error);
        showBill();
      },
      onRefused: showBill,
      onBack: showBill,
    },
  );

  if (hasTypes && !terms)
    return (
      <OrderTypeStep
        link={link}
        venue={venue}
        draft={draft}
        onChange={setDraft}
        onChoose={setTerms}
        onClose={onClose}
      />
    );
  const agreed = terms ?? AT_THE_TABLE;
  const isPaidFor = ayce && isFlatRatePaid(visit);
  return (
    <OrderPaymentStep
      venue={{ ...venue, ...(isConfirmingPayment(link) && NO_CARD), ...(isPaidFor && NOTHING_TO_PAY) }}
      slug={link.slug}
      cents={cents}
      note={isPaidFor ? "Hai già pagato l'All You Can Eat: quest'ordine è compreso." : undefined}
      isPaying={paying.busy}
      onCard={() => void paying.run(agreed)}
      onLater={(billBy) =>
        order.askPin({ ...agreed, billBy, receiptEmail: venue.fiscalEnabled ? email : undefined })
      }
      onBack={hasTypes ? () => setTerms(undefined) : undefined}
      onClose={onClose}
    />
  );
}
