import { CategoryChips } from './CategoryChips';
import type { MenuSectionProps } from './StyleFields';
import type { Catalogue } from './useActiveCatalogue';
import { toggleChoice } from './visibleItems';

type Props = MenuSectionProps & Catalogue;

export function MenuVisibleCategoriesSection(props: Props) {
  const { value, onChange, categories, subCategories } = props;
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

export function VisibleCategoryChips({ value, onChange, categories, subCategories }: Props) {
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
