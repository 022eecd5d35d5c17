/*
 * Shows one category as a card, with its own row on top and its subcategories below. The editor
 * connects the two halves: the row's name field reports what is typed to it, and the card reads
 * that back to decide whether the subcategories may be seen.
 */
import { sectionKey } from './categoriesModel';
import { SectionRow } from './SectionRow';
import { SubCategoryList, type SubCategoryListProps } from './SubCategoryList';
import type { SectionOrder } from './useSectionOrder';

interface CategoryCardProps extends SubCategoryListProps {
  order: SectionOrder;
  canCategories: boolean;
}

export function CategoryCard(props: CategoryCardProps) {
  const { category, structure, editor, order, canCategories, canSubCategories } = props;
  const { categories, subCategories } = structure;
  // Spaces count as empty here. If nothing has been typed, typedName may give undefined, and the
  // comparison is then false, so a category with an untouched name keeps its subcategories
  // visible.
  const isNameless = editor.typedName(category)?.trim() === '';

  return (
    <div
      id={sectionKey(category)}
      className={`menu-card${category.active ? '' : ' menu-card--off'}`}
      role="group"
      aria-label={`Categoria ${category.name}`}
      tabIndex={-1}
    >
      <SectionRow
        section={category}
        editor={editor}
        order={order}
        place={categories.findIndex(({ id }) => id === category.id)}
        count={categories.length}
        canEdit={canCategories}
      />
      {isNameless && (
        <p className="small soft">Assegna un nome alla categoria per aggiungere sottocategorie qui sotto.</p>
      )}
      {(canSubCategories || subCategories.length > 0) && (
        // Hidden instead of removed, so that unsaved input in the subcategories survives while the category is renamed.
        <div hidden={isNameless}>
          <SubCategoryList {...props} />
        </div>
      )}
    </div>
  );
}
