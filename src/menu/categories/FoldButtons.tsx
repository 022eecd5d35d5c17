/*
 * Offers two buttons that call the editor's unfoldAll and foldAll, with labels chosen by the panel
 * that shows them.
 */
import type { MenuStructure } from './menuStructure';
import type { StructureEditor } from './useStructureEditor';

interface FoldButtonsProps {
  structure: MenuStructure;
  editor: StructureEditor;
  unfold: string;
  fold: string;
}

/** Expands or collapses all lists of subcategories. Hidden if there are none. */
export function FoldButtons({ structure, editor, unfold, fold }: FoldButtonsProps) {
  const { categories, subCategoriesOf } = structure;
  // Only subcategories that belong to a listed category count, so a menu whose subcategories are
  // all orphans gets no buttons.
  if (!categories.some((category) => subCategoriesOf(category).length > 0)) return null;
  return (
    <div className="catalogue-tools">
      <button type="button" className="button button--quiet" onClick={editor.unfoldAll}>
        {unfold}
      </button>
      <button type="button" className="button button--quiet" onClick={editor.foldAll}>
        {fold}
      </button>
    </div>
  );
}
