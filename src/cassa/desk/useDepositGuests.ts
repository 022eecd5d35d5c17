import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { reservationsQuery } from '../../reservations/records/reservationRecords';
import { isPaidAhead, type PaymentRequest } from '../cassaModel';

/** A deposit that came in before there was a table. Its record holds the booking's number only. */
const namesNobody = (request: PaymentRequest) => isPaidAhead(request) && !request.notes;

/** The requests, with the guest's name as the note of a deposit. Only who may read the bookings finds it. */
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
