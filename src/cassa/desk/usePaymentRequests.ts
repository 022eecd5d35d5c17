import { useQuery } from '@tanstack/react-query';
import { useToday } from '../../ui/useToday';
import { paymentRequestsQuery, type PaymentRequestFilter } from '../cassaApi';

const REREAD_EVERY = { refetchInterval: 15_000, refetchIntervalInBackground: true };

interface RequestsOptions extends Omit<PaymentRequestFilter, 'date'> {
  /** "today" goes on over midnight; without a day all of them are read. */
  date?: string;
  enabled?: boolean;
}

/** The requests for the bill, kept current for both faces of the cash desk. */
export function usePaymentRequests({ status, date, enabled = true }: RequestsOptions) {
  const today = useToday();
  const day = date === 'today' ? today : date;
  return useQuery({ ...paymentRequestsQuery({ status, date: day }), ...REREAD_EVERY, enabled });
}
