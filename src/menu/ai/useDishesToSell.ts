import { queryOptions, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { updateDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';

/**
 * The IDs of the AI's dishes that haven't been put on sale yet. Only the saved cache has them: without it, they would
 * stay off sale unnoticed after a reload.
 */
const newDishesQuery = queryOptions<readonly number[]>({
  queryKey: ['dishes-of-ai'],
  queryFn: skipToken,
  gcTime: Infinity,
});

/** Puts the AI's new dishes on sale. They stay listed here while staff check them in the price list. */
export function useDishesToSell() {
  const client = useQueryClient();
  const { data: made = [] } = useQuery(newDishesQuery);
  const { data = [] } = useQuery({ ...dishesQuery, enabled: made.length > 0 });
  const waiting = data.filter(({ id, available }) => available === false && made.includes(id));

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
    done: 'I piatti nuovi sono in vendita. Se hai menù attivi, aggiungili anche lì: i clienti ordinano da quelli.',
    // Otherwise, a dish that sells out tonight would be listed as new again.
    onStored: (_answer, dishes) =>
      client.setQueryData(newDishesQuery.queryKey, (now) =>
        now?.filter((id) => !dishes.some((dish) => dish.id === id)),
      ),
    refresh: catalogueKeys,
    inPlace: true,
  });
  return {
    waiting,
    selling,
    /** Remembers the new dishes. They are found by name, because creating a dish doesn't return its ID. */
    async noteNewDishes(names: readonly string[], before: readonly number[]): Promise<void> {
      const hidden = (await fetchNow(client, dishesQuery)).filter(({ available }) => available === false);
      // `before` excludes older dishes of the same name that are just sold out.
      const ids = hidden
        .filter(({ id, name }) => names.includes(name) && !before.includes(id))
        .map(({ id }) => id);
      client.setQueryData(newDishesQuery.queryKey, (now = []) => [...new Set([...now, ...ids])]);
    },
  };
}
