import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { formatTimeIt } from '../../core/text/dates';
import { addDays } from '../../core/text/period';
import { useByServiceClock } from '../../service/orders/serviceClock';
import { useToday } from '../../ui/reading/useToday';
import { paymentRequestsQuery, type PaymentRequestFilter } from '../cassaApi';
import { dayAsked, type PaymentRequest } from '../cassaModel';
import { useDepositGuests } from './useDepositGuests';

const REREAD_EVERY = { refetchInterval: 15_000, refetchIntervalInBackground: true };

interface RequestsOptions extends Pick<PaymentRequestFilter, 'status'> {
  /** "today" goes on over midnight; without a day all of them are read. */
  date?: string;
  enabled?: boolean;
}

/** By then `byDay` counts nobody to the evening before any more. */
const NIGHT_ENDS_AT = '06:00';
const isNight = (now: number) => formatTimeIt(new Date(now).toISOString()) < NIGHT_ENDS_AT;

interface ListToRead extends PaymentRequestFilter {
  /** The other lists hold what was asked for from this day on. */
  before?: string;
}

/**
 * The server lists requests by the day on which they were asked for. At night, who asked on the evening before may pay
 * now. Whatever older request is still open comes with today's.
 */
export function listsToRead(
  { status, date }: PaymentRequestFilter,
  today: string,
  isNight: boolean,
): ListToRead[] {
  if (date !== today) return [{ status, date }];
  const days = isNight ? [today, addDays(today, -1)] : [today];
  const lists: ListToRead[] = days.map((day) => ({ status, date: day }));
  return status === 'PAID' ? lists : [...lists, { status: 'PENDING', before: days.at(-1) }];
}

function joinLists(reads: UseQueryResult<PaymentRequest[]>[]) {
  const [first] = reads;
  return {
    data: first?.data && reads.flatMap(({ data }) => data ?? []),
    error: reads.find(({ error }) => error)?.error ?? null,
    isFetchedAfterMount: first?.isFetchedAfterMount ?? false,
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

/** The requests for the bill, kept current for both faces of the cash desk. */
export function usePaymentRequests({ status, date, enabled = true }: RequestsOptions) {
  const today = useToday();
  const filter = { status, date: date === 'today' ? today : date };
  const lists = listsToRead(filter, today, useByServiceClock(isNight));
  const read = useQueries({
    queries: lists.map(({ before, ...list }) => ({
      ...paymentRequestsQuery(list),
      ...(before
        ? { select: (open: PaymentRequest[]) => open.filter((one) => dayAsked(one) < before) }
        : REREAD_EVERY),
      enabled,
    })),
    combine: joinLists,
  });
  return { ...read, data: useDepositGuests(read.data) };
}
