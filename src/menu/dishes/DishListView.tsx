/*
 * Turns the loaded catalogue and the current filter into the visible price list. The dishes are
 * filtered first, and the result takes one of three forms: a note when nothing matches, a single
 * grid when a category is selected, or a collapsible panel per category section. Both grid forms
 * receive the same edit and delete callbacks, subcategories and suspended flag, while the open
 * state lives in the separate panels.
 */
import { memo, useMemo, useState } from 'react';
import { pluralize } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { byDisplayOrder } from '../categories/categoriesModel';
import {
  categorySectionSubtitle,
  filterDishes,
  groupDishesByCategory,
  type DishFilter,
  type DishSection,
} from './dishListModel';
import { DishReorderGrid, type DishCardActions } from './DishReorderGrid';
import type { DishCatalogue } from './useDishCatalogue';

interface DishListViewProps extends DishCatalogue, DishCardActions {
  filter: DishFilter;
}

/** The dishes that match the filter, grouped by category unless one category is selected. */
export const DishListView = memo(function DishListView(props: DishListViewProps) {
  // What remains in actions are the card callbacks, which are passed on to the grids untouched.
  const { dishes, categories, subCategories, filter, ...actions } = props;
  const { categoryId, undeclared = false } = filter;
  const listed = useMemo(() => filterDishes(dishes, filter), [dishes, filter]);
  // toSorted makes a copy, so the categories array shared with other components keeps its order.
  const sections = useMemo(
    () => groupDishesByCategory(categories.toSorted(byDisplayOrder), listed),
    [categories, listed],
  );
  // A new object on each render, but it is spread into separate props, so the memoised grid
  // compares the values inside it and not this object.
  const grid = { ...actions, subCategories, suspended: undeclared };

  // This return must stay below the useMemo calls, because React needs the same hooks to run on
  // every render.
  if (listed.length === 0)
    return (
      <EmptyNote>
        <span className="dish-list__none" aria-hidden="true">
          🍽️
        </span>
        <p className="blank__title">Nessuna voce trovata</p>
        <p>
          {undeclared
            ? 'Nessuna voce con allergeni da confermare qui: togli il filtro «Allergeni da confermare» per vedere tutto il listino.'
            : 'Aggiungi la prima voce con il pulsante in alto.'}
        </p>
      </EmptyNote>
    );

  // Compared with undefined, so an ID of 0 would still count as a selection. The dash stands in
  // for the name when the category isn't in the list, for example because the categories weren't
  // loaded.
  if (categoryId !== undefined)
    return (
      <>
        <OrderHint>accanto al nome. Su mobile: tieni premuto poi trascina.</OrderHint>
        <DishReorderGrid
          {...grid}
          categoryId={categoryId}
          categoryLabel={categories.find(({ id }) => id === categoryId)?.name ?? '—'}
          dishes={listed}
        />
      </>
    );

  return (
    <>
      <div>
        <p className="help">
          Le voci sono raggruppate per categoria. Apri un riquadro per vedere, riordinare e modificare i
          piatti.
        </p>
        <OrderHint>accanto al nome (per categoria). Su mobile: tieni premuto poi trascina.</OrderHint>
      </div>
      {sections.map((section) => (
        <CategoryPanel key={section.category.id} {...section} {...grid} />
      ))}
    </>
  );
});

const OrderHint = ({ children }: { children: string }) => (
  <p className="help">
    <b>Ordine nel menu:</b> trascina l'icona ⠿ {children}
  </p>
);

type CategoryPanelProps = DishSection &
  DishCardActions &
  Pick<DishCatalogue, 'subCategories'> & { suspended: boolean };

/** Renders its cards only while it is open, so that a long price list loads quickly. */
function CategoryPanel({ category, dishes, ...grid }: CategoryPanelProps) {
  // Each panel keeps its own state, so several can be open at once. The count and subtitle come
  // from the dishes and so don't depend on it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <AdminCollapsiblePanel
      variant="categories"
      className="listino-section"
      title={<span className="as-typed">{category.name}</span>}
      subtitle={<span className="as-typed">{categorySectionSubtitle(dishes)}</span>}
      count={dishes.length}
      countAriaLabel={`${pluralize(dishes.length, 'voce', 'voci')} in ${category.name}`}
      open={isOpen}
      onOpenChange={setIsOpen}
    >
      {isOpen && (
        <DishReorderGrid {...grid} categoryId={category.id} categoryLabel={category.name} dishes={dishes} />
      )}
    </AdminCollapsiblePanel>
  );
}
