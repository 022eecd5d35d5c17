import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { bootstrapCsrfToken } from '../core/http/apiClient';
import { createRequestIds } from '../core/http/requestIds';
import { useAction } from '../ui/useAction';
import { courseProgressKey, sendTableOrder } from './tableOrderApi';
import { mergeTrackerLines, orderRefusal, tableOrderRequest, type TrackerLine } from './tableOrderModel';
import type { TableLink } from './tableLink';
import type { TableCart } from './useTableCart';

interface TableOrderOptions {
  link: TableLink;
  deviceToken: string;
  cart: TableCart;
  ayce: boolean;
  /** Whether the number of guests counts, for the cover charge. */
  hasCover: boolean;
}

/** From the cart to the venue, with the PIN that staff tell at the table. */
export function useTableOrder({ link, deviceToken, cart, ayce, hasCover }: TableOrderOptions) {
  const client = useQueryClient();
  const [requestIds] = useState(createRequestIds);
  const [guestCount, setGuestCount] = useState(1);
  const [isAskingPin, setAskingPin] = useState(false);
  const [refusal, setRefusal] = useState<string>();
  const [sent, setSent] = useState<readonly TrackerLine[]>([]);

  function send(pin: string) {
    setRefusal(undefined);
    const order = tableOrderRequest({
      link,
      pin,
      cart: cart.lines,
      ayce,
      guestCount: hasCover ? guestCount : undefined,
      deviceToken,
    });
    return sendTableOrder(link, { ...order, clientRequestId: requestIds.requestIdForBody(order) });
  }

  const sending = useAction(send, {
    failed: "Errore nell'invio dell'ordine",
    done: 'Ordine inviato! È arrivato al locale: se dopo qualche minuto nessuno se ne occupa, avvisa il personale.',
    onFailed: (message, error) => setRefusal(orderRefusal(message, error)),
    onDone: () => {
      requestIds.forget();
      setSent((before) => mergeTrackerLines(before, cart.lines));
      cart.empty();
      setAskingPin(false);
      // There the guest sees what becomes of it.
      window.scrollTo(0, 0);
      void client.invalidateQueries({ queryKey: courseProgressKey(link) });
    },
  });

  return {
    guestCount,
    setGuestCount,
    isAskingPin,
    askPin(): void {
      // So that the order itself leaves without another round trip.
      bootstrapCsrfToken();
      setRefusal(undefined);
      setAskingPin(true);
    },
    stopAsking: () => setAskingPin(false),
    sending,
    refusal,
    /** What this page has sent, in this visit. */
    sent,
  };
}
