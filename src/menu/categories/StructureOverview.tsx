/*
 * Draws the menu as a tree of categories and subcategories that also serves as navigation to the
 * cards. It reads the full structure and not the search result, so a search in the edit panel
 * doesn't shorten it. Names come from the editor. Orphans are listed at the end as plain text,
 * since they have no category whose card could be shown.
 */
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { MenuSection } from './categoriesModel';
import { FoldButtons } from './FoldButtons';
import {
  countedSubCategories,
  structureSize,
  structureSummary,
  switchedOffNote,
  type MenuStructure,
} from './menuStructure';
import type { StructureEditor } from './useStructureEditor';

interface StructureOverviewProps {
  structure: MenuStructure;
  editor: StructureEditor;
}

/** Lists the whole menu. Each name leads to its category's card. */
export function StructureOverview({ structure, editor }: StructureOverviewProps) {
  const { categories, subCategories, subCategoriesOf, orphans } = structure;
  // The paragraph is left out if there is no note to show.
  const note = switchedOffNote(structure);

  // The panel's count adds both kinds: 3 categories and 5 subcategories show as 8. The label for
  // screen readers comes from structureSize instead of the bare number.
  return (
    <AdminCollapsiblePanel
      title="Panoramica struttura"
      subtitle={<span className="as-typed">{structureSummary(structure, editor.nameOf)}</span>}
      count={categories.length + subCategories.length}
      countAriaLabel={structureSize(structure)}
      variant="categories"
      defaultOpen
    >
      {note && <p className="small soft">{note}</p>}
      <ul className="menu-tree" aria-label="Panoramica categorie e sottocategorie">
        {categories.map((category) => {
          // Looked up once for each category, then used for the count beside its name and for the
          // nested list. With no subcategories, a short text takes the place of the count and no
          // empty list is rendered.
          const below = subCategoriesOf(category);
          // The category and all its subcategories share this handler. Clicking a subcategory
          // therefore shows the card of its category, not the subcategory's own row.
          const show = () => editor.show(category);
          return (
            <li key={category.id}>
              <button type="button" className="menu-tree__category" onClick={show}>
                <SectionName section={category} editor={editor} />
                <span className="xs soft">
                  {below.length > 0 ? countedSubCategories(below.length) : 'nessuna sottocategoria'}
                </span>
              </button>
              {below.length > 0 && (
                <ul className="menu-tree__below">
                  {below.map((subCategory) => (
                    <li key={subCategory.id}>
                      <button type="button" className="menu-tree__sub" onClick={show}>
                        <SectionName section={subCategory} editor={editor} />
                      </button>
                    </li>
                  ))}
                </ul>
              )}
            </li>
          );
        })}
      </ul>
      {orphans.length > 0 && (
        <p className="small">
          <b>Sottocategorie da collegare ({orphans.length})</b>: {orphans.map(editor.nameOf).join(', ')}
        </p>
      )}
      <FoldButtons
        structure={structure}
        editor={editor}
        unfold="Espandi tutte le sottocategorie"
        fold="Comprimi tutte"
      />
    </AdminCollapsiblePanel>
  );
}

/**
 * Uses nameOf instead of section.name, so that the tree can follow a name while it is being typed.
 * The mark depends only on the section's own state: an active subcategory isn't marked, even if
 * its category is off.
 */
function SectionName({ section, editor }: { section: MenuSection; editor: StructureEditor }) {
  return (
    <span className="menu-tree__name as-typed">
      {editor.nameOf(section)}
      {!section.active && <span className="menu-tree__off">Off</span>}
    </span>
  );
}
