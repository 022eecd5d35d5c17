import { queryOptions, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { updateDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';

/**
 * The AI's dishes that weren't put on sale here yet. Nobody reads them from the server, but the saved cache keeps them:
 * after a reload they would otherwise stay off sale, with no list that says so.
 */
const newDishesQuery = queryOptions<readonly number[]>({
  queryKey: ['dishes-of-ai'],
  queryFn: skipToken,
  gcTime: Infinity,
});

/** The AI's dishes begin off sale. They wait here, also while somebody checks them in the price list. */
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
    // One that is sold out tonight isn't new any more.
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
    /** Creating a dish doesn't answer its id, so it is looked up by its name. */
    async noteNewDishes(names: readonly string[], before: readonly number[]): Promise<void> {
      const hidden = (await fetchNow(client, dishesQuery)).filter(({ available }) => available === false);
      // One of the same name that is sold out tonight isn't new.
      const ids = hidden
        .filter(({ id, name }) => names.includes(name) && !before.includes(id))
        .map(({ id }) => id);
      client.setQueryData(newDishesQuery.queryKey, (now = []) => [...new Set([...now, ...ids])]);
    },
  };
}
