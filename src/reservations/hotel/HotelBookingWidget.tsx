import { BookingWait, type BookingTabProps } from '../booking/bookingParts';
import { HotelBookingConfirmation } from './hotelOutcomes';
import { HotelDatesStep } from './HotelDatesStep';
import { HotelGuestStep } from './HotelGuestStep';
import { HotelPaymentStep } from './HotelPaymentStep';
import { HotelRoomList } from './HotelRoomList';
import { useRoomBooking } from './useRoomBooking';
import '../../styles/reservations/room-booking.css';

/** The address names the step. If its data is missing, for example after a reload, an earlier step is shown. */
export default function HotelBookingWidget(tab: BookingTabProps) {
  const booking = useRoomBooking(tab);
  const { search, amounts, terms, booked } = booking;
  const { step, offers, room } = search;
  if (booked)
    return (
      <HotelBookingConfirmation
        booked={booked}
        onPaymentLeft={booking.doubtPayment}
        onNew={booking.startOver}
      />
    );
  if (step === 'dates' || !offers) return <HotelDatesStep search={search} />;
  if (step === 'rooms' || !room) return <HotelRoomList search={search} offers={offers} />;
  // Keep using known terms if a refresh fails, for example after a booking whose answer was lost.
  if (step === 'payment' && booking.isGuestComplete && (amounts || !terms.isError))
    return amounts ? <HotelPaymentStep booking={booking} amounts={amounts} /> : <BookingWait />;
  return <HotelGuestStep booking={booking} room={room} />;
}
