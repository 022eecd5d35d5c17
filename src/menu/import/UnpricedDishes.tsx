/*
 * Compares the dishes of an import that came without a price with the current catalogue, and shows
 * a warning while some of them are on sale at zero. The button fetches the catalogue again and
 * switches off the dishes that are still active and unpriced. The same test, `isOnSaleForFree`,
 * decides what is listed, what is switched off and when the work counts as done, so the three must
 * stay in step.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { pluralize } from '../../core/text/values';
import { PagedList } from '../../ui/reading/PagedList';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { setDishActive } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';
import type { DishNeedingEnrichment } from './menuImportApi';

/** True if the dish is on sale at 0,00 €. */
export const isOnSaleForFree = ({ active, price }: Dish) => active && !price;

/**
 * Asks for no more than the warning shows or tests, so a caller can pass dishes without a
 * category.
 */
type ImportedDish = Pick<DishNeedingEnrichment, 'id' | 'name' | 'missingPrice'> & { categoryName?: string };

/** Warns about imported dishes without a price, which guests can order for free, and lets staff switch them off. */
export function UnpricedDishes({ imported }: { imported: readonly ImportedDish[] }) {
  const client = useQueryClient();
  const { data: dishes = [] } = useQuery(dishesQuery);
  const lacking = imported.filter(({ missingPrice }) => missingPrice);
  // Some may have got a price in the meantime, here or from a colleague.
  const free = lacking.filter(({ id }) => {
    // While the catalogue is still loading, `dishes` is empty and nothing is found. The dish then
    // counts as free, so the warning appears at once instead of after the load.
    const now = dishes.find((dish) => dish.id === id);
    return !now || isOnSaleForFree(now);
  });

  // Starts from `lacking`, not from the list on screen, and tests each dish again on the fetched
  // catalogue. A dish that got a price since the last render therefore stays on sale.
  async function switchOff(): Promise<void> {
    const ids = new Set(lacking.map(({ id }) => id));
    // One dish at a time: the first failure ends the loop, and the dishes before it stay switched
    // off. A second run skips those, because they are no longer active.
    for (const dish of await fetchNow(client, dishesQuery))
      if (ids.has(dish.id) && isOnSaleForFree(dish)) await setDishActive(dish.id, false);
  }
  const switching = useAction(switchOff, {
    failed: 'Non tutti i piatti senza prezzo sono stati disattivati. Riprova.',
    // Judges by the catalogue, not by the answers to the single requests: done means that no dish
    // of this import is both active and without a price.
    isDone: async (queries) =>
      !(await fetchNow(queries, dishesQuery)).some(
        (dish) => isOnSaleForFree(dish) && lacking.some(({ id }) => id === dish.id),
      ),
    done: 'Piatti senza prezzo disattivati: li riattivi dal Listino quando hanno il prezzo.',
    refresh: catalogueKeys,
    inPlace: true,
  });

  // Must stay below the hooks, since React needs the same hooks in the same order on each render.
  if (free.length === 0) return null;
  return (
    <section className="notice notice--warning" aria-label="Piatti senza prezzo">
      <div className="stack">
        <h2>
          {free.length === 1
            ? '1 piatto è in vendita a 0,00 €'
            : `${free.length} piatti sono in vendita a 0,00 €`}
        </h2>
        <p>
          Nel listino mancava un prezzo leggibile, e i clienti ordinerebbero gratis:{' '}
          {free.length === 1 ? 'disattivalo' : 'disattivali'} finché non hai scritto il prezzo.
        </p>
        <PagedList items={free} size={10}>
          {(shown) => (
            <ul className="as-typed">
              {shown.map(({ id, name, categoryName }) => (
                <li key={id}>
                  <strong>{name}</strong>
                  {categoryName && ` · ${categoryName}`}
                </li>
              ))}
            </ul>
          )}
        </PagedList>
        <FailureLine>{switching.error}</FailureLine>
        <div>
          <button
            type="button"
            className="button button--main"
            disabled={switching.busy}
            onClick={() => void switching.run()}
          >
            {switching.busy ? 'Disattivazione…' : `Disattiva ${pluralize(free.length, 'piatto', 'piatti')}`}
          </button>
        </div>
      </div>
    </section>
  );
}
