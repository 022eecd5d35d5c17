/*
 * Draws the controls for filters and a layout that the caller owns. Each control reports just its
 * own change through onFilter or onLayout, and the new value comes back as a prop. The bar itself
 * remembers only whether the second row is unfolded. From the filters it derives a list of active
 * narrowings, which feeds the count on the toggle, the summary shown while folded, and the button
 * that removes them.
 */
import { useId, useRef, useState, type Ref } from 'react';
import { FilterChips } from '../../ui/FilterChips';
import { NO_FILTERS, tablesOf, type OrderFilters } from './orderLists';
import type { Order } from './ordersModel';
import { ORDER_STATUS_FILTERS, ORDER_STATUS_LABELS, type OrderStatusFilter } from './orderStatus';

export const statusFilterLabel = (status: OrderStatusFilter) =>
  status === 'ALL' ? 'Tutti' : ORDER_STATUS_LABELS[status];

/** Only open orders are worth counting. */
const isOpenStatus = (status: OrderStatusFilter) => status !== 'ALL' && status !== 'TABLE_CLEARED';

export type ListLayout = 'byTable' | 'table';

/**
 * The check against ListLayout makes a layout without a label a type error. The order of the keys
 * is the order of the buttons.
 */
const LAYOUTS = { byTable: '🗂 Per tavolo', table: '📋 Tabella' } satisfies Record<ListLayout, string>;

interface OrderFilterBarProps {
  /** All orders, regardless of the filters. */
  orders: readonly Order[];
  /**
   * Asked only for the statuses that isOpenStatus accepts; the other chips show no number.
   */
  countOf: (status: OrderStatusFilter) => number;
  filters: OrderFilters;
  /**
   * Gets only the filters that change, so the caller has to merge them into the current ones.
   */
  onFilter: (changes: Partial<OrderFilters>) => void;
  layout: ListLayout;
  onLayout: (layout: ListLayout) => void;
  /**
   * Points to the row with the status chips, not to the whole bar.
   */
  ref: Ref<HTMLDivElement>;
}

/** Filters for the order list, and its layout. Staff use the status filter all evening; the others are collapsed. */
export function OrderFilterBar(props: OrderFilterBarProps) {
  const { orders, countOf, filters, onFilter, layout, onLayout, ref } = props;
  // A tableNumber of null means all tables. The select shows that as an empty value, which turns
  // into 0 and then back into null on change.
  const { onlyToday, onlyFromEvent, tableNumber } = filters;
  // Inactive filters leave false or null-free gaps that the filter drops. Today with table 4 gives
  // two entries: the toggle shows 2 and the summary reads "Solo oggi · Tavolo 4". The status is
  // left out, as its chips are always in view.
  const narrowings = [
    onlyToday && 'Solo oggi',
    onlyFromEvent && 'Solo da evento',
    tableNumber !== null && `Tavolo ${tableNumber}`,
  ].filter(Boolean);
  const isNarrowed = narrowings.length > 0;
  // Starts open if a filter is already set. After that only the toggle changes it, so setting or
  // removing filters doesn't fold the row.
  const [unfolded, setUnfolded] = useState(isNarrowed);
  const moreId = useId();
  const more = useRef<HTMLButtonElement>(null);

  // Keep the selected table in the list, even after its last order is gone.
  const tables = tablesOf(orders);
  // Without this, the select would hold a value that none of its options has. The added table
  // comes last in the list.
  if (tableNumber !== null && !tables.includes(tableNumber)) tables.push(tableNumber);

  // Used in two places, the summary while folded and the second row while unfolded, but never in
  // both at once.
  const removeButton = isNarrowed && (
    <button
      type="button"
      className="button button--quiet"
      onClick={() => {
        // The status comes after the defaults, so it survives the reset.
        onFilter({ ...NO_FILTERS, status: filters.status });
        // The pressed button disappears once no narrowing is left, and keyboard focus would be
        // lost with it. The toggle is always there to take it.
        more.current?.focus();
      }}
    >
      ✕ Rimuovi filtri
    </button>
  );

  return (
    <>
      <div ref={ref} className="filters">
        <FilterChips
          label="Stato degli ordini"
          options={ORDER_STATUS_FILTERS.map((status) => ({
            id: status,
            label: statusFilterLabel(status),
            count: isOpenStatus(status) ? countOf(status) : undefined,
          }))}
          value={filters.status}
          onChange={(status) => onFilter({ status })}
        />
        <button
          ref={more}
          type="button"
          className={`chip filters__more${isNarrowed ? ' chip--on' : ''}`}
          aria-expanded={unfolded}
          aria-controls={moreId}
          onClick={() => setUnfolded(!unfolded)}
        >
          Vista e filtri {isNarrowed && <b className="num">{narrowings.length}</b>}
        </button>
      </div>
      {isNarrowed && !unfolded && (
        <div className="filters">
          <b className="xs">{narrowings.join(' · ')}</b>
          {removeButton}
        </div>
      )}
      <div id={moreId} className="filters" hidden={!unfolded}>
        <div className="switch" role="group" aria-label="Vista della lista ordini">
          {(Object.keys(LAYOUTS) as ListLayout[]).map((choice) => (
            <button
              key={choice}
              type="button"
              aria-pressed={choice === layout}
              onClick={() => onLayout(choice)}
            >
              {LAYOUTS[choice]}
            </button>
          ))}
        </div>
        <button
          type="button"
          className="chip"
          aria-pressed={onlyToday}
          onClick={() => onFilter({ onlyToday: !onlyToday })}
        >
          📅 Solo oggi
        </button>
        <button
          type="button"
          className="chip"
          aria-pressed={onlyFromEvent}
          onClick={() => onFilter({ onlyFromEvent: !onlyFromEvent })}
        >
          📌 Solo da evento
        </button>
        <select
          className={`chip${tableNumber === null ? '' : ' chip--on'}`}
          aria-label="Tavolo"
          value={tableNumber ?? ''}
          onChange={({ target }) => onFilter({ tableNumber: Number(target.value) || null })}
        >
          <option value="">🪑 Tutti i tavoli</option>
          {tables.map((table) => (
            <option key={table} value={table}>
              Tavolo {table}
            </option>
          ))}
        </select>
        {unfolded && removeButton}
      </div>
    </>
  );
}
