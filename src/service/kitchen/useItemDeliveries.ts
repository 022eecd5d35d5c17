/*
 * Keeps the quantities edited on one card apart from the recorded ones until they are saved. The
 * card shows the recorded values with the edits on top. A save sends every line that has an ID,
 * and afterwards the saved edits are dropped, so that those lines follow the record again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import { deliveredQuantitiesById } from './kitchenModel';
import { withDeliveries } from '../orders/liveOrders';
import { changeOrders, ordersQuery, readOrder, saveItemDeliveries } from '../orders/ordersApi';
import type { Order, OrderItem } from '../orders/ordersModel';

type Quantities = Readonly<Partial<Record<number, number>>>;

/** Edits how many units of each line were served. Lines that weren't changed here follow what colleagues record. */
export function useItemDeliveries(order: Order) {
  const client = useQueryClient();
  // Holds only lines that were changed here. A missing line follows the record, whereas 0 is an
  // edit that says nothing was served.
  const [touched, setTouched] = useState<Quantities>({});
  const lines = order.items.filter((item): item is OrderItem & { id: number } => item.id !== undefined);

  const saving = useAction(
    async (sent: Quantities) => {
      // The server expects all lines, and no event tells what other stations have recorded, so read the order first.
      const now = await readOrder(order).catch(() => undefined);
      // If the read failed, this is empty and unedited lines fall back to the order as the card
      // knows it.
      const recorded: Quantities = deliveredQuantitiesById(now?.items ?? []);
      // An edit wins over the fresh read, and that over the card's own data: with 2, 1 and 0 the
      // line sends 2, and without the edit 1.
      const items = lines.map(({ id, deliveredQuantity = 0 }) => ({
        orderItemId: id,
        deliveredQuantity: sent[id] ?? recorded[id] ?? deliveredQuantity,
      }));
      await saveItemDeliveries(order.id, items);
      changeOrders(client, withDeliveries(order.id, sent));
    },
    {
      failed: 'Salvataggio non riuscito.',
      refresh: [['orders']],
      inPlace: true,
      isDone: (_client, sent) => confirmedBy(ordersQuery, (orders) => isRecorded(orders, sent))(client),
      // Keeps what was typed while the request was running, because it isn't saved yet.
      onDone: (_result, sent) => setTouched((now) => withoutUnchanged<Quantities>(now, sent)),
    },
  );

  function isRecorded(orders: readonly Order[], sent: Quantities): boolean {
    const now = orders.find(({ id }) => id === order.id);
    const delivered = deliveredQuantitiesById(now?.items ?? []);
    // Object.entries gives the IDs as strings, hence the conversion. If the order is gone, no sent
    // quantity matches.
    return Object.entries(sent).every(([id, quantity]) => delivered[Number(id)] === quantity);
  }

  return {
    delivered: { ...deliveredQuantitiesById(lines), ...touched },
    problem: saving.error,
    busy: saving.busy,
    set: ({ id, quantity }: OrderItem, value: number) => {
      // With 3 ordered units, 5 becomes 3, 1.7 becomes 1, and both -2 and NaN become 0.
      const possible = Math.min(Math.max(Math.trunc(value) || 0, 0), quantity);
      if (id !== undefined) setTouched((now) => ({ ...now, [id]: possible }));
    },
    setAll: () => setTouched(Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]))),
    // Without any line ID there is nothing to send, so it reports the error and returns false.
    async save() {
      if (lines.length > 0) return saving.run(touched);
      saving.fail('Righe ordine senza identificativo: ricarica la pagina.');
      return false;
    },
  };
}
