/*
 * Reads the desk's tab, status filter and day from the URL on each render and writes them back
 * through `go`, so the hook holds no copy of its own.
 */
import { useSearchParams } from 'react-router';
import { useToday } from '../../ui/reading/useToday';
import type { PaymentRequestFilter } from '../cassaApi';

export const CASSA_TABS = ['payments', 'report', 'receipts'] as const;
export type CassaTab = (typeof CASSA_TABS)[number];

export const REQUEST_FILTERS = { PENDING: 'In attesa', PAID: 'Pagati oggi', ALL: 'Tutti' } as const;
export type RequestFilter = keyof typeof REQUEST_FILTERS;

interface Place {
  tab: CassaTab;
  filter: RequestFilter;
  /** An ISO date. Empty for all days. */
  date: string;
}

const isFilter = (value: string | null): value is RequestFilter => value !== null && value in REQUEST_FILTERS;

/** Keeps the tab and the filters in the URL. Leaves out today's date, so that the page moves on at midnight. */
export function useCassaParams() {
  const [searchParams, setSearchParams] = useSearchParams();
  const today = useToday();
  const status = searchParams.get('status');
  const place: Place = {
    tab: CASSA_TABS.find((tab) => tab === searchParams.get('tab')) ?? 'payments',
    filter: isFilter(status) ? status : 'PENDING',
    date: searchParams.get('date') ?? today,
  };

  // Merges the changes over the current place and replaces the whole query string without adding a
  // history entry. An empty date differs from today, so it is written as `date=`, and `??` then
  // keeps it on reading, since it replaces null but not ''.
  function go(changes: Partial<Place>): void {
    const { tab, filter, date } = { ...place, ...changes };
    setSearchParams(
      {
        ...(tab !== 'payments' && { tab }),
        ...(filter !== 'PENDING' && { status: filter }),
        ...(date !== today && { date }),
      },
      { replace: true },
    );
  }

  // `ALL` is sent as no status.
  const asked: PaymentRequestFilter = {
    status: place.filter === 'ALL' ? undefined : place.filter,
    date: place.date,
  };
  return { ...place, isToday: place.date === today, asked, go };
}
