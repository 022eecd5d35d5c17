import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { isAnswerLost } from '../../core/http/errors';
import { useOnLeave } from '../../core/useOnLeave';
import { useAction } from '../../ui/writing/useAction';
import { useDraft } from '../../ui/forms/useDraft';
import type { BookingTabProps } from '../booking/bookingParts';
import { BOOKING_NOT_KNOWN, useRepeatedBooking } from '../booking/bookingDoubt';
import { AMOUNTS_CHANGED } from '../booking/bookingPaymentApi';
import { choicesDraft, usePaymentChoices } from '../booking/usePaymentChoices';
import { forgetBookedRoom, keepBookedRoom, readBookedRoom, type BookedRoom } from './bookedRoom';
import { hotelBookingAmounts, type HotelAmounts } from './hotelBookingAmounts';
import { bookRoom, paymentOptionsQuery, quoteQuery, stayTimes } from './roomBookingApi';
import {
  guestProblems,
  roomMainBillingUnit,
  type HotelPaymentOptions,
  type RoomOffer,
} from './roomBookingModel';
import { useRoomSearch, type RoomSearch } from './useRoomSearch';

const beginGuest = () => ({
  name: '',
  email: '',
  phone: '',
  payFull: false,
  /** True if the booking was sent, but no answer came. */
  isInDoubt: false,
});

/** Returns the room, the stay and the guest. The payment step adds the payment. */
const bookingBody = (
  offer: RoomOffer,
  guest: ReturnType<typeof beginGuest>,
  { dates, party }: RoomSearch,
) => ({
  roomTypeId: offer.roomTypeId,
  billingUnit: roomMainBillingUnit(offer),
  guestName: guest.name.trim(),
  guestEmail: guest.email.trim(),
  guestPhone: guest.phone.trim(),
  ...stayTimes(dates),
  adults: party.adults,
  children: party.children,
  guests: party.usaFasce ? party.guests : undefined,
});

/** Keeps the booking made in this tab, until the guest starts another one or leaves with nothing left to pay. */
function useBookedRoom(slug: string) {
  const [booked, setBooked] = useState(() => readBookedRoom(slug));
  function forget(): void {
    forgetBookedRoom(slug);
    setBooked(undefined);
  }
  useOnLeave(() => {
    if (!booked?.result.stripeCheckoutUrl) forgetBookedRoom(slug);
  });
  return {
    booked,
    forget,
    keep(made: BookedRoom): void {
      keepBookedRoom(slug, made);
      setBooked(made);
    },
  };
}

/** Takes the guest from the selected room to a booking, and calculates all amounts that are shown on the way. */
export function useRoomBooking({ restaurantSlug: slug, onPrenotata }: BookingTabProps) {
  const search = useRoomSearch(slug);
  const { dates, party, room, step } = search;
  const { booked, keep, forget } = useBookedRoom(slug);
  const terms = useQuery(paymentOptionsQuery(slug));
  const isQuoted = party.usaFasce && (step === 'guest' || step === 'payment');
  const quote = useQuery(quoteQuery(slug, isQuoted ? room : undefined, dates, party.guests));
  const [guest, changeGuest] = useDraft(`room-guest:${slug}`, beginGuest);

  const reckon = (paymentOptions: HotelPaymentOptions) =>
    hotelBookingAmounts({
      ...dates,
      selectedRoom: room,
      usaFasce: party.usaFasce,
      quote: quote.data,
      adults: party.adults,
      paymentOptions,
      payFull: guest.payFull,
    });
  const amounts = terms.data && reckon(terms.data);
  const choices = usePaymentChoices(terms.data, {
    dueCents: amounts?.dovutoOraSenzaMancia ?? 0,
    tipBaseCents: amounts?.dovutoOraCameraCents ?? 0,
    draft: choicesDraft('room', slug),
  });
  const isInvoiceIncomplete = step === 'payment' && Object.keys(choices.document?.errors ?? {}).length > 0;

  const repeated = useRepeatedBooking(guest.isInDoubt, changeGuest);
  const booking = useAction(
    async (offer: RoomOffer, { pagaTutto, dovutoOraSenzaMancia }: HotelAmounts) => {
      const { data: now } = await terms.refetch();
      if (now && reckon(now).dovutoOraSenzaMancia !== dovutoOraSenzaMancia) throw AMOUNTS_CHANGED;
      const body = { ...bookingBody(offer, guest, search), payFull: pagaTutto, ...choices.body };
      return repeated.noting(() =>
        bookRoom(slug, { ...body, tipAmountCents: body.tipAmountCents || undefined }),
      );
    },
    {
      failed: 'Errore durante la prenotazione',
      ...repeated.telling,
      // Another guest may have been faster, so show what is still free.
      onFailed: (_, error) => isAnswerLost(error) || search.reread(),
      onDone(result, _, made) {
        const { totaleNotoCents: shownCents, pagaTutto, tassaSoggiornoTotaleCents: tax } = made;
        const tipCents = choices.body.tipAmountCents ?? 0;
        const moreCents = shownCents === undefined ? 0 : (result.totalAmountCents ?? shownCents) - shownCents;
        // A total that includes the tax or the tip doesn't mean that the price has changed.
        const isRepriced = ![0, tax, tipCents, tax + tipCents].includes(moreCents);
        keep({
          result,
          dates,
          phone: guest.phone.trim(),
          email: guest.email.trim(),
          toPayCents: isRepriced && pagaTutto ? 0 : choices.toPayCents,
          formerTotalCents: isRepriced ? shownCents : undefined,
          taxCents: made.tassaDovutaOra,
          tipCents,
        });
        changeGuest({ payFull: false });
        search.leaveSteps();
        onPrenotata();
      },
    },
  );

  const problem = booking.error ?? (guest.isInDoubt && !booking.busy ? BOOKING_NOT_KNOWN : undefined);

  return {
    slug,
    search: {
      ...search,
      /** Clears the error, which is about the room that was selected before. */
      choose(offer: RoomOffer): void {
        booking.clearError();
        search.choose(offer);
      },
      notice: booking.error ?? search.notice,
    },
    /** The hotel's payment terms. Until they are known, no prices are shown and nothing can be booked. */
    terms,
    amounts,
    /** True while some amounts are still loading. Nothing can be booked until then. */
    isReckoning: !amounts || quote.isFetching,
    quote: quote.data,
    quoteFailed: quote.isError && !quote.data,
    guest,
    changeGuest,
    isGuestComplete: !Object.values(guestProblems(guest)).some(Boolean),
    choices,
    submitBooking(): void {
      if (room && amounts && choices.check()) repeated.sendOrAsk(() => booking.run(room, amounts));
    },
    repeatQuestion: repeated.question,
    busy: booking.busy,
    error: isInvoiceIncomplete ? 'Completa i dati della fattura qui sopra per proseguire.' : problem,
    booked,
    doubtPayment: () => booked && keep({ ...booked, mayBePaid: true }),
    startOver(): void {
      forget();
      search.backTo('dates');
    },
  };
}

export type RoomBooking = ReturnType<typeof useRoomBooking>;
