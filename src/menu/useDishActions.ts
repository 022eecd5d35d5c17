import { useQueryClient } from '@tanstack/react-query';
import { useAction } from '../ui/useAction';
import { catalogueKeys, dishesQuery, readDishNow } from './catalogueQueries';
import { deleteDish, setDishActive, updateDish } from './dishesApi';
import type { Dish } from './dishesModel';
import type { DishEdits } from './dishUpdate';

/** What staff do with one stored dish. Each has its own, so that a slow answer holds up no other dish. */

interface Outcome {
  onDone?: () => void;
  /** Takes the sentence instead of a notice. */
  onFailed?: (message: string, error: unknown) => void;
}

/** Switches the dish on or off in the menu. The lists show it at once, and take it back if it is refused. */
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
  return useAction(toggle, { failed: 'Stato non aggiornato.', refresh: catalogueKeys, ...outcome });
}

export function useDishUpdate(dish: Dish, failed: string, outcome?: Outcome) {
  const client = useQueryClient();
  const update = async (edits: DishEdits) => updateDish(await readDishNow(client, dish), edits);
  return useAction(update, { failed, refresh: catalogueKeys, ...outcome });
}

export const useDishRemoval = ({ id }: Dish, outcome?: Outcome) =>
  useAction(() => deleteDish(id), {
    failed: 'La voce non è stata eliminata.',
    refresh: catalogueKeys,
    ...outcome,
  });
