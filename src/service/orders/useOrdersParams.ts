/*
 * Reads the view and the filters of the page from the query string and writes them back to it,
 * with no state of its own. Unknown values fall back to defaults when read, and defaults are left
 * out when written, so a bare URL means the unfiltered list. Each change goes through one
 * function, which rebuilds the query from a view and a full set of filters.
 */
import { useSearchParams } from 'react-router';
import { NO_FILTERS, type OrderFilters } from './orderLists';
import { ORDER_STATUS_FILTERS } from './orderStatus';

export const ORDERS_PAGE_VIEWS = {
  list: 'Lista ordini',
  courses: 'Portate per tavolo',
  kiosk: 'Kiosk',
  takeaway: 'Ritiro asporto',
  history: 'Storico di oggi',
} as const;
export type OrdersPageView = keyof typeof ORDERS_PAGE_VIEWS;

export const VIEW_IDS = Object.keys(ORDERS_PAGE_VIEWS) as OrdersPageView[];

/** Keeps the view and filters of the orders page in the URL, so that they survive a reload. */
export function useOrdersParams() {
  const [searchParams, setSearchParams] = useSearchParams();

  const view = VIEW_IDS.find((id) => id === searchParams.get('view')) ?? 'list';
  // A missing table gives Number(null), which is 0, and "abc" gives NaN. Both end as null, which
  // means no table filter.
  const filters: OrderFilters = {
    status: ORDER_STATUS_FILTERS.find((status) => status === searchParams.get('status')) ?? 'ALL',
    onlyToday: searchParams.has('today'),
    onlyFromEvent: searchParams.has('event'),
    tableNumber: Number(searchParams.get('table')) || null,
  };

  function go(next: OrdersPageView, { status, onlyToday, onlyFromEvent, tableNumber }: OrderFilters): void {
    // False marks a default that stays out of the URL. The kiosk view with status PENDING and
    // table 7 becomes view=kiosk&status=PENDING&table=7.
    const said = {
      view: next !== 'list' && next,
      status: status !== 'ALL' && status,
      today: onlyToday && '1',
      event: onlyFromEvent && '1',
      table: tableNumber !== null && String(tableNumber),
    };
    const kept = Object.entries(said).filter((entry): entry is [string, string] => entry[1] !== false);
    // Replaces the current history entry, so Back doesn't step through earlier filters.
    setSearchParams(kept, { replace: true });
  }

  return {
    view,
    filters,
    show: (next: OrdersPageView) => go(next, filters),
    filter: (changes: Partial<OrderFilters>) => go(view, { ...filters, ...changes }),
    showPending: () => go('list', { ...NO_FILTERS, status: 'PENDING' }),
  };
}
