import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from '../../ui/useAction';
import type { BookingTabProps } from '../booking/bookingParts';
import { BOOKING_NOT_KNOWN } from '../booking/bookingWording';
import { usePaymentChoices } from '../booking/usePaymentChoices';
import { hotelBookingAmounts } from './hotelBookingAmounts';
import { bookRoom, paymentOptionsQuery, quoteQuery, stayTimes } from './roomBookingApi';
import { roomMainBillingUnit, type HotelBookingResult, type RoomOffer } from './roomBookingModel';
import { useRoomSearch } from './useRoomSearch';

/** From the chosen room to a booking, with every figure that the guest sees on the way. */
export function useRoomBooking({ restaurantSlug: slug, onPrenotata }: BookingTabProps) {
  const search = useRoomSearch(slug);
  const { dates, party, room, step } = search;
  const options = useQuery(paymentOptionsQuery(slug));
  const isQuoted = party.usaFasce && (step === 'guest' || step === 'payment');
  const quote = useQuery(quoteQuery(slug, isQuoted ? room : undefined, dates, party.guests));
  const [guest, setGuest] = useState({ name: '', email: '', phone: '' });
  const [payFull, setPayFull] = useState(false);
  const [triedRoom, setTriedRoom] = useState<RoomOffer>();
  const [result, setResult] = useState<HotelBookingResult>();

  const amounts = hotelBookingAmounts({
    ...dates,
    selectedRoom: room,
    usaFasce: party.usaFasce,
    quote: quote.data,
    adults: party.adults,
    paymentOptions: options.data ?? {},
    payFull,
  });
  const choices = usePaymentChoices(options.data, amounts.dovutoOraSenzaMancia, amounts.dovutoOraCameraCents);

  const isInvoiceIncomplete = step === 'payment' && Object.keys(choices.document?.errors ?? {}).length > 0;

  const booking = useAction(
    (offer: RoomOffer) =>
      bookRoom(slug, {
        roomTypeId: offer.roomTypeId,
        guestName: guest.name.trim(),
        guestEmail: guest.email.trim(),
        guestPhone: guest.phone.trim(),
        billingUnit: roomMainBillingUnit(offer),
        payFull: amounts.pagaTutto,
        ...choices.body,
        tipAmountCents: choices.body.tipAmountCents || undefined,
        ...stayTimes(dates),
        adults: party.adults,
        children: party.children,
        guests: party.usaFasce ? party.guests : undefined,
      }),
    {
      failed: 'Errore durante la prenotazione',
      ifLost: BOOKING_NOT_KNOWN,
      inPlace: true,
      onDone(answer) {
        setResult(answer);
        onPrenotata();
      },
    },
  );

  // "Just taken" is not said of the room that the guest chooses next.
  const refusal = room === triedRoom ? booking.error : undefined;

  return {
    slug,
    search,
    /** The figures are still on their way: nothing is booked by half of them. */
    isReckoning: options.isPending || quote.isFetching,
    quote: quote.data,
    quoteFailed: quote.isError,
    guest,
    changeGuest: (fields: Partial<typeof guest>) => setGuest({ ...guest, ...fields }),
    setPayFull,
    amounts,
    choices,
    submitBooking: () => {
      setTriedRoom(room);
      if (room && choices.check()) void booking.run(room);
    },
    busy: booking.busy,
    error: isInvoiceIncomplete ? 'Completa i dati della fattura qui sopra per proseguire.' : refusal,
    result,
  };
}

export type RoomBooking = ReturnType<typeof useRoomBooking>;
