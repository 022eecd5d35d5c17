/*
 * Shows the orders that pass the filters below a filter bar, as a board of tables, as rows in a
 * table or as one collapsible panel of cards. On each render, `listOrders` splits the orders into
 * the groups that these displays and the empty notes need. The filters belong to the caller and
 * change through `onFilter`, while the layout is kept here and saved for the next visit. The board
 * needs the unfiltered status, so picking a status switches to the cards even if the layout stays
 * the same.
 */
import { useEffect, useRef, useState } from 'react';
import { readChoice, saveChoice } from '../../core/theme/deviceChoice';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { KioskElsewhere } from '../kiosk/KioskElsewhere';
import { isOver } from '../kitchen/kitchenModel';
import { OrderCardList } from './OrderCard';
import { OrderFilterBar, statusFilterLabel, type ListLayout } from './OrderFilterBar';
import { listOrders, type OrderFilters } from './orderLists';
import type { Order } from './ordersModel';
import { OrdersPanel } from './OrdersPanel';
import { OrdersSum } from './OrdersSum';
import { OrdersTable } from './OrdersTable';
import { ordersShortList } from './orderTexts';
import { TableBoard, type TableBoardProps } from './TableBoard';

interface OrderListViewProps extends Pick<TableBoardProps, 'folding'> {
  orders: readonly Order[];
  /**
   * Gives the time at which a table's guests said they had finished, or undefined if they haven't.
   */
  finishedAt: (tableNumber: number | null) => string | undefined;
  filters: OrderFilters;
  /**
   * Takes just the filters that change, not the whole set.
   */
  onFilter: (changes: Partial<OrderFilters>) => void;
  /** How often staff asked for the pending orders. Each time, the list scrolls into view. */
  asked: number;
}

const LAYOUT_KEY = 'ordersListView';

export function OrderListView(props: OrderListViewProps) {
  const { orders, finishedAt, filters, onFilter, asked, folding } = props;
  // The initialiser function makes React read the saved choice once per mount instead of on each
  // render. 'byTable' is the fallback when `readChoice` returns null or undefined, so it isn't
  // among the choices passed.
  const [layout, setLayout] = useState<ListLayout>(() => readChoice(LAYOUT_KEY, ['table']) ?? 'byTable');
  const ayceAlertThreshold = useRestaurantMe().data?.ayceAlertThreshold;
  const { listed, countOf, tables, cleared, kiosk, takeaway } = listOrders(orders, filters);

  const bar = useRef<HTMLDivElement>(null);
  // A counter works where a flag would not: going from 1 to 2 runs the effect again. It also runs
  // on mount, so a request made from another tab scrolls as soon as the list appears, while the
  // initial 0 leaves the page where it is.
  useEffect(() => {
    if (asked > 0) bar.current?.scrollIntoView({ behavior: 'smooth', block: 'start' });
  }, [asked]);

  // With no listed orders this is false, so `list` shows its note about the filters instead of an
  // empty board.
  const isBoard = listed.length > 0 && layout === 'byTable' && filters.status === 'ALL';

  // Serves both empty cases. The takeaway hint appears just for the board, where orders can be
  // listed although no table has one.
  const nothingAtTables = (title: string) => (
    <EmptyNote>
      <p className="blank__title">{title}</p>
      {isBoard && takeaway.length > 0 && <p>Quelli da asporto stanno nella scheda «Ritiro asporto».</p>}
      <KioskElsewhere orders={kiosk} />
    </EmptyNote>
  );

  // The check for an empty list comes first, so the table and the cards get at least one order.
  function list() {
    if (listed.length === 0) return nothingAtTables('Nessun ordine con i filtri attuali.');
    if (layout === 'table') {
      return (
        <>
          <p className="help">
            Tutti gli ordini in ordine cronologico, una riga per ordine. Click su «Orario» per invertire.
          </p>
          <OrdersTable orders={listed} />
        </>
      );
    }
    // `OrdersPanel` reads `defaultOpen` only when it mounts, so the key forces a new mount. When
    // `asked` goes from 1 to 2, the panel opens again even if staff had collapsed it in between.
    return (
      <OrdersPanel
        key={`${filters.status} ${asked}`}
        variant="categories"
        title={statusFilterLabel(filters.status)}
        subtitle={ordersShortList(listed)}
        count={listed.length}
        countAriaLabel={`${listed.length} ordini filtrati`}
        defaultOpen={asked > 0}
      >
        <OrderCardList orders={listed} ayceAlertThreshold={ayceAlertThreshold} />
      </OrdersPanel>
    );
  }

  return (
    <>
      <OrderFilterBar
        ref={bar}
        orders={orders}
        countOf={countOf}
        filters={filters}
        onFilter={onFilter}
        layout={layout}
        onLayout={(choice) => {
          // The state switches the display now, and the saved value is for the next mount. Both
          // are needed, because the saved value isn't read again while this component stays
          // mounted.
          setLayout(choice);
          saveChoice(LAYOUT_KEY, choice);
        }}
      />
      {isBoard ? (
        <TableBoard
          open={listed.filter((order) => !isOver(order))}
          empty={nothingAtTables('Nessun ordine ai tavoli.')}
          tables={tables}
          cleared={cleared}
          finishedAt={finishedAt}
          folding={folding}
          ayceAlertThreshold={ayceAlertThreshold}
        />
      ) : (
        <>
          <OrdersSum orders={listed} />
          {list()}
        </>
      )}
    </>
  );
}
