import { useQueryClient } from '@tanstack/react-query';
import { startTransition, useState } from 'react';
import { bootstrapCsrfToken } from '../../core/http/apiClient';
import { isRefused, serverMessage } from '../../core/http/errors';
import { keepDraft, readDraft } from '../../core/session/drafts';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { AT_THE_TABLE, type OrderTerms, termsDraftName, unansweredOrderName } from './orderTerms';
import { EARLIER_ORDER_NOT_KNOWN, ORDER_NOT_KNOWN } from '../orderWording';
import type { SendTableOrder } from './sendTableOrder';
import { courseProgressKey } from './tableOrderApi';
import { HeldBackError, orderRefusal, SoldOutError, type TrackerLine } from './tableOrderModel';
import type { TableLink } from '../tableLink';
import type { TableVenue } from '../tableVenue';
import { coveredGuests, type CoverQuestion } from '../cart/coverQuestion';
import { useCoverCharge } from './useCoverCharge';
import type { ServiceMode } from './useServiceMode';
import type { GuestCart } from '../cart/useGuestCart';
import type { TableMenuState } from './useTableMenu';

interface TableOrderOptions {
  link: TableLink;
  deviceToken: string;
  cart: GuestCart;
  menu: TableMenuState;
  mode: ServiceMode;
  venue: TableVenue;
}

function passRefusal(error: unknown): void {
  if (!isRefused(error)) throw error;
}

/**
 * Takes an order from the cart to the venue. If there is a choice, guests first say how they want the order and how
 * they pay. Then they enter the PIN that staff tell them at the table.
 */
export function useTableOrder({ link, deviceToken, cart, menu, mode, venue }: TableOrderOptions) {
  const client = useQueryClient();
  const [asking, setAsking] = useState<'terms' | 'pin'>();
  const [terms, setTerms] = useState(AT_THE_TABLE);
  const [sent, setSent] = useState<readonly TrackerLine[]>([]);

  const sessionMode = mode === 'ayce' ? 'AYCE' : mode === 'romana' ? 'ROMANA' : 'NORMAL';
  const asked = useCoverCharge(link, venue, mode, sent.length > 0);
  // An order that may have arrived is sent again unchanged, until the server answers.
  const [unanswered, setUnanswered] = useState<{
    /** The PIN of the last attempt. Undefined once a repetition with it was refused. */
    pin?: string | null;
    cover?: CoverQuestion;
  }>();
  // Kept from when the guest sent the cart: if others order before the PIN is entered, the charge must not change.
  const [agreedCover, setAgreedCover] = useState<CoverQuestion>();
  const cover = asked && (unanswered?.cover ?? (asking && agreedCover) ?? asked);
  const guestCount = (cover && coveredGuests(cover)) || undefined;

  // Finds out whether an order has arrived if the page was left before the answer. If this fails, it is checked again
  // before the next order is sent.
  useRunOnce(() => {
    const earlier = readDraft(unansweredOrderName(link));
    if (!earlier) return;
    void import('./sendTableOrder')
      .then(({ findArrivedOrder }) => findArrivedOrder(link, deviceToken))
      .then((arrived) => {
        // If guests come back without a reload, the order is still in the cart.
        const isInCart = cart.lines.length > 0;
        if (arrived) {
          if (isInCart) cart.empty();
          toast.success(arrived);
        } else if (!isInCart && earlier.orderType !== 'TABLE') toast.info(EARLIER_ORDER_NOT_KNOWN);
      })
      .catch(() => undefined);
  });

  async function trySending(send: SendTableOrder, pin: string | null, agreed: OrderTerms) {
    const isOnline = navigator.onLine;
    try {
      return await send({
        link,
        pin,
        terms: agreed,
        cart: cart.lines,
        mode: sessionMode,
        guestCount,
        deviceToken,
      });
    } catch (error) {
      if (error instanceof HeldBackError) setUnanswered(undefined);
      // Only this attempt was refused: the first may have arrived, and another cover charge would make a new order.
      else if (isRefused(error)) setUnanswered((before) => before && { cover: before.cover });
      else if (isOnline) setUnanswered({ pin, cover: cover && { ...cover, isFixed: true } });
      throw error;
    }
  }

  /** Sends the order, and returns its ID. Without a PIN, it must be paid by card at once. */
  async function place(send: SendTableOrder, pin: string | null, agreed: OrderTerms): Promise<number> {
    // After a lost answer, try the earlier PIN first: sent with two PINs, the order could be stored twice.
    const arrived =
      unanswered?.pin !== undefined && unanswered.pin !== pin
        ? await trySending(send, unanswered.pin, agreed).catch(passRefusal)
        : undefined;
    const { id } = arrived ?? (await trySending(send, pin, agreed).catch(explainRefusal));
    setUnanswered(undefined);
    keepDraft(termsDraftName(link));
    setSent((before) => [...before, ...cart.lines.map((line) => ({ ...line, orderId: id }))]);
    cart.empty();
    void client.invalidateQueries({ queryKey: courseProgressKey(link) });
    return id;
  }

  /** The server may name a sold-out dish, but not in the guest's words, so compare the cart with the menu. */
  async function explainRefusal(error: unknown): Promise<never> {
    const gone = isRefused(error) ? await menu.findSoldOut(cart.lines) : [];
    cart.markSoldOut(gone);
    if (gone.length === 0) throw error;
    throw new SoldOutError(gone);
  }

  const sending = useAction((send: SendTableOrder, pin: string) => place(send, pin, terms), {
    failed: "Errore nell'invio dell'ordine",
    done: 'Ordine inviato! È arrivato al locale: se dopo qualche minuto nessuno se ne occupa, avvisa il personale.',
    ifUnconfirmed: ORDER_NOT_KNOWN,
    describe: (error, failed) => orderRefusal(serverMessage(error, failed), error),
    inPlace: true,
    onDone: () => {
      setAsking(undefined);
      // The order's progress is shown at the top of the page.
      window.scrollTo(0, 0);
    },
  });

  function askPin(agreed: OrderTerms): void {
    // Prepared now, so that the order doesn't need another round trip.
    bootstrapCsrfToken();
    sending.clearError();
    setTerms(agreed);
    setAsking('pin');
  }

  return {
    cover,
    /** Called when the guest sends the cart. */
    start(): void {
      setAgreedCover(cover);
      if (mode !== 'romana' && venue.hasOrderTerms) setAsking('terms');
      else askPin(AT_THE_TABLE);
    },
    asking,
    askPin,
    stopAsking: () => setAsking(undefined),
    place,
    sending,
    /** A transition, so that the order is sent before the page is rendered as busy. */
    confirm: (send: SendTableOrder, pin: string) => startTransition(() => void sending.run(send, pin)),
    /** The dishes that this page has sent during this visit. */
    sent,
  };
}

export type TableOrder = ReturnType<typeof useTableOrder>;
