/*
 * Draws the category step of the menu form: help text, a button that shows everything again, and
 * the chips that hide or show single entries. Changes leave through onChange as a whole new
 * content object.
 */
import type { MenuSectionProps } from './StyleFields';
import type { Catalogue } from './useActiveCatalogue';
import { VisibleCategoryChips } from './VisibleCategoryChips';

type Props = MenuSectionProps & Catalogue;

export function MenuVisibleCategoriesSection(props: Props) {
  const { value, onChange, categories, subCategories } = props;
  // Resets both choices in one onChange call, because a second call built from the same value
  // would undo the first. With no subcategories, the spread of false adds nothing and
  // visibleSubCategories keeps its ids.
  const showAll = () =>
    onChange({
      ...value,
      visibleCategories: null,
      ...(subCategories.length > 0 && { visibleSubCategories: null }),
    });
  return (
    <div className="stack">
      <p className="help">
        Deseleziona categorie e sottocategorie che non vuoi mostrare nel sito pubblico. Le sottocategorie
        nascoste non compaiono nel menu anche se la categoria padre è visibile.
      </p>
      {categories.length === 0 ? (
        <p className="help">Nessuna categoria trovata. Creane una da Categorie e sottocategorie.</p>
      ) : (
        <div className="cluster">
          <button type="button" className="button button--line button--small" onClick={showAll}>
            Seleziona tutte
          </button>
        </div>
      )}
      <VisibleCategoryChips {...props} />
    </div>
  );
}
