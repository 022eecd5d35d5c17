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

/**
 * How many units of each line were brought to the table. Only the lines that somebody touched are held here:
 * the others follow what colleagues record meanwhile.
 */
export function useItemDeliveries(order: Order) {
  const client = useQueryClient();
  const [touched, setTouched] = useState<Quantities>({});
  const lines = order.items.filter((item): item is OrderItem & { id: number } => item.id !== undefined);

  const saving = useAction(
    async (sent: Quantities) => {
      // All lines are sent, and no event tells what another station has recorded of its own.
      const now = await readOrder(order).catch(() => undefined);
      const recorded: Quantities = deliveredQuantitiesById(now?.items ?? []);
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
      // What was typed while the answer was on its way is still unsaved.
      onDone: (_result, sent) => setTouched((now) => withoutUnchanged<Quantities>(now, sent)),
    },
  );

  function isRecorded(orders: readonly Order[], sent: Quantities): boolean {
    const now = orders.find(({ id }) => id === order.id);
    const delivered = deliveredQuantitiesById(now?.items ?? []);
    return Object.entries(sent).every(([id, quantity]) => delivered[Number(id)] === quantity);
  }

  return {
    delivered: { ...deliveredQuantitiesById(lines), ...touched },
    problem: saving.error,
    busy: saving.busy,
    set: ({ id, quantity }: OrderItem, value: number) => {
      const possible = Math.min(Math.max(Math.trunc(value) || 0, 0), quantity);
      if (id !== undefined) setTouched((now) => ({ ...now, [id]: possible }));
    },
    setAll: () => setTouched(Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]))),
    async save() {
      if (lines.length > 0) return saving.run(touched);
      saving.fail('Righe ordine senza identificativo: ricarica la pagina.');
      return false;
    },
  };
}
