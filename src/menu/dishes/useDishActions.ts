import { useQueryClient } from '@tanstack/react-query';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery, readDishNow } from '../catalogueQueries';
import { deleteDish, setDishActive, updateDish } from './dishesApi';
import type { Dish } from './dishesModel';
import type { DishEdits } from './dishUpdate';
import type { Outcome } from '../categories/useSectionActions';
import { hasValues, confirmedByRow } from '../confirmedByRow';
import { switchOffEmptyMenus } from '../menus/emptyMenus';

/** Actions for a single dish. Each dish has its own, so that a slow answer doesn't block the others. */

/** Shows or hides the dish in the menu. This is an optimistic update, which is undone if the server refuses. */
export function useDishSwitch({ id, active }: Dish, outcome?: Outcome) {
  const client = useQueryClient();
  const show = (shown: boolean) =>
    client.setQueryData(dishesQuery.queryKey, (dishes) =>
      dishes?.map((dish) => (dish.id === id ? { ...dish, active: shown } : dish)),
    );

  async function toggle(): Promise<void> {
    await client.cancelQueries({ queryKey: dishesQuery.queryKey, exact: true });
    show(!active);
    try {
      await setDishActive(id, !active);
    } catch (error) {
      show(active);
      throw error;
    }
  }
  return useAction(toggle, {
    failed: 'Stato non aggiornato.',
    isDone: confirmedByRow(dishesQuery, id, (now) => now?.active === !active),
    refresh: catalogueKeys,
    ...outcome,
  });
}

/** Changes some fields of a dish. `edits` can be a promise, for example while a photo is being uploaded. */
export function useDishUpdate(dish: Dish, outcome: Outcome & { failed: string }) {
  const client = useQueryClient();
  async function update(edits: DishEdits | Promise<DishEdits>): Promise<void> {
    const wanted = await edits;
    await updateDish(await readDishNow(client, dish), wanted);
  }
  return useAction(update, {
    async isDone(client, edits) {
      const wanted = await edits;
      return confirmedByRow(
        dishesQuery,
        dish.id,
        (now) => now !== undefined && hasValues(now, wanted),
      )(client);
    },
    refresh: catalogueKeys,
    ...outcome,
  });
}

export const useDishRemoval = ({ id }: Dish, outcome?: Outcome) =>
  useAction(() => deleteDish(id), {
    failed: 'La voce non è stata eliminata.',
    isDone: confirmedByRow(dishesQuery, id, (now) => now === undefined),
    onStored: switchOffEmptyMenus,
    refresh: catalogueKeys,
    ...outcome,
  });
