import type { ReactNode } from 'react';
import { DropdownField } from '../../ui/fields/Field';
import { Options } from '../../ui/fields/Options';
import { byDisplayOrder } from '../categories/categoriesModel';
import type { Dish } from './dishesModel';
import type { DishCatalogue } from './useDishCatalogue';

type Place = Pick<Dish, 'categoryId' | 'subcategoryId'>;

interface DishSectionFieldsProps extends Pick<DishCatalogue, 'categories' | 'subCategories'> {
  place: Place;
  /** Called with both IDs, so that a subcategory chosen here is never saved with a category chosen by a colleague. */
  onChange: (place: Place) => void;
  hint?: string;
  error?: string;
  /** The label of the option for no subcategory. */
  none: string;
  /** Shown instead of the dropdown if the category has no subcategories. */
  noSubCategories?: ReactNode;
}

/** The fields for a dish's category and subcategory. */
export function DishSectionFields(props: DishSectionFieldsProps) {
  const { place, onChange, categories, subCategories, none, noSubCategories, ...notes } = props;
  const { categoryId, subcategoryId } = place;
  const offered = subCategories.filter((subCategory) => subCategory.categoryId === categoryId);
  return (
    <>
      <DropdownField
        label="Categoria"
        {...notes}
        value={categoryId}
        onChange={(id) => onChange({ categoryId: Number(id), subcategoryId: null })}
      >
        {!categories.some(({ id }) => id === categoryId) && (
          <option value={categoryId}>— scegli la categoria —</option>
        )}
        <Options of={categories.toSorted(byDisplayOrder)} />
      </DropdownField>
      {offered.length === 0 ? (
        noSubCategories
      ) : (
        <DropdownField
          label="Sottocategoria"
          value={subcategoryId ?? ''}
          onChange={(id) => onChange({ categoryId, subcategoryId: Number(id) || null })}
        >
          <option value="">{none}</option>
          {/* A subcategory that was switched off stays selected until another one is chosen. */}
          {subcategoryId !== null && !offered.some(({ id }) => id === subcategoryId) && (
            <option value={subcategoryId}>Sottocategoria disattivata</option>
          )}
          <Options of={offered} />
        </DropdownField>
      )}
    </>
  );
}
