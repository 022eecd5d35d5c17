import { useQuery } from '@tanstack/react-query';
import { localIsoDate } from '../../core/text/dates';
import { useToday } from '../../ui/reading/useToday';
import { paymentRequestsQuery, type PaymentRequestFilter } from '../cassaApi';

const REREAD_EVERY = { refetchInterval: 15_000, refetchIntervalInBackground: true };

interface RequestsOptions extends Pick<PaymentRequestFilter, 'status'> {
  /** "today" goes on over midnight; without a day all of them are read. */
  date?: string;
  enabled?: boolean;
}

function dayBefore(day: string): string {
  const date = new Date(`${day}T12:00`);
  date.setDate(date.getDate() - 1);
  return localIsoDate(date);
}

/** The requests for the bill, kept current for both faces of the cash desk. */
export function usePaymentRequests({ status, date, enabled = true }: RequestsOptions) {
  const today = useToday();
  const day = date === 'today' ? today : date;
  const waitingSince = day === today && status !== 'PAID' ? dayBefore(today) : undefined;
  return useQuery({ ...paymentRequestsQuery({ status, date: day, waitingSince }), ...REREAD_EVERY, enabled });
}
