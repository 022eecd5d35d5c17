/*
 * Joins the ids that useNewDishes holds for the venue with the dish list, and offers those that
 * are still marked unavailable. Whenever the list arrives, it is handed to findNewDishes. Selling
 * writes the chosen dishes one after another, then patches the cached list, so that the waiting
 * dishes shrink without a separate state.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { useAuth } from '../../core/session/staffSession';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { updateDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';
import { findNewDishes, useNewDishes } from './newDishes';

/** Puts the AI's new dishes on sale. They stay listed here while staff check them in the price list. */
export function useDishesToSell() {
  const client = useQueryClient();
  const venue = useAuth().me?.restaurantId;
  const { ids, expected } = useNewDishes(venue);
  const hasNew = ids.length + expected.length > 0;
  const { data: dishes } = useQuery({ ...dishesQuery, enabled: hasNew });
  useEffect(() => {
    if (hasNew && dishes) findNewDishes(venue, dishes);
  }, [venue, hasNew, dishes]);

  async function sell(chosen: Dish[]): Promise<void> {
    const chosenIds = new Set(chosen.map(({ id }) => id));
    // The loop runs over the list just read, not over the chosen copies. Dishes that are gone or
    // already on sale are skipped, so a run repeated after a partial failure writes only the rest.
    for (const dish of await fetchNow(client, dishesQuery))
      if (chosenIds.has(dish.id) && dish.available === false) await updateDish(dish, { available: true });
  }
  const selling = useAction(sell, {
    failed: 'Non tutti i piatti sono in vendita. Riprova.',
    // A chosen dish that is missing from the list counts as done, since undefined isn't false.
    isDone: (queries, chosen) =>
      confirmedBy(dishesQuery, (now) =>
        chosen.every(({ id }) => now.find((dish) => dish.id === id)?.available !== false),
      )(queries),
    done: 'I piatti nuovi sono in vendita. Se hai menù attivi, aggiungili anche lì: i clienti ordinano da quelli.',
    // The refresh may fail, and the dishes must not be offered again.
    onStored: (_answer, chosen) =>
      client.setQueryData(dishesQuery.queryKey, (now) =>
        now?.map((dish) => (chosen.some(({ id }) => id === dish.id) ? { ...dish, available: true } : dish)),
      ),
    refresh: catalogueKeys,
    inPlace: true,
  });
  return {
    waiting: dishes?.filter(({ id, available }) => available === false && ids.includes(id)) ?? [],
    selling,
  };
}
