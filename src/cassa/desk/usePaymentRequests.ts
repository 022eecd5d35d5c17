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
  /** "today" moves on at midnight. Undefined for all days. */
  date?: string;
  enabled?: boolean;
}

/** After this time, `byDay` no longer counts any request from before midnight as today's. */
const NIGHT_ENDS_AT = '06:00';
const isNight = (now: number) => formatTimeIt(new Date(now).toISOString()) < NIGHT_ENDS_AT;

interface ListToRead extends PaymentRequestFilter {
  /** Keeps only requests from before this day, because the other lists contain the later ones. */
  before?: string;
}

/**
 * Returns the lists to read for one day. The server lists requests by the day on which they were made. At night, guests
 * who asked the evening before may pay only now, so that day is read, too. Today also includes all older open requests.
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

/** Keeps the payment requests up to date, for the cash desk on the web and on the phone. */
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
