import { useCallback, useState, type ReactNode } from 'react';
import { counted } from '../../core/text/values';
import type { TableOrders } from '../kitchen/kitchenModel';
import { OrderCardList } from './OrderCard';
import type { Order } from './ordersModel';
import { OrdersPanel } from './OrdersPanel';
import { ordersShortList, tableTitle } from './orderTexts';
import { useServiceClock } from './serviceClock';
import { tablePanelId, TableOrdersPanel } from './TableOrdersPanel';
import { formatWaitTime, longestDelay } from './waitingTimes';

interface TableBoardProps {
  /** What the list adds up to: it shares a line with the board's tools. */
  sum: ReactNode;
  tables: TableOrders[];
  cleared: readonly Order[];
  finishedAt: (tableNumber: number | null) => string | undefined;
  ayceAlertThreshold?: number | null;
}

/** The open tables side by side, and below them those that have been freed. */
export function TableBoard({ sum, tables, cleared, finishedAt, ayceAlertThreshold }: TableBoardProps) {
  const [collapsed, setCollapsed] = useState<ReadonlySet<number | null>>(new Set());

  const collapse = useCallback(
    (tableNumber: number | null, close: boolean) =>
      setCollapsed((before) => {
        const others = [...before].filter((table) => table !== tableNumber);
        return new Set(close ? [...others, tableNumber] : others);
      }),
    [],
  );

  return (
    <>
      <div className="table-board__head">
        <div className="table-board__about">
          {sum}
          <LateTables tables={tables} />
        </div>
        {tables.length > 0 && (
          <div className="filters">
            <span className="xs">{counted(tables.length, 'tavolo aperto', 'tavoli aperti')}</span>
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
      <p className="help">
        Gli ordini sono raggruppati per stato. Apri un riquadro per gestire avanzamento, stampa ed
        eliminazione.
      </p>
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

/** Which tables wait for too long, also when they are far down the board. */
function LateTables({ tables }: { tables: TableOrders[] }) {
  const now = useServiceClock();
  const late = tables
    .map(({ tableNumber, orders }) => ({ tableNumber, delay: longestDelay(orders, now) }))
    .filter(({ delay }) => delay > 0)
    .toSorted((left, right) => right.delay - left.delay);
  if (late.length === 0) return null;

  return (
    <div className="late-tables" role="group" aria-label="Tavoli in ritardo">
      {late.map(({ tableNumber, delay }) => (
        <button
          key={tableNumber}
          type="button"
          className="late-tables__table num"
          onClick={() =>
            document.getElementById(tablePanelId(tableNumber))?.scrollIntoView({ block: 'center' })
          }
        >
          {tableTitle(tableNumber)} <b>{formatWaitTime(delay)}</b>
        </button>
      ))}
    </div>
  );
}
