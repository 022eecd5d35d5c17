/*
 * Shows the searchable, sortable list of category cards, followed by the orphans. The editor holds
 * the search text and its result, and the list shows that result rather than the whole structure.
 * Dragging reports positions in the shown list, which are translated into ids for the order
 * object.
 */
import { pluralize } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { SortableList } from '../../ui/sortable/SortableList';
import { CategoryCard } from './CategoryCard';
import { FoldButtons } from './FoldButtons';
import { structureSize, structureSummary, type MenuStructure, type StructureRights } from './menuStructure';
import { OrphanSubCategories } from './OrphanSubCategories';
import type { SectionOrder } from './useSectionOrder';
import type { StructureEditor } from './useStructureEditor';

interface StructureEditPanelProps extends StructureRights {
  structure: MenuStructure;
  editor: StructureEditor;
  order: SectionOrder;
}

export function StructureEditPanel(props: StructureEditPanelProps) {
  const { structure, editor, order, canSubCategories } = props;
  const { categories, subCategories, orphans } = structure;
  // Each entry of found pairs a category with the subcategories to show in its card, which become
  // the card's shown prop.
  const { search, found } = editor;
  // A search of nothing but spaces doesn't count, so it neither shows a result count nor stops
  // sorting.
  const isSearching = search.trim() !== '';

  // Dragging is suspended during a search, because hidden categories would make the target
  // position ambiguous. The status element is always present and only its text changes, so that
  // screen readers notice the result. It counts matching categories, not subcategories.
  return (
    <AdminCollapsiblePanel
      title="Modifica struttura"
      subtitle={<span className="as-typed">{structureSummary(structure, editor.nameOf)}</span>}
      count={categories.length + subCategories.length}
      countAriaLabel={`${structureSize(structure)} da modificare`}
      variant="categories"
      open={editor.isEditingOpen}
      onOpenChange={editor.setEditingOpen}
    >
      <div className="catalogue-tools">
        <input
          type="search"
          className="input catalogue-tools__search"
          placeholder="Cerca categoria o sottocategoria…"
          aria-label="Cerca categoria o sottocategoria"
          value={search}
          onChange={({ target }) => editor.setSearch(target.value)}
        />
        <span role="status" className="small soft">
          {isSearching &&
            (found.length > 0 ? pluralize(found.length, 'categoria', 'categorie') : 'Nessun risultato')}
        </span>
        <FoldButtons structure={structure} editor={editor} unfold="Espandi tutto" fold="Comprimi tutto" />
      </div>

      <SortableList
        items={found}
        keyOf={({ category }) => category.id}
        nameOf={({ category }) => category.name}
        className="menu-cards"
        label="Categorie"
        suspended={order.held || isSearching}
        onReorder={(_, from, to) => {
          // The positions refer to found, so they must be resolved there. Dragging the third card
          // to the top gives from 2 and to 0, and the id of found[2] is then placed at the id of
          // found[0].
          const [moved, place] = [found[from], found[to]];
          // A position outside the list gives undefined, and then nothing is moved.
          if (moved && place) order.place(moved.category.id, place.category.id);
        }}
      >
        {({ category, subCategories: shown }) => (
          <CategoryCard {...props} category={category} shown={shown} />
        )}
      </SortableList>

      {canSubCategories && orphans.length > 0 && (
        <OrphanSubCategories orphans={orphans} categories={categories} editor={editor} />
      )}
    </AdminCollapsiblePanel>
  );
}
