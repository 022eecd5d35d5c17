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
  /** The price of the dishes in the cart. */
  cents: number;
  /** Goes back to the cart, which stays as it was until the order is placed. */
  onClose: () => void;
}

const NOT_PAID = 'Errore durante il pagamento. Riprova o chiama il personale.';

const NO_CARD: PublicVenueInfo = { stripePaymentsEnabled: false };
const NOTHING_TO_PAY: PublicVenueInfo = {
  ...NO_CARD,
  tablePaymentMode: 'DISABLED',
  minOnlinePaymentCents: 0,
};

/** Asks how the guest wants the order, if there is a choice, and how to pay for it. */
export default function OrderTypeDialog({ link, order, ayce, onClose, ...props }: OrderTypeDialogProps) {
  // Kept here, because the cart is emptied as soon as the order is placed.
  const [cents] = useState(props.cents);
  const venue = useQuery(venueInfoQuery(link.slug)).data ?? {};
  // All you can eat has one price per guest at the table, and none for takeaway.
  const hasTypes = !ayce && (venue.takeawayEnabled === true || venue.deliveryEnabled === true);
  const [terms, setTerms] = useState<OrderTerms>();
  // Kept as a draft: the steps unmount when the guest moves on, or goes back to the cart for another dish.
  const [draft, setDraft] = useDraft(
    termsDraftName(link),
    () => EMPTY_TERMS_DRAFT,
    ({ requestedTime }) => !requestedTime || new Date(requestedTime) > serverNow(),
  );
  const [email] = useCheckoutEmail();
  const { visit } = useCurrentVisit(link, order.sent.length > 0);

  // The order stays placed even if the payment can't start. The bill then offers the payment again.
  const placedId = useRef<number>(undefined);
  const showBill = () => {
    onClose();
    // The order's progress and its bill are at the top of the page.
    window.scrollTo(0, 0);
  };
  const paying = usePaymentRedirect(
    async (agreed: OrderTerms) => {
      const orderId = await order.place(sendTableOrder, null, agreed);
      placedId.current = orderId;
      // This dialog doesn't ask for a tip.
      return payBillByCard(link, { orderId, email, tipAmountCents: 0, withOrder: true });
    },
    {
      failed: NOT_PAID,
      ifUnconfirmed: ORDER_NOT_KNOWN,
      onFailed: (message, error) => {
        // Once the order is placed, only its payment can have gone unanswered.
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
