import type { QueryClient } from '@tanstack/react-query';
import { apiClient } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { dishesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';

/** All dishes of the catalogue. `beachAvailable` is true for those on the umbrella menu. */
export const beachDishesQuery = { ...dishesQuery, staleTime: 0 };

const { queryKey } = dishesQuery;
const switches = { running: 0, needRead: false };

const show = (id: number, beachAvailable: boolean | undefined) =>
  queryClient.setQueryData(queryKey, (all) =>
    all?.map((dish) => (dish.id === id ? { ...dish, beachAvailable } : dish)),
  );

async function offerOne(dish: Dish, available: boolean): Promise<void> {
  switches.running += 1;
  switches.needRead ||= queryClient.isFetching({ queryKey, exact: true }) > 0;
  show(dish.id, available);
  try {
    await apiClient.patch(`/api/beach/menu/dishes/${dish.id}/available`, { available });
  } catch (error) {
    show(dish.id, dish.beachAvailable);
    switches.needRead = true;
    throw error;
  } finally {
    switches.running -= 1;
    // Refresh only after the last answer: an earlier read would undo the changes that are still being saved.
    if (switches.running === 0 && switches.needRead) {
      switches.needRead = false;
      void queryClient.invalidateQueries({ queryKey });
    }
  }
}

/** Adds dishes to the umbrella menu or removes them, with an optimistic update. Rejects if any request fails. */
export async function offerAtBeach(dishes: readonly Dish[], available: boolean): Promise<void> {
  await Promise.all(dishes.map((dish) => offerOne(dish, available)));
}

/** Checks after a lost answer whether the change was made anyway. */
export const areOfferedAtBeach = (client: QueryClient, dishes: readonly Dish[], available: boolean) =>
  confirmedBy(dishesQuery, (all) =>
    dishes.every(({ id }) => Boolean(all.find((dish) => dish.id === id)?.beachAvailable) === available),
  )(client);
