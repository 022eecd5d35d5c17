/*
 * Draws one row of chips for the categories and one for each category's subcategories. Each tap
 * sends a new content object with the changed choice.
 */
import { CategoryChips } from './CategoryChips';
import type { MenuSectionProps } from './StyleFields';
import type { Catalogue } from './useActiveCatalogue';
import { toggleChoice } from './visibleItems';

export function VisibleCategoryChips({
  value,
  onChange,
  categories,
  subCategories,
}: MenuSectionProps & Catalogue) {
  // One visibleSubCategories choice covers the subcategories of all categories. Each row therefore
  // passes the full list to toggleChoice, which drops ids that aren't in its list: with only the
  // row's own items, the choices of the other rows would be lost.
  const { visibleCategories, visibleSubCategories } = value;
  return (
    <>
      <CategoryChips
        label="Categorie"
        items={categories}
        choice={visibleCategories}
        onToggle={(id) =>
          onChange({ ...value, visibleCategories: toggleChoice(visibleCategories, id, categories) })
        }
      />
      {categories.map((category) => (
        <CategoryChips
          key={category.id}
          label={`Sottocategorie di «${category.name}»`}
          items={subCategories.filter(({ categoryId }) => categoryId === category.id)}
          choice={visibleSubCategories}
          onToggle={(id) =>
            onChange({
              ...value,
              visibleSubCategories: toggleChoice(visibleSubCategories, id, subCategories),
            })
          }
        />
      ))}
    </>
  );
}
