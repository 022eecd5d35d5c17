/*
 * Joins the orders, the tables, the seated parties and the clock into one list of tiles. The
 * orders are used twice: to work out the parties, and again when the tiles are built from them.
 * Both reads are returned next to the tiles, since the tiles alone don't show whether a read is
 * still under way or has failed.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { hapticTap } from '../../core/native/haptics';
import { ORDER_CHIMES, playOrderChime } from '../../service/orders/orderChimes';
import { useServiceClock } from '../../service/orders/serviceClock';
import { useSeatedParties } from '../../service/tables/seatedParties';
import { tablesQuery } from '../../service/tables/tablesApi';
import { buildTableTiles, type TableTileMetric } from '../../service/tables/tableTiles';
import { useOrderBoard } from '../../service/orders/useOrderBoard';
import { myTableNumbers, useMemberKey } from './myTables';
import { useOrderBell } from './useOrderBell';

/** Returns the tiles of the venue's tables, with the figure that the waiter wants to see. */
export function useTableTiles() {
  const [metric, setMetric] = useState<TableTileMetric>('coperti');
  const member = useMemberKey();
  const now = useServiceClock();
  const { onNewOrder } = useOrderBell(() => {
    playOrderChime(ORDER_CHIMES.discreet);
    hapticTap();
  });
  const { read: ordersRead, orders } = useOrderBoard({ onNewOrder });
  const tablesRead = useQuery(tablesQuery);
  const tables = tablesRead.data;

  const parties = useSeatedParties(orders, now);

  // `now` is a dependency, so the tiles are also rebuilt when the clock moves on and no order has
  // changed.
  const tiles = useMemo(() => {
    const mineTableNumbers = myTableNumbers(member);
    // Until the tables have arrived, an empty list takes their place, so no tiles can be taken as
    // proof of a venue without tables.
    return buildTableTiles(tables ?? [], orders, { metric, mineTableNumbers, parties, now });
  }, [tables, orders, metric, parties, now, member]);
  return { tiles, metric, setMetric, tablesRead, ordersRead };
}
