/*
 * Renders the filter buttons above the price list and reports clicks to the shared filter control,
 * which owns the selection. Counts are worked out here from the whole catalogue, not from the
 * filtered list. The subcategory row depends on the selected category, and the allergen filter is
 * an independent toggle beside both rows.
 */
import { byDisplayOrder } from '../categories/categoriesModel';
import { isAllergenUndeclared } from './dishesModel';
import type { DishCatalogue, DishFilterControl } from './useDishCatalogue';

interface DishToolbarProps extends DishCatalogue {
  control: DishFilterControl;
}

/** Filters the price list by category, subcategory and missing allergen declarations. */
export function DishToolbar({ control, ...catalogue }: DishToolbarProps) {
  const { dishes, categories, subCategories } = catalogue;
  const { categoryId, subcategoryId } = control.filter;
  // Without a selected category, categoryId is undefined and matches no dish or subcategory, so
  // both lists are empty and the second row is hidden.
  const inCategory = dishes.filter((dish) => dish.categoryId === categoryId);
  // A category without subcategories also gives an empty list, and the row is left out.
  const parts = subCategories.filter((part) => part.categoryId === categoryId).toSorted(byDisplayOrder);

  return (
    <div className="dish-toolbar">
      <UndeclaredFilter dishes={dishes} control={control} />
      {categories.length > 0 && (
        <FilterTabs
          label="Categoria"
          all={`Tutti (${dishes.length})`}
          options={categories}
          countOf={(id) => dishes.filter((dish) => dish.categoryId === id).length}
          chosen={categoryId}
          onChoose={control.chooseCategory}
        />
      )}
      {parts.length > 0 && (
        <FilterTabs
          label="Sottocategoria"
          all={`Tutte (${inCategory.length})`}
          options={parts}
          countOf={(id) => inCategory.filter((dish) => dish.subcategoryId === id).length}
          chosen={subcategoryId}
          onChoose={control.chooseSubCategory}
        />
      )}
    </div>
  );
}

/** Filters dishes whose allergens nobody has declared. While it is on, it stays visible even if none are left. */
function UndeclaredFilter({
  dishes,
  control: { filter, toggleUndeclared },
}: Pick<DishToolbarProps, 'dishes' | 'control'>) {
  // Counted over all dishes, whichever category is selected. With 40 dishes of which 3 are
  // undeclared, the chip shows 3 and the first tab still shows 40 while the filter is on.
  const count = dishes.filter(isAllergenUndeclared).length;
  // Hiding the chip while its filter is on would leave staff with an empty list and no button here
  // to switch it off.
  if (count === 0 && !filter.undeclared) return null;
  return (
    <div className="dish-toolbar__undeclared">
      <button
        type="button"
        className="chip"
        aria-pressed={filter.undeclared ?? false}
        onClick={toggleUndeclared}
      >
        ⚠️ Allergeni da confermare ({count})
      </button>
      <p className="help">
        {filter.undeclared
          ? 'Stai vedendo solo le voci di cui nessuno ha ancora dichiarato gli allergeni. Aprile con «Modifica» e conferma le icone: finché non lo fai, il filtro allergeni del cliente non può considerarle sicure. Il riordino per trascinamento è sospeso mentre il filtro è attivo.'
          : 'Voci di cui nessuno ha ancora dichiarato gli allergeni: i codici mostrati sono dedotti dal testo, non confermati.'}
      </p>
    </div>
  );
}

interface FilterTabsProps {
  label: string;
  /** The label of the button that removes the filter, with the total count. */
  all: string;
  options: readonly { id: number; name: string }[];
  countOf: (id: number) => number;
  /**
   * Undefined means that no filter is set, which marks the first button as pressed.
   */
  chosen: number | undefined;
  /**
   * Called without an ID to remove the filter.
   */
  onChoose: (id?: number) => void;
}

/**
 * A row of toggle buttons with counts: an option named Primi with 12 dishes reads "Primi (12)".
 * The pressed state comes from chosen, so the caller must update it after onChoose.
 */
const FilterTabs = ({ label, all, options, countOf, chosen, onChoose }: FilterTabsProps) => (
  <div className="dish-toolbar__tabs as-typed" role="group" aria-label={label}>
    <button type="button" className="chip" aria-pressed={chosen === undefined} onClick={() => onChoose()}>
      {all}
    </button>
    {options.map(({ id, name }) => (
      <button
        key={id}
        type="button"
        className="chip"
        aria-pressed={chosen === id}
        onClick={() => onChoose(id)}
      >
        {name} ({countOf(id)})
      </button>
    ))}
  </div>
);
