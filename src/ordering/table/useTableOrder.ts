import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { bootstrapCsrfToken } from '../../core/http/apiClient';
import { createRequestIds } from '../../core/http/requestIds';
import { eurosToCents } from '../../core/text/money';
import { useAction } from '../../ui/useAction';
import { AT_THE_TABLE, type OrderTerms } from './orderTerms';
import { cartTotal } from '../cart/publicCart';
import { addToBills, openBillStore, type OpenBill } from '../bill/openBill';
import { courseProgressKey, sendTableOrder } from './tableOrderApi';
import {
  mergeTrackerLines,
  orderRefusal,
  tableOrderContent,
  tableOrderRequest,
  type TrackerLine,
} from './tableOrderModel';
import type { TableLink } from '../tableLink';
import type { TableVenue } from '../tableVenue';
import type { ServiceMode } from './useServiceMode';
import type { TableCart } from './useTableCart';

interface TableOrderOptions {
  link: TableLink;
  deviceToken: string;
  cart: TableCart;
  mode: ServiceMode;
  venue: TableVenue;
}

/**
 * From the cart to the venue: where there is a choice, the guest says first how he wants to have the order and
 * to pay it; then he types the PIN that staff tell at the table.
 */
export function useTableOrder({ link, deviceToken, cart, mode, venue }: TableOrderOptions) {
  const client = useQueryClient();
  const [requestIds] = useState(() => createRequestIds(`table:${link.slug}:${link.table}`));
  const [guestCount, setGuestCount] = useState(1);
  const [asking, setAsking] = useState<'terms' | 'pin'>();
  const [terms, setTerms] = useState(AT_THE_TABLE);
  const [refusal, setRefusal] = useState<string>();
  const [sent, setSent] = useState<readonly TrackerLine[]>([]);
  const [bills, setBills] = useState(() => openBillStore.read(link));
  const [wish, setWish] = useState<{ orderId: number; billBy: OrderTerms['billBy'] }>();

  const ayce = mode === 'ayce';
  const hasCover = mode === 'normal' && venue.copertoCents > 0;

  function keepBills(next: OpenBill[]): void {
    setBills(next);
    openBillStore.write(link, next);
  }

  /** Without a PIN it must be paid by card at once. Answers the order's number. */
  async function place(pin: string | null, agreed: OrderTerms): Promise<number> {
    const order = tableOrderRequest({
      link,
      pin,
      terms: agreed,
      cart: cart.lines,
      ayce,
      guestCount: hasCover ? guestCount : undefined,
      deviceToken,
    });
    const { id, chargesCents: added } = await sendTableOrder(link, {
      ...order,
      clientRequestId: requestIds.requestIdForBody(tableOrderContent(order)),
    });
    requestIds.forget();
    setSent((before) => mergeTrackerLines(before, cart.lines));
    const guests = hasCover ? guestCount : 1;
    const { orderType, deliveryFee = 0 } = agreed;
    const coverInBill = bills.find((bill) => bill.orderType === 'TABLE')?.chargesCents ?? 0;
    // A guest who has paid his cover charge and orders again does not owe it a second time.
    const cover = added === undefined ? venue.copertoCents * guests : coverInBill + added;
    setWish({ orderId: id, billBy: agreed.billBy });
    keepBills(
      addToBills(bills, {
        orderId: id,
        orderType,
        ayce,
        dishesCents: eurosToCents(ayce ? (venue.aycePrice ?? 0) : cartTotal(cart.lines)),
        chargesCents: orderType !== 'TABLE' ? deliveryFee : hasCover ? cover : 0,
        guests,
        ts: Date.now(),
      }),
    );
    cart.empty();
    void client.invalidateQueries({ queryKey: courseProgressKey(link) });
    return id;
  }

  const sending = useAction((pin: string) => place(pin, terms), {
    failed: "Errore nell'invio dell'ordine",
    done: 'Ordine inviato! È arrivato al locale: se dopo qualche minuto nessuno se ne occupa, avvisa il personale.',
    onFailed: (message, error) => setRefusal(orderRefusal(message, error)),
    onDone: () => {
      setAsking(undefined);
      // There the guest sees what becomes of it.
      window.scrollTo(0, 0);
    },
  });

  function askPin(agreed: OrderTerms): void {
    // So that the order itself leaves without another round trip.
    bootstrapCsrfToken();
    setRefusal(undefined);
    setTerms(agreed);
    setAsking('pin');
  }

  return {
    guestCount,
    setGuestCount,
    /** The guest has filled his cart. */
    start: () => (mode !== 'romana' && venue.hasOrderTerms ? setAsking('terms') : askPin(AT_THE_TABLE)),
    asking,
    askPin,
    stopAsking: () => setAsking(undefined),
    place,
    sending,
    refusal,
    /** What this page has sent, in this visit. */
    sent,
    /** What is still to be paid. */
    bills,
    /** How the guest wants to pay it, as he said when he ordered. */
    wish,
    /** Whoever has paid a share has paid his part of the table's bill, whichever order it was. */
    settleBill: (orderId: number | undefined) =>
      keepBills(bills.filter((bill) => (orderId ? bill.orderId !== orderId : bill.orderType !== 'TABLE'))),
  };
}

export type TableOrder = ReturnType<typeof useTableOrder>;
