import type { BookingTabProps } from '../booking/bookingParts';
import { HotelBookingConfirmation } from './hotelOutcomes';
import { HotelDatesStep } from './HotelDatesStep';
import { HotelGuestStep } from './HotelGuestStep';
import { HotelPaymentStep } from './HotelPaymentStep';
import { HotelRoomList } from './HotelRoomList';
import { useRoomBooking } from './useRoomBooking';
import '../../styles/reservations/room-booking.css';

export default function HotelBookingWidget(tab: BookingTabProps) {
  const booking = useRoomBooking(tab);
  const { search, result } = booking;
  if (result)
    return (
      <HotelBookingConfirmation result={result} phone={booking.guest.phone.trim()} dates={search.dates} />
    );
  if (search.step === 'guest' && search.room) return <HotelGuestStep booking={booking} room={search.room} />;
  if (search.step === 'payment') return <HotelPaymentStep booking={booking} />;
  return search.step === 'rooms' ? <HotelRoomList search={search} /> : <HotelDatesStep search={search} />;
}
