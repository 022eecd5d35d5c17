import { useMemo, useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import type { KdsStation } from '../../menu/categories/kitchenStations';
import { ORDER_CHIMES, playOrderChime } from '../../service/orders/orderChimes';
import { useServiceClock } from '../../service/orders/serviceClock';
import { useOrderBoard } from '../../service/orders/useOrderBoard';
import { useOutbox } from '../outbox/outbox';
import { kitchenTickets, readKitchenStation, storeKitchenStation } from './kitchenTickets';
import { withQueuedSteps } from './orderOutbox';
import { useOrderBell } from './useOrderBell';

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

  return {
    read,
    tickets,
    /** The orders that came in while somebody stood here. */
    heard,
    station,
    chooseStation: (chosen: KdsStation | undefined) => {
      storeKitchenStation(chosen);
      setStation(chosen);
    },
  };
}
