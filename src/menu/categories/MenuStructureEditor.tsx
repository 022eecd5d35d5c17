/*
 * Builds the page for editing categories and subcategories. The data goes through three hooks in a
 * fixed order: the saved structure is read, its categories are put in their current order, and the
 * editor is created from the result. The overview and the edit panel share that structure and
 * editor, so a name typed in one can show in the other.
 */
import { useState } from 'react';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { BulkBackgroundPanel } from './BulkBackgroundPanel';
import { EMPTY_STRUCTURE, type StructureRights } from './menuStructure';
import { NewCategoryModal } from './NewCategoryModal';
import { StructureAiTools } from './StructureAiTools';
import { StructureEditPanel } from './StructureEditPanel';
import { StructureOverview } from './StructureOverview';
import { useCategoryOrder } from './useSectionOrder';
import { useMenuStructure } from './useMenuStructure';
import { useStructureEditor } from './useStructureEditor';
import '../../styles/menu/catalogue.css';

export function MenuStructureEditor(rights: StructureRights) {
  const [isAdding, setAdding] = useState(false);
  const read = useMenuStructure();
  // The hooks below must run on every render, also before the data has arrived, so they get an
  // empty structure until then.
  const saved = read.data ?? EMPTY_STRUCTURE;
  // The hook returns the categories in the order to show. What remains, such as held, step and
  // place, is passed down as the order object.
  const { sections: categories, ...order } = useCategoryOrder(saved.categories);
  // Only the category list is replaced. Everything else, including subCategoriesOf, comes from the
  // saved structure.
  const structure = { ...saved, categories };
  const editor = useStructureEditor(structure);

  return (
    <>
      <div className="catalogue-tools">
        {rights.canCategories && (
          <button
            type="button"
            className="button button--main button--small"
            disabled={!read.data}
            onClick={() => setAdding(true)}
          >
            + Aggiungi categoria
          </button>
        )}
        <StructureAiTools
          {...rights}
          categories={categories}
          hasSubCategories={saved.subCategories.length > 0}
        />
      </div>
      <p className="help">
        Ogni sottocategoria sta sotto la propria categoria. Usa ↑ e ↓ per l'ordine nel menu pubblico. Le
        modifiche al nome si salvano uscendo dal campo. «Opzioni» apre sfondo, colori e traduzioni.
      </p>
      <BulkBackgroundPanel {...rights} structure={saved} disabled={!read.data} />

      <AsyncView query={read} what="le categorie">
        {() =>
          categories.length === 0 ? (
            <EmptyNote>
              {rights.canCategories
                ? 'Nessuna categoria: usa «Aggiungi categoria» per es. Antipasti, Primi, Dolci.'
                : 'Nessuna categoria disponibile.'}
            </EmptyNote>
          ) : (
            <>
              <StructureOverview structure={structure} editor={editor} />
              <StructureEditPanel {...rights} structure={structure} editor={editor} order={order} />
            </>
          )
        }
      </AsyncView>

      {isAdding && (
        <NewCategoryModal
          categories={categories}
          onClose={() => setAdding(false)}
          onCreated={(category) => {
            setAdding(false);
            // The created category comes straight from the dialog, so there is no need to look it
            // up in the list.
            editor.show(category, 'center');
          }}
        />
      )}
    </>
  );
}
