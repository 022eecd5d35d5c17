/*
 * Lists subcategories that have lost their category, and lets the user assign, rename or remove
 * each one. Every row has its own update action and its own confirmation dialog, so work on one
 * row doesn't disable the others. Names go through the same field and editor as in the category
 * cards.
 */
import { useState } from 'react';
import type { Category, SubCategory } from './categoriesModel';
import { RemoveSectionDialog } from './RemoveSectionDialog';
import { SectionNameField } from './SectionRow';
import { useSectionUpdate } from './useSectionActions';
import type { StructureEditor } from './useStructureEditor';
import { Options } from '../../ui/fields/Options';

interface OrphansProps {
  orphans: readonly SubCategory[];
  /**
   * The categories that an orphan can be assigned to.
   */
  categories: readonly Category[];
  editor: StructureEditor;
}

/** Subcategories whose category no longer exists. */
export function OrphanSubCategories({ orphans, ...shared }: OrphansProps) {
  return (
    <section className="menu-orphans" aria-labelledby="menu-orphans">
      <h3 id="menu-orphans">Da collegare ({orphans.length})</h3>
      <p className="small">
        Sottocategorie senza categoria valida: scegli la categoria corretta o rimuovile.
      </p>
      {orphans.map((orphan) => (
        <OrphanRow key={orphan.id} orphan={orphan} {...shared} />
      ))}
    </section>
  );
}

function OrphanRow({ orphan, categories, editor }: Omit<OrphansProps, 'orphans'> & { orphan: SubCategory }) {
  const [isRemoving, setRemoving] = useState(false);
  // Only the assignment uses this action. While it runs, the choice of category and the remove
  // button are disabled, but the name field isn't.
  const moving = useSectionUpdate(orphan, { failed: 'La sottocategoria non è stata spostata.' });

  // The select gives a command rather than showing a state. Its value stays on the placeholder, so
  // picking a category is always a change and starts the move. The option's text is converted
  // first: "12" is sent as the categoryId 12.
  return (
    <div className="menu-row" role="group" aria-label={orphan.name} aria-busy={moving.busy}>
      <select
        className="input menu-row__choice"
        aria-label={`Categoria di ${orphan.name}`}
        disabled={moving.busy}
        value=""
        onChange={({ target }) => void moving.run({ categoryId: Number(target.value) })}
      >
        <option value="">— Assegna categoria —</option>
        <Options of={categories} />
      </select>
      <SectionNameField section={orphan} editor={editor} />
      <button
        type="button"
        className="button button--danger"
        disabled={moving.busy}
        onClick={() => setRemoving(true)}
      >
        Rimuovi
      </button>
      {isRemoving && <RemoveSectionDialog section={orphan} onClose={() => setRemoving(false)} />}
    </div>
  );
}
