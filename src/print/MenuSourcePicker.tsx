/*
 * Edits a selection that the caller owns: one menu id, or lists of category and subcategory ids.
 * The source decides which of the two is shown, and the switch between them appears only if the
 * snapshot has menus as well as categories. Switching reports just the new source and leaves the
 * ids of the other one alone. Each category draws its own checkboxes and reports through the same
 * onChange as the menu's dropdown.
 */
import { ChoiceGroup } from '../ui/fields/ChoiceGroup';
import { CheckField, DropdownField } from '../ui/fields/Field';
import { FieldError } from '../ui/fields/FieldError';
import type { PrintCategoryOption, PrintMenuSnapshot } from './printApi';

export type MenuSource = 'menu' | 'categories';

interface Chosen {
  menuId: number | null;
  menuCategoryIds: number[];
  menuSubCategoryIds: number[];
}

interface MenuSourcePickerProps extends Chosen {
  snapshot: PrintMenuSnapshot;
  source: MenuSource;
  onSource: (source: MenuSource) => void;
  /**
   * Gets only the fields that change, so the caller must merge them: { menuId: 3 } says nothing
   * about the categories already chosen.
   */
  onChange: (chosen: Partial<Chosen>) => void;
  disabled?: boolean;
  /**
   * Each message is shown only while its own source is selected.
   */
  errors?: { menu?: string; categories?: string };
}

/** Chooses which part of the price list is printed: one menu, or some categories and subcategories. */
export function MenuSourcePicker({
  snapshot,
  source,
  onSource,
  onChange,
  disabled,
  errors = {},
  ...chosen
}: MenuSourcePickerProps) {
  // The dropdown works with strings. Its empty option becomes null, because Number('') is 0 and 0
  // || null is null. That option exists only until a menu is chosen, so the choice can be changed
  // afterwards but not cleared.
  const { menus, categoryOptions } = snapshot;
  return (
    <>
      {menus.length > 0 && categoryOptions.length > 0 && (
        <ChoiceGroup
          label="Origine contenuti"
          options={[
            { value: 'menu', label: 'Da un menù' },
            { value: 'categories', label: 'Da categorie e sottocategorie' },
          ]}
          value={source}
          disabled={disabled}
          onChange={onSource}
        />
      )}
      {source === 'menu' ? (
        <DropdownField
          label="Menù"
          error={errors.menu}
          disabled={disabled}
          value={String(chosen.menuId ?? '')}
          onChange={(id) => onChange({ menuId: Number(id) || null })}
        >
          {chosen.menuId === null && <option value="">—</option>}
          {menus.map(({ id, name, active }) => (
            <option key={id} value={id}>
              {name}
              {active ? '' : ' (non attivo)'}
            </option>
          ))}
        </DropdownField>
      ) : (
        <div className="stack" data-invalid={errors.categories && true}>
          <FieldError>{errors.categories}</FieldError>
          {categoryOptions.map((category) => (
            <CategoryChoice key={category.id} {...{ category, chosen, onChange, disabled }} />
          ))}
        </div>
      )}
    </>
  );
}

/**
 * Returns a new array and leaves the caller's alone: adding 7 to [4] gives [4, 7], and removing 4
 * from that gives [7]. Adding doesn't look for duplicates; it relies on the checkbox being
 * unticked before, which means that the id wasn't in the list.
 */
const toggled = (ids: readonly number[], id: number, isIn: boolean) =>
  isIn ? [...ids, id] : ids.filter((other) => other !== id);

interface CategoryChoiceProps {
  category: PrintCategoryOption;
  chosen: Chosen;
  onChange: (chosen: Partial<Chosen>) => void;
  disabled?: boolean;
}

/** A whole category includes all its subcategories. */
function CategoryChoice({ category, chosen, onChange, disabled }: CategoryChoiceProps) {
  const { id, name, subcategories } = category;
  const { menuCategoryIds, menuSubCategoryIds } = chosen;
  // The parts of a whole category look ticked and are locked, but their ids are not in the list.
  // Say category 3 has the parts 11 and 12, and [11, 20] are chosen: ticking 3 adds it to the
  // categories and leaves [20], so nothing is chosen twice. Unticking 3 doesn't bring 11 back.
  const isWhole = menuCategoryIds.includes(id);
  return (
    <div className="print-category">
      <CheckField
        label={<b>{name}</b>}
        disabled={disabled}
        checked={isWhole}
        onChange={(isIn) =>
          onChange({
            menuCategoryIds: toggled(menuCategoryIds, id, isIn),
            ...(isIn && {
              menuSubCategoryIds: menuSubCategoryIds.filter((part) =>
                subcategories.every((subcategory) => subcategory.id !== part),
              ),
            }),
          })
        }
      />
      {subcategories.map((part) => (
        <CheckField
          key={part.id}
          label={part.name}
          disabled={disabled || isWhole}
          checked={isWhole || menuSubCategoryIds.includes(part.id)}
          onChange={(isIn) => onChange({ menuSubCategoryIds: toggled(menuSubCategoryIds, part.id, isIn) })}
        />
      ))}
    </div>
  );
}
