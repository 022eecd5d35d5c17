import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { localStore } from '../../core/browserStorage';
import { errorStatus } from '../../core/http/errors';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useDraft } from '../../ui/forms/useDraft';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import { checkoutEmailProblem } from '../bill/tableCheckoutModel';
import type { Cart } from '../cart/publicCart';
import { slotRefusal } from '../orderWording';
import { dishOptionsQuery } from '../publicVenueApi';
import { useRepeatedOrder } from '../useRepeatQuestion';
import { EMPTY_TAKEAWAY_FORM, isFree, isOfEarlierDay, takeawayOrderRequest } from './takeawayOrderModel';
import { publicTakeawayKey, sendTakeawayOrder, takeawaySlotsQuery } from './takeawayOrderApi';
import type { Takeaway } from './useTakeaway';

/** The guest's contact details, if they are known in advance. */
export interface TakeawayInitialContact {
  nome?: string;
  email?: string;
}

/** The field of the form that the guest is led to. */
interface TakeawayRecall {
  to: 'name' | 'email' | 'time' | 'allergies';
  /** Changes each time, so that the guest can be led to the same field again. */
  turn: number;
}

interface TakeawayOrderOptions {
  slug: string;
  takeaway: Takeaway;
  /** With the prices that the guest sees. */
  cart: Cart;
  emptyCart: () => void;
  contact: TakeawayInitialContact | undefined;
}

const NOTHING_SENT = { id: 0, requestedTime: '', name: '', until: 0 };

/** How long the confirmation stays after the pickup. Guests who come back later want to order again. */
const KEPT_AFTER_PICKUP_MS = 3 * 3_600_000;

const FAILURE_NOTICE = 'takeaway-order';

const orderNotKnown = (phone: string | null | undefined) =>
  `Non sappiamo se l'ordine è arrivato. Prima di inviarlo di nuovo ${phone ? `chiama il locale: ${phone}` : 'chiedi al locale'}.`;

/** Provides the takeaway form, and sends the order. */
export function useTakeawayOrder({ slug, takeaway, cart, emptyCart, contact }: TakeawayOrderOptions) {
  const client = useQueryClient();
  const repeat = useRepeatedOrder(`takeaway:${slug}`, 'al locale');
  // The cart survives a visit to another page, so the allergies and the time that belong to it must, too.
  const [typed, change] = useDraft(`takeaway-guest:${slug}`, () => EMPTY_TAKEAWAY_FORM);
  // A reload empties the cart. Drop the time as well, because it may be over when the guest orders hours later.
  useRunOnce(() => cart.length === 0 && change({ requestedTime: '' }));
  // The page may have been open since yesterday.
  const form = isOfEarlierDay(typed.requestedTime) ? { ...typed, requestedTime: '' } : typed;
  // Stored on the device, because the phone may close the browser before the pickup, and with it the tab's storage.
  const [sent, changeSent] = useDraft(
    `sent-takeaway:${slug}`,
    () => NOTHING_SENT,
    ({ until = 0 }) => until > Date.now(),
    localStore,
  );
  const [recall, setRecall] = useState<TakeawayRecall>();
  const recallTo = (to: TakeawayRecall['to']) => setRecall((last) => ({ to, turn: (last?.turn ?? 0) + 1 }));

  const [isFilledIn, setFilledIn] = useState(false);
  if (!isFilledIn && (contact?.nome || contact?.email)) {
    setFilledIn(true);
    change({ name: form.name || contact.nome || '', email: form.email || contact.email || '' });
  }

  const hasName = form.name.trim() !== '';
  const { errors, check } = useFieldErrors({
    name: !hasName && 'Serve un nome per il ritiro: al banco è così che ti chiamiamo.',
    // Otherwise, the receipt would be lost without anybody noticing.
    email: takeaway.info?.fiscalEnabled === true && checkoutEmailProblem(form.email, false),
  });

  /** Refreshes everything after a refusal, because something has changed, and asks for another time if needed. */
  async function catchUp(wasFull: boolean): Promise<void> {
    const changed = [publicTakeawayKey(slug), dishOptionsQuery(slug).queryKey];
    await Promise.all(changed.map((queryKey) => client.invalidateQueries({ queryKey })));
    const slots = client.getQueryData(takeawaySlotsQuery(slug).queryKey) ?? [];
    if (!form.requestedTime || (!wasFull && isFree(slots, form.requestedTime))) return;
    change({ requestedTime: '' });
    recallTo('time');
  }

  const sending = useAction(
    () => repeat.noting(() => sendTakeawayOrder(slug, takeawayOrderRequest(form, cart))),
    {
      failed: 'Non è riuscito l’invio dell’ordine.',
      ifUnconfirmed: orderNotKnown(takeaway.info?.phone),
      onFailed: (message, error) => {
        const slotIsTaken = slotRefusal(message);
        toast.error(slotIsTaken ?? message, { id: FAILURE_NOTICE });
        if (slotIsTaken || errorStatus(error) === 409) void catchUp(slotIsTaken !== undefined);
      },
      onDone: ({ id, requestedTime }) => {
        toast.dismiss(FAILURE_NOTICE);
        const until = Math.max(Date.now(), Date.parse(requestedTime ?? '') || 0) + KEPT_AFTER_PICKUP_MS;
        changeSent({ id, requestedTime: requestedTime ?? '', name: form.name.trim(), until });
        change({ notes: '', requestedTime: '' });
        emptyCart();
        window.scrollTo(0, 0);
      },
    },
  );

  return {
    form,
    change,
    recall,
    errors,
    hasName,
    askName: () => recallTo('name'),
    chooseTime: () => recallTo('time'),
    chooseAllergies: () => recallTo('allergies'),
    busy: sending.busy,
    repeatQuestion: repeat.question,
    submit(): void {
      if (cart.length === 0) toast.error('Il carrello è vuoto.');
      else if (check()) repeat.sendOrAsk(sending.run);
      // The open cart may cover the field.
      else if (hasName) recallTo('email');
    },
    confirmation: sent.until ? sent : undefined,
    beginAgain(): void {
      changeSent(NOTHING_SENT);
      void client.invalidateQueries({ queryKey: publicTakeawayKey(slug) });
    },
  };
}

export type TakeawayOrder = ReturnType<typeof useTakeawayOrder>;
