import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { addDays } from '../../core/text/period';
import { useToday } from '../../ui/reading/useToday';
import { paymentRequestsQuery, type PaymentRequestFilter } from '../cassaApi';
import type { PaymentRequest } from '../cassaModel';
import { useDepositGuests } from './useDepositGuests';

const REREAD_EVERY = { refetchInterval: 15_000, refetchIntervalInBackground: true };

interface RequestsOptions extends Pick<PaymentRequestFilter, 'status'> {
  /** "today" goes on over midnight; without a day all of them are read. */
  date?: string;
  enabled?: boolean;
}

/** The server lists requests by the day on which they were asked for. The first list is the one that goes on changing. */
export function listsToRead({ status, date }: PaymentRequestFilter, today: string): PaymentRequestFilter[] {
  // What is open is owed today, however long ago it was asked for.
  const open = { status: 'PENDING' } as const;
  if (status === 'PENDING') return [date === today ? open : { status, date }];
  if (!date) return [{ status }];
  // What was asked for at 23:50 may have been collected after midnight.
  const lists = [
    { status, date },
    { status, date: addDays(date, -1) },
  ];
  return status === undefined && date === today ? [...lists, open] : lists;
}

function joinLists(reads: UseQueryResult<PaymentRequest[]>[]) {
  const [first] = reads;
  const known = new Set<number>();
  const isNew = ({ id }: PaymentRequest) => !known.has(id) && known.add(id);
  return {
    data: first?.data && reads.flatMap(({ data }) => data ?? []).filter(isNew),
    error: reads.find(({ error }) => error)?.error ?? null,
    isFetchedAfterMount: first?.isFetchedAfterMount ?? false,
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

/** The requests for the bill, kept current for both faces of the cash desk. */
export function usePaymentRequests({ status, date, enabled = true }: RequestsOptions) {
  const today = useToday();
  const lists = listsToRead({ status, date: date === 'today' ? today : date }, today);
  const read = useQueries({
    queries: lists.map((list, index) => ({
      ...paymentRequestsQuery(list),
      ...(index === 0 && REREAD_EVERY),
      enabled,
    })),
    combine: joinLists,
  });
  return { ...read, data: useDepositGuests(read.data) };
}
