/*
 * Shows the open orders as one collapsible panel per table, with their sum and buttons to collapse
 * or expand all tables above, and the cleared tables in a panel of their own below. Which tables
 * are collapsed is a set of table numbers that the caller owns. Each panel gets its state from
 * that set and reports a click through `collapse`, which replaces the set and so renders the board
 * again.
 */
import { useCallback, type Dispatch, type ReactNode, type SetStateAction } from 'react';
import { pluralize } from '../../core/text/values';
import type { TableOrders } from '../kitchen/kitchenModel';
import { OrderCardList } from './OrderCard';
import type { Order } from './ordersModel';
import { OrdersPanel } from './OrdersPanel';
import { OrdersSum } from './OrdersSum';
import { ordersShortList } from './orderTexts';
import { TableOrdersPanel } from './TableOrdersPanel';

/** The numbers of the collapsed tables. Null stands for the orders without a table. */
export type FoldedTables = ReadonlySet<number | null>;

export interface TableBoardProps {
  /** Held by the page, so that tables stay collapsed after a look at another tab. */
  folding: readonly [FoldedTables, Dispatch<SetStateAction<FoldedTables>>];
  /** Includes takeaway orders, although they have a tab of their own. */
  open: readonly Order[];
  /**
   * One entry per panel. If it is empty, the buttons and the help text go and `empty` is shown.
   */
  tables: TableOrders[];
  /**
   * Shown even if no table is open, and not part of the sum at the top, which covers `open` alone.
   */
  cleared: readonly Order[];
  /**
   * Called once per table while rendering. Any result other than undefined keeps that table's
   * panel open.
   */
  finishedAt: (tableNumber: number | null) => string | undefined;
  ayceAlertThreshold?: number | null;
  /** Shown instead of the tables if none has orders. */
  empty: ReactNode;
}

export function TableBoard(props: TableBoardProps) {
  const { open, tables, cleared, finishedAt, ayceAlertThreshold, empty } = props;
  const [collapsed, setCollapsed] = props.folding;

  // `useCallback` keeps the same function between renders. A new one each time would fail the
  // comparison in `TableOrdersPanel`, and all the panels would render again on each update.
  const collapse = useCallback(
    (tableNumber: number | null, close: boolean) =>
      setCollapsed((before) => {
        // Removing the number first makes both directions simple: from 3 and 5, opening 3 leaves
        // 5, and closing 5 gives 3 and 5 again. The result must be a new set, because React
        // ignores an update that returns the same object.
        const others = [...before].filter((table) => table !== tableNumber);
        return new Set(close ? [...others, tableNumber] : others);
      }),
    [setCollapsed],
  );

  // Collapsing all stores the numbers of the tables present at that moment, so a table that joins
  // later under another number starts expanded. A table whose guests have finished is stored as
  // well, but its panel stays open.
  return (
    <>
      <div className="table-board__head">
        <div className="table-board__about">
          <OrdersSum orders={open} />
        </div>
        {tables.length > 0 && (
          <div className="filters">
            <span className="xs">{pluralize(tables.length, 'tavolo aperto', 'tavoli aperti')}</span>
            <button
              type="button"
              className="button button--plain"
              onClick={() => setCollapsed(new Set(tables.map(({ tableNumber }) => tableNumber)))}
            >
              Comprimi tutti
            </button>
            <button type="button" className="button button--plain" onClick={() => setCollapsed(new Set())}>
              Espandi tutti
            </button>
          </div>
        )}
      </div>
      <div className="table-board">
        {tables.map((table) => (
          <TableOrdersPanel
            key={table.tableNumber}
            {...table}
            finishedAt={finishedAt(table.tableNumber)}
            collapsed={collapsed.has(table.tableNumber)}
            onCollapse={collapse}
            ayceAlertThreshold={ayceAlertThreshold}
          />
        ))}
      </div>
      {tables.length === 0 ? (
        empty
      ) : (
        <p className="help">
          Gli ordini sono raggruppati per stato. Apri un riquadro per gestire avanzamento, stampa ed
          eliminazione.
        </p>
      )}
      {cleared.length > 0 && (
        <OrdersPanel
          variant="created"
          compact
          title="Tavoli liberati"
          subtitle={ordersShortList(cleared)}
          count={cleared.length}
          countAriaLabel={`${cleared.length} ordini con tavolo libero`}
        >
          <OrderCardList orders={cleared} ayceAlertThreshold={ayceAlertThreshold} />
        </OrdersPanel>
      )}
    </>
  );
}
