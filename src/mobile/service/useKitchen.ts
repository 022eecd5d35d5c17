import { useMemo, useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import type { KdsStation } from '../../menu/categories/kitchenStations';
import { isLongServed } from '../../service/kitchen/kitchenModel';
import { ORDER_CHIMES, playOrderChime } from '../../service/orders/orderChimes';
import { useServiceClock } from '../../service/orders/serviceClock';
import { useOrderBoard } from '../../service/orders/useOrderBoard';
import { useOutbox } from '../outbox/outbox';
import {
  kitchenTickets,
  readKitchenStation,
  storeKitchenStation,
  ticketsOfNoStation,
} from './kitchenTickets';
import { queuedStepOf, withQueuedSteps } from './orderOutbox';
import { useOrderBell } from './useOrderBell';

/** Served tickets are only collapsed if there are at least this many. */
const WORTH_FOLDING = 3;

/** Returns the tickets at this phone's station, and rings for new orders. */
export function useKitchen() {
  const [station, setStation] = useState(readKitchenStation);
  const { pending } = useOutbox();
  const now = useServiceClock();
  const { heard, onNewOrder } = useOrderBell(() => {
    playOrderChime(ORDER_CHIMES.kitchen);
    hapticFeedback('warning');
  });
  const { read, orders } = useOrderBoard({ onNewOrder });

  const tickets = useMemo(
    () => kitchenTickets(withQueuedSteps(orders, pending), station, now),
    [orders, pending, station, now],
  );

  // They are the oldest, and stay until their table is freed: on a busy night, they alone would fill the screen.
  const longServed = tickets.filter(
    ({ order }) => isLongServed(order, now) && !queuedStepOf(pending, order.id),
  );

  return {
    read,
    tickets,
    /** The tickets that were served a while ago, to be collapsed. */
    folded: longServed.length < WORTH_FOLDING ? [] : longServed,
    /** The orders that came in while this screen was open. */
    heard,
    station,
    ofNoStation: station ? ticketsOfNoStation(withQueuedSteps(orders, pending), station, now).length : 0,
    chooseStation: (chosen: KdsStation | undefined) => {
      storeKitchenStation(chosen);
      setStation(chosen);
    },
  };
}
