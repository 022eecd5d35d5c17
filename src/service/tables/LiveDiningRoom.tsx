/*
 * Shows the active tables in two groups, those in service and those that are free. The orders of
 * the board give the seated parties, which together with the service status of each table decide
 * its group. Tables in service also get their most pressing order and the current time, so their
 * tiles can show waiting times. The shared clock draws the view again as time passes, even when no
 * data changes.
 */
import { erroreDiRete } from '../../core/text/loadFailure';
import { pluralize } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { LiveTableTile } from './LiveTableTile';
import { useServiceClock } from '../orders/serviceClock';
import { useSeatedParties, type SeatedParties } from './seatedParties';
import { openOrdersByTable } from './tableTiles';
import { byTableNumber, type DiningTable } from './tablesModel';
import type { OrderBoard } from '../orders/useOrderBoard';
import { orderToWatch } from '../orders/waitingTimes';

interface LiveDiningRoomProps {
  tables: readonly DiningTable[];
  board: OrderBoard;
}

export function LiveDiningRoom({ tables, board }: LiveDiningRoomProps) {
  // The parties depend on the time as well as on the orders, so they are worked out again with
  // each tick of the clock.
  const parties = useSeatedParties(board.orders, useServiceClock());
  // Tables that are switched off appear in neither group. toSorted returns a new array, and the
  // one from the props keeps its order.
  const active = tables.filter((table) => table.active).toSorted(byTableNumber);
  // One sign is enough: a service status, or a party known from the orders. A table without a
  // status but with a seated party is therefore in service.
  const isBusy = ({ currentServiceStatus, tableNumber }: DiningTable) =>
    currentServiceStatus !== null || parties.has(tableNumber);
  const busy = active.filter(isBusy);
  // Uses the exact opposite of the same test, so each active table is in one group and none is in
  // both.
  const free = active.filter((table) => !isBusy(table));
  const inService = pluralize(busy.length, 'tavolo in servizio', 'tavoli in servizio');

  // A failed read of the orders adds a message with a retry button but hides no tables. Their
  // grouping then rests on the service status and on whatever orders the board still has.
  return (
    <AdminCollapsiblePanel
      defaultOpen
      title="Vista operativa"
      subtitle={busy.length > 0 ? inService : 'Tutti i tavoli liberi'}
      count={busy.length}
      countAriaLabel={`${busy.length} tavoli in servizio`}
    >
      {tables.length === 0 && <p>Nessun tavolo configurato.</p>}
      {/* The tables are shown even without the orders, which only add times and dishes. */}
      {board.read.isError && (
        <LoadFailure
          message={erroreDiRete(board.read.error, 'gli ordini')}
          onRetry={() => void board.read.refetch()}
        />
      )}
      {busy.length > 0 && (
        <TablesInService
          tables={busy}
          parties={parties}
          orders={board.orders}
          finishedAt={board.finishedAt}
        />
      )}
      {free.length > 0 && (
        <section className="live-tables" aria-labelledby="tavoli-liberi">
          <h2 id="tavoli-liberi">Liberi ({free.length})</h2>
          <ul className="live-tables__grid live-tables__grid--free">
            {free.map((table) => (
              <LiveTableTile key={table.id} table={table} />
            ))}
          </ul>
        </section>
      )}
    </AdminCollapsiblePanel>
  );
}

interface TablesInServiceProps extends Pick<OrderBoard, 'orders' | 'finishedAt'> {
  tables: readonly DiningTable[];
  parties: SeatedParties;
}

/**
 * Groups the orders by table once and then looks up each tile's share, instead of searching all
 * orders for every table.
 */
function TablesInService({ tables, parties, orders, finishedAt }: TablesInServiceProps) {
  const now = useServiceClock();
  const ordersAt = openOrdersByTable(orders);
  // A table can be in service without open orders. It then gets an empty list, and orderToWatch
  // returns undefined. With one order READY for 6 minutes and another PENDING for 1, the tile gets
  // the READY one, because only that is past its limit. The party size can be missing too, if only
  // the status marks the table as busy.
  return (
    <section className="live-tables" aria-label="Tavoli in servizio">
      <p className="soft small">Aggiornamento in tempo reale via SSE. ⚠ = attesa oltre soglia.</p>
      <ul className="live-tables__grid">
        {tables.map((table) => (
          <LiveTableTile
            key={table.id}
            table={table}
            partySize={parties.get(table.tableNumber)}
            order={orderToWatch(ordersAt.get(table.tableNumber) ?? [], now)}
            isFinished={finishedAt(table.tableNumber) !== undefined}
            now={now}
          />
        ))}
      </ul>
    </section>
  );
}
