/*
 * Lists the subcategories that have lost their category, so that each can be given a new one,
 * renamed or removed. It shows nothing if there are none. Choosing a category writes its id into
 * the row, and the row then appears in that category's card.
 */
import type { MenuStepProps } from './menuStepProps';
import { changeRow, isNamed, removeRow, subcategoryOrphans } from './menuRows';
import { NameRow } from './NameRow';

/** Subcategories whose category no longer exists. Another one can be chosen here. */
export function SubcategoryOrphans({ form, change }: MenuStepProps) {
  // Changes are made to the full list. Starting from `orphans` would delete the subcategories that
  // are properly linked.
  const all = form.subcategories;
  const orphans = subcategoryOrphans(form);
  // Only named categories are offered, since `MenuCategoryCard` shows no subcategories under a
  // blank one. If none has a name, the choice is disabled, but the row can still be renamed or
  // removed.
  const categories = form.categories.filter(isNamed);
  if (orphans.length === 0) return null;
  return (
    <div className="notice notice--warning">
      <div className="stack">
        <p>
          <strong>Da collegare ({orphans.length})</strong>
        </p>
        <p>
          Queste righe non puntano a una categoria attuale (nome vuoto o categoria non più in elenco). Scegli
          la categoria corretta o rimuovile.
        </p>
        {orphans.map((row) => (
          <div key={row.id} className="stack">
            <select
              className="input"
              aria-label={`Categoria di ${row.name}`}
              value=""
              disabled={categories.length === 0}
              onChange={({ target }) =>
                change({ subcategories: changeRow(all, row.id, { categoryRowId: target.value }) })
              }
            >
              <option value="">— Assegna categoria —</option>
              {categories.map(({ id, name }) => (
                <option key={id} value={id}>
                  {name.trim()}
                </option>
              ))}
            </select>
            <NameRow
              placeholder="Nome sottocategoria"
              name={row.name}
              onRename={(name) => change({ subcategories: changeRow(all, row.id, { name }) })}
              onRemove={() => change({ subcategories: removeRow(all, row.id) })}
            />
          </div>
        ))}
      </div>
    </div>
  );
}
