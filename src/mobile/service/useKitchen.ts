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

/** Fewer served tickets than this leave the work in view as they are. */
const WORTH_FOLDING = 3;

/** The tickets at this phone's station. */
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

  // They are the oldest and stay until their table is freed: on a busy night they alone would fill the screen.
  const longServed = tickets.filter(
    ({ order }) => isLongServed(order, now) && !queuedStepOf(pending, order.id),
  );

  return {
    read,
    tickets,
    /** Those of them that were served a while ago. */
    folded: longServed.length < WORTH_FOLDING ? [] : longServed,
    /** The orders that came in while somebody stood here. */
    heard,
    station,
    ofNoStation: station ? ticketsOfNoStation(withQueuedSteps(orders, pending), station, now).length : 0,
    chooseStation: (chosen: KdsStation | undefined) => {
      storeKitchenStation(chosen);
      setStation(chosen);
    },
  };
}
