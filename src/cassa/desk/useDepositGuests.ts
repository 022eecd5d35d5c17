import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { reservationsQuery } from '../../reservations/records/reservationRecords';
import { isBookingPayment, type PaymentRequest } from '../cassaModel';

/** True for a deposit paid with a booking. Its record only has the booking's ID, not the guest's name. */
const namesNobody = (request: PaymentRequest) => isBookingPayment(request) && !request.notes;

/** Adds the guest's name to each deposit, as its note. Needs the permission to read bookings. */
export function useDepositGuests(requests: PaymentRequest[] | undefined): PaymentRequest[] | undefined {
  const mayRead = useAuth().hasPermission('RESERVATIONS');
  const { data: bookings } = useQuery({
    ...reservationsQuery,
    enabled: mayRead && requests?.some(namesNobody) === true,
    refetchInterval: false,
  });
  return useMemo(() => {
    const guests = new Map(bookings?.map(({ id, guestName }) => [id, guestName]));
    return requests?.map((request) =>
      namesNobody(request) ? { ...request, notes: guests.get(request.reservationId ?? 0) } : request,
    );
  }, [requests, bookings]);
}
