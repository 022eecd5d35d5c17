import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { useSessionState } from '../../ui/forms/useSessionState';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { updateDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';

/** The dishes of before the AI's first; none while it has made none. */
const NOT_BEGUN: readonly number[] | null = null;

/** The AI's dishes begin off sale. They wait here, also while somebody checks them in the price list. */
export function useDishesToSell() {
  const client = useQueryClient();
  const [old, setOld] = useSessionState('dishes-before-ai', NOT_BEGUN, () => false);
  const { data = [] } = useQuery({ ...dishesQuery, enabled: old !== null });
  const waiting = old ? data.filter(({ id, available }) => available === false && !old.includes(id)) : [];

  async function sell(dishes: Dish[]): Promise<void> {
    const ids = new Set(dishes.map(({ id }) => id));
    for (const dish of await fetchNow(client, dishesQuery))
      if (ids.has(dish.id) && dish.available === false) await updateDish(dish, { available: true });
  }
  const selling = useAction(sell, {
    failed: 'Non tutti i piatti sono in vendita. Riprova.',
    isDone: (queries, dishes) =>
      confirmedBy(dishesQuery, (now) =>
        dishes.every(({ id }) => now.find((dish) => dish.id === id)?.available !== false),
      )(queries),
    done: 'I piatti nuovi sono in vendita.',
    // One that is sold out tonight isn't new any more.
    onStored: (_answer, dishes) => setOld((now) => now && [...now, ...dishes.map(({ id }) => id)]),
    refresh: catalogueKeys,
    inPlace: true,
  });
  return {
    waiting,
    selling,
    noteOldDishes: (dishes: Dish[]) => setOld((now) => now ?? dishes.map(({ id }) => id)),
  };
}
