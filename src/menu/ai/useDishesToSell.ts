import { queryOptions, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { updateDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';

/**
 * The dishes of before the AI's first; none while it has made none. Nobody reads them from the server, but the saved
 * cache keeps them: after a reload the new dishes would otherwise stay off sale, with no list that says so.
 */
const oldDishesQuery = queryOptions<readonly number[]>({
  queryKey: ['dishes-before-ai'],
  queryFn: skipToken,
  gcTime: Infinity,
});

/** The AI's dishes begin off sale. They wait here, also while somebody checks them in the price list. */
export function useDishesToSell() {
  const client = useQueryClient();
  const { data: old } = useQuery(oldDishesQuery);
  const { data = [] } = useQuery({ ...dishesQuery, enabled: old !== undefined });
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
    onStored: (_answer, dishes) =>
      client.setQueryData(oldDishesQuery.queryKey, (now) => now && [...now, ...dishes.map(({ id }) => id)]),
    refresh: catalogueKeys,
    inPlace: true,
  });
  return {
    waiting,
    selling,
    noteOldDishes: (dishes: Dish[]) =>
      client.setQueryData(oldDishesQuery.queryKey, (now) => now ?? dishes.map(({ id }) => id)),
  };
}
