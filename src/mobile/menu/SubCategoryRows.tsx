/*
 * Shows a category's subcategories as rows that open on a tap, with a button for adding one. A new
 * subcategory is created at once under the default name and then opened through the same callback
 * as a tapped row, so that it can be named there. Errors go to the outcome shared by the whole
 * sheet, not to a line of their own. The list itself comes from the caller and is updated by
 * refreshing the catalogue.
 */
import { subCategoriesApi } from '../../menu/categories/categoriesApi';
import { newSubCategory, type Category, type SubCategory } from '../../menu/categories/categoriesModel';
import { subCategoriesQuery, catalogueKeys } from '../../menu/catalogueQueries';
import { NEW_SUB_CATEGORY } from '../../menu/categories/sectionTexts';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import type { SheetOutcome } from './useSheetOutcome';

interface SubCategoryRowsProps {
  category: Category;
  subCategories: readonly SubCategory[];
  /**
   * Hides only the button for adding. The rows can be opened either way.
   */
  canAdd: boolean;
  outcome: SheetOutcome;
  onOpen: (id: number) => void;
}

/** Lists the subcategories in the sheet of their category. */
export function SubCategoryRows({ category, subCategories, canAdd, outcome, onOpen }: SubCategoryRowsProps) {
  // The create request goes through this wrapper. The name sent and the name passed to `byName`
  // are the same constant and have to stay the same, as that name is all `byName` is told about
  // the new row.
  const sendOnce = useSendOnce();
  const creation = useAction(
    () =>
      sendOnce(
        () => subCategoriesApi.create(newSubCategory(NEW_SUB_CATEGORY, category.id, subCategories)),
        byName(subCategoriesQuery, NEW_SUB_CATEGORY),
      ),
    {
      refresh: catalogueKeys,
      failed: 'Sottocategoria non creata.',
      ifUnconfirmed: unknownWhether('la sottocategoria è stata creata'),
      ...outcome.saved,
      // Stands after the spread and so replaces the shared `onDone`, which it calls first to clear
      // the sheet's error and give the haptic. Only then is the new subcategory opened, by the id
      // in the server's answer.
      onDone: ({ id }) => {
        outcome.saved.onDone?.();
        onOpen(id);
      },
    },
  );

  // The count in the heading is left out for an empty list, where a short hint replaces the rows.
  return (
    <section className="m-subs">
      <div className="m-subs__head">
        <h3>Sottocategorie {subCategories.length > 0 && `(${subCategories.length})`}</h3>
        {canAdd && (
          <MobileButton variant="ghost" disabled={creation.busy} onClick={() => void creation.run()}>
            + Sottocategoria
          </MobileButton>
        )}
      </div>
      {subCategories.length === 0 ? (
        <p className="small soft">Nessuna: opzionale (es. «Classiche» e «Speciali»).</p>
      ) : (
        <div className="m-more__rows">
          {subCategories.map(({ id, name, active }) => (
            <button
              key={id}
              type="button"
              className={`m-more__row${active ? '' : ' soft'}`}
              onClick={() => onOpen(id)}
            >
              <span className="m-subs__name">{name}</span>
              {!active && <span className="small">disattivata</span>}
              <span aria-hidden="true">›</span>
            </button>
          ))}
        </div>
      )}
    </section>
  );
}
