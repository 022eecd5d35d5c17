/*
 * Builds the two handlers that take a menu or a category out of the form. Both hand their reduced
 * rows to `remove`, which applies them at once or only after the owner has confirmed.
 */
import { pluralize } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import type { MenuStepProps } from './menuStepProps';
import { removeCategory, removeRow, type MenuRows, type NamedRow } from './menuRows';

/** Removes a menu or a category from the form, and asks first if it contains dishes. Saving the step deletes it. */
export function useRowRemoval({ form, change }: MenuStepProps) {
  const confirm = useConfirm();

  function remove(row: NamedRow, rows: Partial<MenuRows>, question: { title: string; text: string }): void {
    if (!row.dishCount) return change(rows);
    // The ID is noted in the same change as the removal. `saveStoredSections` deletes a stored row
    // that has dishes only if its ID is in this list.
    confirm({ ...question, confirm: 'Rimuovi' }, () =>
      change({ ...rows, removedWithDishes: [...form.removedWithDishes, row.id] }),
    );
  }

  return {
    removeMenu: (row: NamedRow) =>
      remove(
        row,
        { menus: removeRow(form.menus, row.id) },
        {
          title: `Rimuovere la scheda «${row.name}»?`,
          text: 'Con «Salva e continua» si eliminano anche i suoi orari. I piatti restano nel listino.',
        },
      ),
    // The inner `removeCategory` is the imported function, which also takes out the subcategories,
    // not this property.
    removeCategory: (row: NamedRow) =>
      remove(row, removeCategory(form, row.id), {
        title: `Rimuovere la categoria «${row.name}» con ${pluralize(row.dishCount ?? 0, 'piatto', 'piatti')}?`,
        text: "Con «Salva e continua» si eliminano anche le sue sottocategorie e i suoi piatti. L'operazione non si può annullare.",
      }),
  };
}
