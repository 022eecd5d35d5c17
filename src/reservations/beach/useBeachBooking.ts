import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { CHECKOUT_SESSION_ID, paymentReturnAddresses } from '../../cassa/online/paymentAddresses';
import { errorStatus, isAnswerLost } from '../../core/http/errors';
import { displayEuroCents } from '../../core/text/money';
import { useDraft } from '../../ui/forms/useDraft';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import type { PaidBookingRef } from '../booking/advancePayment';
import type { BookingTabProps } from '../booking/bookingParts';
import { periodText } from '../booking/bookingDays';
import { keepBookingSummary } from '../booking/bookingSummary';
import { BOOKING_NOT_KNOWN, useRepeatedBooking } from '../booking/bookingDoubt';
import { AMOUNTS_CHANGED } from '../booking/bookingPaymentApi';
import { useBookingPayment } from '../booking/useBookingPayment';
import { choicesDraft, usePaymentChoices } from '../booking/usePaymentChoices';
import { beachBookingInfoQuery, submitBeachBooking, type BookedUmbrella } from './beachBookingApi';
import { beachAmounts, type PublicUmbrella } from './beachBookingModel';
import { useUmbrellaSearch } from './useUmbrellaSearch';

const FAILED = 'Errore durante la prenotazione. Riprova.';
/** Shown if the first attempt got no answer, because it may have booked this umbrella. */
const PERHAPS_YOURS =
  'Questo ombrellone ora è occupato, forse dalla tua prenotazione di prima: controlla la tua email o contatta il locale prima di sceglierne un altro.';
/** With the same ID, the success notice replaces an earlier error. */
const OUTCOME = { id: 'umbrella-booking' };

const beginGuest = () => ({
  name: '',
  phone: '',
  email: '',
  /** True if the booking was sent, but no answer came. */
  isInDoubt: false,
});

const paymentOf = (booked: BookedUmbrella | undefined): PaidBookingRef | undefined =>
  booked?.id && booked.prepayToken
    ? { bookingKind: 'BEACH', bookingId: booked.id, prepayToken: booked.prepayToken }
    : undefined;

/** Leads from an umbrella to a request or a payment page. A retry only repeats the checkout, not the booking. */
export function useBeachBooking({ restaurantSlug: slug, onPrenotata, onNewBooking }: BookingTabProps) {
  const info = useQuery(beachBookingInfoQuery(slug));
  const search = useUmbrellaSearch(slug);
  const [guest, changeGuest] = useDraft(`umbrella-guest:${slug}`, beginGuest);
  const [wantsAllNow, setWantsAllNow] = useState(false);
  const [booked, setBooked] = useState<BookedUmbrella>();
  const amounts = beachAmounts(info.data ?? {}, search.selected?.priceCents ?? 0, search.days, wantsAllNow);
  const choices = usePaymentChoices(info.data, {
    dueCents: amounts.dueNowCents,
    draft: choicesDraft('umbrella', slug),
  });
  const payment = useBookingPayment(slug, paymentOf(booked), FAILED);
  const summary = {
    Ombrellone: String(search.selected?.number ?? ''),
    Periodo: periodText(search.period.start, search.period.end),
  };

  const restCents = amounts.totalCents - amounts.dueNowCents;

  function pay(answer: BookedUmbrella): void {
    const ref = paymentOf(answer);
    if (!ref)
      return void toast.error('Impossibile avviare il pagamento. Riprova o contatta lo stabilimento.');
    const addresses = paymentReturnAddresses({
      prepay_session_id: CHECKOUT_SESSION_ID,
      beach: '1',
      rid: String(ref.bookingId),
      ptk: ref.prepayToken,
    });
    void payment.pay(ref, { ...choices.body, ...addresses }, () =>
      keepBookingSummary(ref, {
        ...summary,
        'Pagato online': displayEuroCents(choices.toPayCents),
        ...(restCents > 0 && { 'Da saldare in spiaggia': displayEuroCents(restCents) }),
      }),
    );
  }

  const repeated = useRepeatedBooking(guest.isInDoubt, changeGuest);
  const booking = useAction(
    async (umbrella: PublicUmbrella) => {
      const [{ priceCents }, terms] = await Promise.all([search.reread(umbrella), info.refetch()]);
      const now = beachAmounts(terms.data ?? {}, priceCents, search.days, wantsAllNow);
      if (now.totalCents !== amounts.totalCents || now.dueNowCents !== amounts.dueNowCents)
        throw AMOUNTS_CHANGED;
      const body = {
        umbrellaId: umbrella.id,
        reservationDate: search.period.start,
        endDate: search.period.end,
        guestName: guest.name.trim(),
        guestPhone: guest.phone.trim(),
        guestEmail: guest.email.trim(),
        lettiniRequested: search.lettini,
        payFull: amounts.payFull,
      };
      return repeated.noting(() => submitBeachBooking(slug, body));
    },
    {
      failed: FAILED,
      ...repeated.telling,
      onFailed(message, error) {
        // The form shows this error above its button.
        if (isAnswerLost(error)) return;
        const isTaken = errorStatus(error) === 409;
        toast.error(isTaken && guest.isInDoubt ? PERHAPS_YOURS : message, OUTCOME);
        // Another guest was faster, so show what is still free.
        if (isTaken) search.search();
      },
      onDone(answer) {
        // Without a payment link, the guest has to start over, and may find the umbrella taken by their own booking.
        if (answer.status !== 'PENDING_PAYMENT' || paymentOf(answer)) setBooked(answer);
        else changeGuest({ isInDoubt: true });
        onPrenotata();
        if (answer.status === 'PENDING_PAYMENT') pay(answer);
        else toast.success('Richiesta di prenotazione inviata!', OUTCOME);
      },
    },
  );

  const busy = booking.busy || payment.busy;
  return {
    slug,
    info,
    search,
    guest,
    changeGuest,
    setWantsAllNow,
    amounts,
    choices,
    busy,
    /** True once the booking exists, because it can't be changed any more. */
    isLocked: busy || booked !== undefined,
    isRequested: booked !== undefined && booked.status !== 'PENDING_PAYMENT',
    payment,
    summary,
    doubt: guest.isInDoubt && !busy ? BOOKING_NOT_KNOWN : undefined,
    /** Set if the booking was paid without a return to this page, for example in another tab. */
    paid: payment.isPaid ? paymentOf(booked) : undefined,
    onNewBooking,
    submit: (umbrella: PublicUmbrella) =>
      booked ? pay(booked) : repeated.sendOrAsk(() => booking.run(umbrella)),
    repeatQuestion: repeated.question,
  };
}

export type BeachBooking = ReturnType<typeof useBeachBooking>;
