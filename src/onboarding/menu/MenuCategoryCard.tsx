/*
 * Shows one category of the hand-made menu as a card: its name, its place among the categories,
 * and the subcategories that belong to it. The subcategories of all categories share one flat list
 * in the form, linked by `categoryRowId`, so the card filters out its own to show them but hands
 * the full list to each change. Removing a category goes through `useRowRemoval`, whereas a
 * subcategory is taken straight out of the list.
 */
import { useState } from 'react';
import type { MenuStepProps } from './menuStepProps';
import { changeRow, moveRow, namedRow, removeRow, type MenuSubcategoryRow, type NamedRow } from './menuRows';
import { NameRow } from './NameRow';
import { useRowRemoval } from './useRowRemoval';

/** A category with its subcategories. */
export function MenuCategoryCard({
  row,
  isNew,
  form,
  change,
}: MenuStepProps & { row: NamedRow; isNew: boolean }) {
  const { categories } = form;
  const removal = useRowRemoval({ form, change });
  // Found by identity, so `row` must be the very object from `form.categories`. A copy would give
  // -1, and the first card would lose its explanation.
  const at = categories.indexOf(row);
  return (
    <div className="menu-setup__category">
      <NameRow
        placeholder="Nome categoria"
        isNew={isNew}
        name={row.name}
        onRename={(name) => change({ categories: changeRow(categories, row.id, { name }) })}
        onRemove={() => removal.removeCategory(row)}
        order={{
          what: 'categoria',
          place: at,
          count: categories.length,
          // Rows are addressed by their id, and `by` is a step of -1 or 1, not a target position.
          onMove: (by) => change({ categories: moveRow(categories, row.id, by) }),
        }}
      />
      {row.name.trim() ? (
        <Subcategories category={row} isFirst={at === 0} form={form} change={change} />
      ) : (
        <p className="help">Assegna un nome alla categoria per aggiungere sottocategorie qui sotto.</p>
      )}
    </div>
  );
}

interface SubcategoriesProps extends MenuStepProps {
  category: NamedRow;
  /** Only the first category explains what subcategories are for. */
  isFirst: boolean;
}

function Subcategories({ category, isFirst, form, change }: SubcategoriesProps) {
  const [isExpanded, setExpanded] = useState(true);
  // The id of the subcategory added last in this card. Only that row is drawn as new and takes the
  // focus.
  const [added, setAdded] = useState('');
  const isOwn = ({ categoryRowId }: MenuSubcategoryRow) => categoryRowId === category.id;
  // Changes must start from `all`. Starting from `rows` would drop the subcategories of the other
  // categories from the form.
  const all = form.subcategories;
  const rows = all.filter(isOwn);
  const count = rows.length;

  function add(): void {
    const row = { ...namedRow(), categoryRowId: category.id };
    // Rows are only rendered while the list is open, so a collapsed list has to open for the new
    // row to appear and take the focus.
    setExpanded(true);
    setAdded(row.id);
    // The front of the full list is also the front of this category. With [a1, b1], adding to b
    // gives [new, a1, b1], and b's card shows new, then b1.
    change({ subcategories: [row, ...all] });
  }

  return (
    <div className="menu-setup__subcategories">
      <div className="menu-setup__head">
        <p className="small">
          Sottocategorie di «{category.name.trim()}»{count > 0 && ` (${count})`}
        </p>
        <div className="cluster">
          {count > 0 && (
            <button
              type="button"
              className="button button--plain"
              aria-expanded={isExpanded}
              onClick={() => setExpanded(!isExpanded)}
            >
              {isExpanded ? 'Nascondi elenco' : `Mostra elenco (${count})`}
            </button>
          )}
          <button type="button" className="button button--line button--small" onClick={add}>
            + Sottocategoria
          </button>
        </div>
      </div>
      {count === 0 && isFirst && (
        <p className="help">Nessuna: opzionale (es. «Classiche» e «Speciali» sotto «Pizze»).</p>
      )}
      {count > 0 && !isExpanded && (
        <p className="help">
          Elenco compresso: usa «Mostra elenco» per modificare le {count} sottocategorie.
        </p>
      )}
      {isExpanded &&
        rows.map((row, at) => (
          <NameRow
            key={row.id}
            placeholder="Nome sottocategoria"
            isNew={row.id === added}
            name={row.name}
            onRename={(name) => change({ subcategories: changeRow(all, row.id, { name }) })}
            onRemove={() => change({ subcategories: removeRow(all, row.id) })}
            order={{
              what: 'sottocategoria',
              place: at,
              count,
              // The place and count above refer to this category's rows, but the move is made in
              // the full list. `isOwn` tells `moveRow` which rows belong together, as rows of
              // other categories may lie between two neighbours.
              onMove: (by) => change({ subcategories: moveRow(all, row.id, by, isOwn) }),
            }}
          />
        ))}
    </div>
  );
}
