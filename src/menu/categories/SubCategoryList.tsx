/*
 * Shows the subcategories of one category and lets the user add, sort and fold them. It works with
 * two lists: all subcategories of the category, which the order and new entries are based on, and
 * those matching the search, which decide what is shown. A new subcategory is created under a
 * standard name at once, without a dialog, and then announced to the editor.
 */
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { SortableList } from '../../ui/sortable/SortableList';
import { useAction } from '../../ui/writing/useAction';
import { subCategoriesApi } from './categoriesApi';
import { newSubCategory, type Category, type SubCategory } from './categoriesModel';
import { subCategoriesQuery, catalogueKeys } from '../catalogueQueries';
import type { MenuStructure } from './menuStructure';
import { SectionRow } from './SectionRow';
import { NEW_SUB_CATEGORY } from './sectionTexts';
import { useSubCategoryOrder } from './useSectionOrder';
import type { StructureEditor } from './useStructureEditor';

/**
 * The category card extends these props and passes all of its own on, so a prop added here must
 * also be supplied to the card.
 */
export interface SubCategoryListProps {
  category: Category;
  /** The subcategories that match the search. */
  shown: readonly SubCategory[];
  structure: MenuStructure;
  editor: StructureEditor;
  canSubCategories: boolean;
}

export function SubCategoryList(props: SubCategoryListProps) {
  const { category, shown, structure, editor, canSubCategories } = props;
  // Includes the subcategories that a search hides, unlike shown.
  const all = structure.subCategoriesOf(category);
  const { sections, ...order } = useSubCategoryOrder(category.id, all);
  // Filters the ordered list rather than using shown directly, so the rows keep their current
  // order. If the sections are 7, 4, 9 and shown holds 4 and 7, the rows are 7, 4.
  const rows = sections.filter(({ id }) => shown.some((other) => other.id === id));
  // Counts only the visible rows. A count below all.length means that some are hidden, and
  // dragging is then suspended.
  const count = rows.length;
  const isFolded = editor.isFolded(category);

  const sendOnce = useSendOnce();
  // Gets all siblings and not just the visible rows, because the new subcategory joins the
  // complete list even during a search.
  const create = () => subCategoriesApi.create(newSubCategory(NEW_SUB_CATEGORY, category.id, all));
  // The name is the same for every new subcategory, and the user is expected to change it in the
  // row afterwards.
  const creation = useAction(() => sendOnce(create, byName(subCategoriesQuery, NEW_SUB_CATEGORY)), {
    refresh: catalogueKeys,
    failed: 'Sottocategoria non creata.',
    ifUnconfirmed: unknownWhether('la sottocategoria è stata creata'),
    // The category's id is added here so that the editor learns where the newcomer belongs. The
    // name field of a row asks the editor for newcomers and then takes the focus.
    onDone: ({ id }) => editor.welcome({ id, categoryId: category.id }),
  });

  // The add button lets a click through if its detail is below 2. That is 1 for a single mouse
  // click and 0 for the keyboard, so both work. Folding removes the list from the page instead of
  // hiding it, so the fields are mounted anew when it unfolds.
  return (
    <div className="menu-subs">
      <div className="menu-subs__head">
        <h3 className="as-typed">
          Sottocategorie di «{editor.nameOf(category)}»{count > 0 && ` (${count})`}
        </h3>
        {canSubCategories && count > 0 && (
          <button
            type="button"
            className="button button--quiet"
            aria-expanded={!isFolded}
            onClick={() => (isFolded ? editor.unfold(category) : editor.fold(category))}
          >
            {isFolded ? `Mostra elenco (${count})` : 'Nascondi elenco'}
          </button>
        )}
        {canSubCategories && (
          <button
            type="button"
            className="button button--quiet"
            disabled={creation.busy}
            // Ignore the second click of a double click, which would create another one.
            onClick={({ detail }) => detail < 2 && void creation.run()}
          >
            + Sottocategoria
          </button>
        )}
      </div>

      {count === 0 && (
        <p className="small soft">Nessuna: opzionale (es. «Classiche» e «Speciali» sotto «Pizze»).</p>
      )}
      {count > 0 && isFolded && (
        <p className="small soft">
          Elenco compresso: usa «Mostra elenco» per modificare le {count} sottocategorie.
        </p>
      )}
      {count > 0 && !isFolded && (
        <SortableList
          items={rows}
          keyOf={({ id }) => id}
          nameOf={({ name }) => name}
          label={`Sottocategorie di ${category.name}`}
          suspended={order.held || count < all.length}
          onReorder={(_, from, to) => {
            // Both positions refer to rows. As dragging needs every subcategory to be visible,
            // rows then has the same entries as the complete list.
            const [moved, place] = [rows[from], rows[to]];
            if (moved && place) order.place(moved.id, place.id);
          }}
        >
          {(subCategory, index) => (
            <SectionRow
              section={subCategory}
              editor={editor}
              order={order}
              place={index}
              count={count}
              canEdit={canSubCategories}
            />
          )}
        </SortableList>
      )}
    </div>
  );
}
