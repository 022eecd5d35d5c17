import { useQueryClient } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { SortableList } from '../../ui/sortable/SortableList';
import { useAction } from '../../ui/writing/useAction';
import { placeOrderIds, type SubCategory } from '../categories/categoriesModel';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { DishAdminCard } from './DishAdminCard';
import { reorderDishes } from './dishesApi';
import { compareByDisplayOrder, type Dish } from './dishesModel';

export interface DishCardActions {
  onEdit: (dish: Dish) => void;
  onDel: (dish: Dish) => void;
}

interface DishReorderGridProps extends DishCardActions {
  categoryId: number;
  categoryLabel: string;
  /** The category's dishes that match the filter. Moving one only changes their order among themselves. */
  dishes: readonly Dish[];
  subCategories: readonly SubCategory[];
  /** True while dishes can't be moved, because only those with undeclared allergens are shown. */
  suspended: boolean;
}

/** The dishes of one category, which staff can drag into another order. */
export const DishReorderGrid = memo(function DishReorderGrid(props: DishReorderGridProps) {
  const { categoryId, categoryLabel, dishes, subCategories, suspended, ...actions } = props;
  const client = useQueryClient();
  const sorted = useMemo(() => dishes.toSorted(compareByDisplayOrder), [dishes]);

  /** Moves a dish within the server's current list, so that a colleague's moves are kept. */
  async function place(id: number, placeOf: number): Promise<void> {
    const shown = new Set(dishes.map((dish) => dish.id));
    const now = await client.fetchQuery({ ...dishesQuery, staleTime: 0 });
    const listed = now.filter((dish) => shown.has(dish.id)).toSorted(compareByDisplayOrder);
    const ids = placeOrderIds(listed, id, placeOf);
    if (ids) await reorderDishes(categoryId, ids);
  }
  const placing = useAction(place, {
    failed: "Impossibile salvare l'ordine delle voci. Riprova.",
    refresh: catalogueKeys,
  });

  return (
    <SortableList
      className="listino-grid"
      label={categoryLabel}
      items={sorted}
      keyOf={({ id }) => id}
      nameOf={({ name }) => name}
      suspended={suspended || placing.busy}
      onReorder={(_, from, to) => {
        const [moved, under] = [sorted[from], sorted[to]];
        if (moved && under) void placing.run(moved.id, under.id);
      }}
    >
      {(dish) => (
        <DishAdminCard
          dish={dish}
          categoryLabel={categoryLabel}
          subCategoryLabel={subCategories.find(({ id }) => id === dish.subcategoryId)?.name}
          {...actions}
        />
      )}
    </SortableList>
  );
});
