import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { dishesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { setBeachAvailable } from '../beachApi';

/** The catalogue's dishes, and the switch that offers them under the umbrellas. */
export function useBeachMenu() {
  const client = useQueryClient();
  const dishes = useQuery({ ...dishesQuery, staleTime: 0 });
  const switches = useRef({ running: 0, needRead: false });
  const { queryKey } = dishesQuery;

  const show = (id: number, beachAvailable: boolean | undefined) =>
    client.setQueryData(queryKey, (all) =>
      all?.map((dish) => (dish.id === id ? { ...dish, beachAvailable } : dish)),
    );

  async function offerOne(dish: Dish, available: boolean): Promise<void> {
    const state = switches.current;
    state.running += 1;
    state.needRead ||= client.isFetching({ queryKey, exact: true }) > 0;
    show(dish.id, available);
    try {
      await setBeachAvailable(dish.id, available);
    } catch (error) {
      show(dish.id, dish.beachAvailable);
      state.needRead = true;
      throw error;
    } finally {
      state.running -= 1;
      // Only after the last answer: an earlier read would undo the switches that are still on their way.
      if (state.running === 0 && state.needRead) {
        state.needRead = false;
        void client.invalidateQueries({ queryKey });
      }
    }
  }

  return {
    dishes,
    /** Shows the change at once. Fails when one of its requests does. */
    offer: (chosen: readonly Dish[], available: boolean) =>
      Promise.all(chosen.map((dish) => offerOne(dish, available))),
  };
}
